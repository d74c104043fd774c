// The buttons, boxes and stars of chapters and their levels.
#pragma once

#include "engine/ui/Widget.h"
#include "game/story/LevelTables.h"
#include "game/story/StoryEnums.h"

namespace vextor {

/// Opens the team page for a level of a map.
void ChooseTeamFor(int levelId);

/// A row of the story page's chapter list.
class StoryChapterButton : public Widget {
 public:
  static constexpr std::string_view item = "ui://StoryMainWindow/ChapterButton";

  void Init(const LevelChapterData& chapter);
  void ShowLock(bool locked) const { ui.Page("type", locked ? 1 : 0); }
  void PlayUnlock() const;
  void ShowUnlockTip(bool on) const {
    if (on) {
      ui.Play("unlockwarning");
    } else {
      ui.Rewind("unlockwarning");
    }
  }
};

/// A box for so many stars.
class StoryChapterBox : public Widget {
 public:
  static constexpr std::string_view item = "ui://StoryMainWindow/BtnStarBox";

  void Init(int star, BoxStatus state) const { ui.Page("state", state)["starNum"].Text(star); }
};

/// The box for passing a level. One that has been opened is gone.
class StoryLevelBox : public Widget {
 public:
  static constexpr std::string_view item = "ui://CommonTools/BoxButton";

  void Init(BoxStatus state) const;
};

class LevelStar : public Widget {
 public:
  static constexpr std::string_view item = "ui://StoryMainWindow/CmptStar";

  void Init(int star) const { ui.Page("difficulty", std::clamp(star, 0, 3)); }
};

class StoryLevelButton : public Widget {
 public:
  static constexpr std::string_view item = "ui://StoryMainWindow/LevelButton";
  enum class State { Finished, Current, Other };

  /// Without a level it ignores taps. `select` is told of the level when its team page has opened.
  void Init(const LevelInfoData* level, State state, std::function<void(int levelId)> select = {}) const;
};

/// A choice of difficulties, of which some may be locked.
class StoryMainComboBox : public Widget {
 public:
  static constexpr std::string_view item = "ui://StoryMainWindow/DifficultySelection";
  struct Entry {
    std::string title;
    bool unlock = true;
    const LevelInfoData* firstLevel = nullptr;  ///< tells why it is locked
    bool redDot = false;
  };

  void Init(std::vector<Entry> entries) const;
};

/// A level with its first enemies and its cost, for the map of modes.
class MapLevelButton : public Widget {
 public:
  static constexpr std::string_view item = "ui://MainMapWindow/LevelEntry";

  void Refresh(const LevelInfoData& level) const;
  void SetUnLock(bool enable) const;

 private:
  std::vector<Node> Enemies() const { return ui.Family("Enemy{0}", 3); }
};

/// A chapter that is grey unless it is chosen.
class ChapterButton : public Widget {
 public:
  static constexpr std::string_view item = "ui://SelectChapterWindow/ChapterButton";

  void Refresh(const LevelChapterData& chapter, int place);
  bool Lock() const { return ui.Page("state") == 1; }
  void Lock(bool locked) const { ui.Page("state", locked ? 1 : 0); }
  bool Selected() const { return ui["Background"].Tint() == Color{}; }
  void Selected(bool selected) const;

  int index = 0;
};

}  // namespace vextor
