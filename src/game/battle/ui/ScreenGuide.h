// The finger with which the screen itself teaches: a skill and its target in the introduction, later automatic play.
#pragma once

#include "game/battle/ui/ScreenPart.h"

namespace vextor {

class ScreenGuide : public ScreenPart {
 public:
  static constexpr int taughtSlot = 3;
  static constexpr std::string_view tapEffect = "ui_dianji_texiao";

  using ScreenPart::ScreenPart;

  // The three steps of the introduction. Each happens once, and in no other battle.
  void PointAtSkill();
  /// A skill has been tapped: goes on to the target, and tells whether only the taught skill may be chosen.
  bool InsistsOnSkill();
  void EndIntroduction();

  void PointAtAutoButton() const;
  void End() const;

 private:
  enum class Step { Skill, Target, Strike, Over };

  void PointAt(const Node& target, std::string_view mark = "cmptGuildMask") const;
  void PointAtTarget() const;

  Step step_ = Step::Skill;
};

}  // namespace vextor
