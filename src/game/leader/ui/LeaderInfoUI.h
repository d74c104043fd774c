// The tip of a leader, and the panel of one of its skills.
#pragma once

#include "game/unit/LeaderHero.h"
#include "game/unit/ui/SkillPanels.h"
#include "game/unit/ui/UnitTip.h"

namespace vextor {

class LeaderInfoUI : public OnePanel<LeaderInfoUI, UnitTip> {
 public:
  static constexpr std::string_view item = "ui://CommonTools/LeaderInfo";

  void Init(const std::shared_ptr<LeaderHero>& leader);
  BackKeyTurn Turn() const override { return BackKeyTurn::LeaderTip; }
};

/// Whoever opens it may show and bind its button "uninstall", by the controller "Uninstall".
class LeaderSkillInfoUI : public OnePanel<LeaderSkillInfoUI, SkillPanel> {
 public:
  static constexpr std::string_view item = "ui://CommonTools/LeaderSkillInfo";

  void Init(const ISkill& skill, const LeaderHero& leader, const Node& button = {});

  /// Posts On_LeaderSkillUI_Close. The button stays selected, unless it is the backdrop that was touched.
  void Close() override;
  /// Unselects the button, and posts nothing.
  void OnClickHide() { FloatingPanel::Close(); }

  BackKeyTurn Turn() const override { return BackKeyTurn::Passing; }
};

}  // namespace vextor
