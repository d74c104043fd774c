// The story page's view of a chapter whose story has been heard: the difficulties, the levels, their stars and boxes.
#pragma once

#include "framework/windows/SmartResWindow.h"
#include "game/story/LevelTables.h"

namespace vextor {

class ChapterMap {
 public:
  explicit ChapterMap(SmartResWindow& page);

  /// At the difficulty that was chosen last. `place` is the chapter's in the list.
  void Show(const LevelChapterData& chapter, int place);
  void Forget();

  void RefreshDifficulty() const;
  void RefreshLevels();
  void RefreshBoxes() const;

  // Back to the team page, if the player comes from there or from a fight: for the same level, or for the one after it
  // if that is open.
  void FightAgain() const;
  void FightNext();
  /// The player is on the map, where a friend's duel may come between. After it no level opens by itself.
  void ForgetFight() { selectLevel_.reset(); }

  /// The preview that has just closed flies into its box.
  Routine ShowPassBoxShowCloseEffect() const;

 private:
  void LoadMap();
  std::vector<Node> Numbered(std::string_view format, size_t inWireframe) const;
  void Advertise() const;
  void ChooseDifficulty(int difficulty);
  void RefreshStarBoxes(int stars) const;
  void PreviewPassBox(const LevelInfoData& level) const;
  void OnPassBox(const LevelInfoData& level) const;
  std::vector<const LevelInfoData*> Levels() const;

  SmartResWindow& page_;
  const Node ui_;
  const LevelChapterData* chapter_ = nullptr;
  int place_ = 0, difficulty_ = 1;
  Node map_;
  std::vector<Node> buttons_, boxes_;
  std::optional<int> selectLevel_;  // whose team page or fight the player is on
};

}  // namespace vextor
