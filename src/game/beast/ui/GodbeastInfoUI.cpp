#include "game/beast/ui/GodbeastInfoUI.h"

#include "engine/LogSystem.h"
#include "game/beast/BeastGrowth.h"
#include "game/beast/ui/GodbeastHead.h"
#include "game/common/ui/UITool.h"
#include "game/unit/ui/SkillIcon.h"

namespace vextor {

void GodbeastInfoUI::Init(const std::shared_ptr<GodBeast>& beast) {
  if (const Node icon = ui.Find("godbeastIcon")) icon.As<GodbeastIconUI>().Init(beast);
  Fill(ui, beast->heroMain, PropertyManageCtrl::Rows(*beast->info.attr));
  ShowCore(*beast);
}

/// Without a core it has no skills.
void GodbeastInfoUI::ShowCore(const GodBeast& beast) const {
  const int index = std::max(*beast.info.select_core, 0) - 1;
  const auto* core = CoreAt(beast, index);
  const Node list = ui["sklillList"].Clear();
  ui["coreIcon"].Show(core != nullptr).Icon(core ? UITool::GetGodBeastIcon(core->icon) : "");
  if (!core) return;

  const auto add = [&](int skillId, auto level) {
    const SkillTableData* skill = Table<SkillDataSet>().GetSkillData(skillId);
    if (!skill) return false;
    SkillIconWithLv& icon = list.Add<SkillIconWithLv>().Init(skill->AsSkill(), level);
    icon.ui.Click([&icon] { icon.ShowSkillTip(); });
    return true;
  };
  const std::vector<int>& levels = beast.info.core_levels;
  if (!add(core->coreSkillID, index < std::ssize(levels) ? levels[index] : 1)) {
    return LogSystem::Error("skillData is null == {0}", core->coreSkillID);
  }
  for (const int skillId : beast.godBeastMain->showSkillID) {
    if (!add(skillId, "∞")) LogSystem::Error(" skill is null id : {0}", skillId);
  }
}

void TipGodBeastWindow::OnInit() {
  Content("CommonTools", "GodbeastInfo");
  CloseAt("touch");
}

void TipGodBeastWindow::Fill(const ClientItemData& beast) {
  if (const auto* record = beast.Record<GodBeastInfo>())
    ui.As<GodbeastInfoUI>().Init(std::make_shared<GodBeast>(*record));
}

}  // namespace vextor
