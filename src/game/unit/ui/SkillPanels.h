// The panels that explain a skill: in short, level by level, and before and after an awakening.
#pragma once

#include "game/battle/SkillTables.h"
#include "game/common/ui/FloatingPanel.h"

namespace vextor {

struct SecretareaItemTableData;

class SkillTipTpye1 : public OnePanel<SkillTipTpye1> {
 public:
  static constexpr std::string_view item = "ui://CommonTools/SkillTipTpye1";

  void Init(const ISkill& skill, const Node& button = {});
  void Init(const SecretareaItemTableData& battleItem);

  BackKeyTurn Turn() const override { return BackKeyTurn::Passing; }

 private:
  bool ClosesAtAnyTouch() const override { return true; }
};

/// What the panels of a hero's and a leader's skill share.
class SkillPanel : public FloatingPanel {
 protected:
  /// Name, description, cooldown, energy and tags.
  void ShowSkill(const ISkill& skill, std::string_view description) const;
  Node Lines() const { return ui["skillDesList/ActiveList"]; }
};

class SkillInfoUI : public OnePanel<SkillInfoUI, SkillPanel> {
 public:
  static constexpr std::string_view item = "ui://CommonTools/SkillInfo";

  /// It closes for a skill whose group is not in the catalogue.
  void Init(const ISkill& skill, int lv, const Node& button = {}, bool isNew = false);
};

class SkillInfoContrastUI : public OnePanel<SkillInfoContrastUI> {
 public:
  static constexpr std::string_view item = "ui://CommonTools/SkillInfoContrast";

  void Init(const ISkill& before, const ISkill& after, const Node& button = {});
};

}  // namespace vextor
