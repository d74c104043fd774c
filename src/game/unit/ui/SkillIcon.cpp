#include "game/unit/ui/SkillIcon.h"

#include "engine/LogSystem.h"
#include "engine/ui/IfAny.h"
#include "game/common/ui/UITool.h"
#include "game/unit/Skills.h"
#include "game/unit/ui/SkillPanels.h"

namespace vextor {

void SkillButton::ShowSkillTip(const Node& host) {
  if (skill) SkillTipTpye1::Open(FloatingPanel::HostFor(ui, host)).Init(*skill, ui);
}

void SkillButton::ShowSkillMsgTip(const Node& host, bool isNew, const Node& marker) {
  if (!skill) return;
  SkillInfoUI& panel = SkillInfoUI::Open(FloatingPanel::HostFor(ui, host));
  if (marker) panel.ui.Position(panel.ui.Parent().FromRoot(marker.ToRoot()));
  panel.Init(*skill, lv, {}, isNew);
}

void SkillIcon::Fill(const Node& list, const std::vector<int>& skillIds, std::function<void(SkillIcon&)> tapped) {
  list.Clear();
  for (const int id : skillIds) {
    const auto found = GetISkillData(id);
    if (!found) continue;
    SkillIcon& icon = list.Add<SkillIcon>().Init(found);
    icon.ui.Click([&icon, tapped] { tapped(icon); });
  }
}

SkillIcon& SkillIcon::Init(const std::optional<ISkill>& shown, bool isShowLv, int level) {
  skill = shown;
  if (!skill) {
    LogSystem::Error("skill is null: {0}", ui.Path());
    return *this;
  }
  lv = level;
  const bool badge = isShowLv && lv != 0;
  ui["icon"].Icon(UITool::GetSkillIcon(skill->icon));
  ui["Lv"].Show(badge).Text(badge ? std::to_string(lv) : "");
  ui["Circle"].Show(badge);
  if (ui.HasController("type")) ui.Page("type", skill->isPassiveSkill ? 0 : skill->skillType);
  return *this;
}

void SkillIcon::ShowSkillContrast(const std::optional<ISkill>& before, const std::optional<ISkill>& after,
                                  const Node& host) {
  if (before && after) SkillInfoContrastUI::Open(FloatingPanel::HostFor(ui, host)).Init(*before, *after);
}

SkillIconWithLv& SkillIconWithLv::Init(const std::optional<ISkill>& shown, int level) {
  skill = shown;
  if (!skill) return *this;
  Init(shown, std::to_string(level));
  lv = level;
  return *this;
}

SkillIconWithLv& SkillIconWithLv::Init(const std::optional<ISkill>& shown, std::string_view level) {
  skill = shown;
  if (!skill) {
    LogSystem::Error(" skill is null : {0}", ui.Path());
    return *this;
  }
  lv = 0;
  ui.Show().Icon(UITool::GetSkillIcon(skill->icon));
  IfAny(ui, "Lv").Text(level);
  return *this;
}

}  // namespace vextor
