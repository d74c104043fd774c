#include "game/battle/ui/ScreenGuide.h"

#include "game/battle/field/Avatar.h"
#include "game/battle/field/AvatarBar.h"
#include "game/battle/mode/ModBattle.h"

namespace vextor {

void ScreenGuide::PointAtSkill() {
  if (!mode.isIntroBattle || step_ != Step::Skill) return;
  step_ = Step::Target;
  PointAt(ui["Skill03"]);
  ui.Play("guild1", [this] {
    mode.canSelectTarget = true;
    PointAt(ui["Skill03"]);  // the buttons have slid in meanwhile
  });
  ui["posGuidEffect"].Effect(tapEffect);
}

bool ScreenGuide::InsistsOnSkill() {
  if (step_ == Step::Target) {
    step_ = Step::Strike;
    mode.isForceClickSkill1 = true;
    mode.canSelectTarget = true;  // a quick tap cuts the first step short
    PointAtTarget();
    ui.Stop("guild1").Play("guild2", [this] { PointAtTarget(); });
  }
  return mode.isIntroBattle && mode.isForceClickSkill1;
}

void ScreenGuide::EndIntroduction() {
  if (step_ == Step::Skill || step_ == Step::Over) return;
  step_ = Step::Over;
  End();
}

void ScreenGuide::PointAtTarget() const {
  constexpr int taughtTarget = 15;
  const Avatar* target = mode.GetAvatarByPos(taughtTarget);
  if (const auto enemies = mode.GetEnemyAvatarByPos(BattleConst::LEFT_LEADER_POS); !target && !enemies.empty())
    target = enemies.front();
  if (target && target->avatarBarContr()) PointAt(target->avatarBarContr()->avatarUI["Pointepic"]);
}

void ScreenGuide::PointAtAutoButton() const {
  const auto layOut = [this] {
    const Node button = ui["AutoButton"], bubble = ui["bgBubbleBack"];
    PointAt(button, "select");
    const Vec2 aside{ui.Size().x - bubble.Size().x - button.Size().x - bubble.Position().x, 0};
    for (const Node& part : {bubble, ui.Find("guild3"), ui.Find("icon")}) part.Position(part.Position() + aside);
  };
  layOut();
  ui.Play("guild3", layOut);  // the buttons have slid in meanwhile
  ui["posGuidEffect"].Effect(tapEffect);
}

void ScreenGuide::End() const {
  ui.Stop("guild1").Stop("guild2").Stop("guild3").Play("guidend");
  ui["posGuidEffect"].Clear();
}

void ScreenGuide::PointAt(const Node& target, std::string_view mark) const {
  const Vec2 point = target.Bounds().Center();
  const Node group = ui["guideGroup"];
  group.Position(group.Position() + point - ui[mark].Bounds().Center());
  ui["posGuidEffect"].Position(ui.FromRoot(point));
}

}  // namespace vextor
