// A skill's icon. Its panels open over `host`, or else over the tip or the window that the icon is in.
//
//   SkillIcon::Fill(ui["skills"], hero->GetSkillIdList(), [](SkillIcon& icon) { icon.ShowSkillTip(); });
#pragma once

#include "engine/ui/Widget.h"
#include "game/battle/SkillTables.h"

namespace vextor {

class SkillButton : public Widget {
 public:
  /// The short tip.
  void ShowSkillTip(const Node& host = {});
  /// The panel with a line for each level. With a `marker` it stands there, in place of the middle.
  void ShowSkillMsgTip(const Node& host = {}, bool isNew = false, const Node& marker = {});

  std::optional<ISkill> skill;
  int lv = 0;
};

/// With the level in a badge.
class SkillIcon : public SkillButton {
 public:
  static constexpr std::string_view item = "ui://CommonTools/SkillIcon";

  /// One icon for each id that is a skill, in place of what the list holds.
  static void Fill(const Node& list, const std::vector<int>& skillIds, std::function<void(SkillIcon&)> tapped);

  SkillIcon& Init(const std::optional<ISkill>& shown, bool isShowLv = false, int level = 0);

  /// A skill before and after an awakening.
  void ShowSkillContrast(const std::optional<ISkill>& before, const std::optional<ISkill>& after,
                         const Node& host = {});
};

/// With the level as a number or any text.
class SkillIconWithLv : public SkillButton {
 public:
  static constexpr std::string_view item = "ui://CommonTools/SkillIcon_Lv";

  SkillIconWithLv& Init(const std::optional<ISkill>& shown, int level);
  SkillIconWithLv& Init(const std::optional<ISkill>& shown, std::string_view level);
};

}  // namespace vextor
