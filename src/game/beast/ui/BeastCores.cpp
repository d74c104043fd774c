#include "game/beast/ui/BeastCores.h"

#include "engine/LogSystem.h"
#include "framework/tables/LocalizedDataTool.h"
#include "game/beast/BeastGrowth.h"
#include "game/beast/BeastRequests.h"
#include "game/common/ui/UITool.h"
#include "game/unit/Skills.h"

namespace vextor {

void BeastCoreView::Show(std::shared_ptr<GodBeast> beast) {
  beast_ = std::move(beast);
  const GodbeastTableData& row = *beast_->godBeastMain;
  const int cores = static_cast<int>(row.godbeastCore.size());
  ui["activeList"].Rows(cores, [this](int index, Node item) { DrawCore(index, item); });
  ui["passiveList"].Rows(row.showSkillID.size(), [&](int index, Node item) {
    const auto skill = GetISkillData(row.showSkillID[index]);
    item["Icon"].Icon(UITool::GetSkillIcon(skill ? skill->icon : ""));
    item["Lv"].Text("∞");
    item.Click([this, skill = cores + index] { Choose(skill); });
  });
  if (Detail().Show(cores > 0).Shown()) ShowChosen();
}

bool BeastCoreView::InUse(int index) const { return beast_->info.select_core == index + 1; }

void BeastCoreView::DrawCore(int index, const Node& item) {
  const int level = CoreLevel(*beast_, index);
  const bool unlocked = level != 0;
  item["Icon"].Icon(UITool::GetGodBeastIcon(ValueOf(CoreAt(*beast_, index), &GodbeastCoreTableData::icon)));
  item["Lock"].Show(!unlocked);
  item["LvGroup"].Show(unlocked);
  item["Lv"].Text(level);
  item["Inuse"].Show(unlocked && InUse(index));
  item.Page("puton", InUse(index) ? 1 : 0).Click([this, index] { Choose(index); });
}

void BeastCoreView::Choose(int skill) {
  chosen_ = skill;
  ShowChosen();
}

void BeastCoreView::ShowChosen() const {
  const int cores = static_cast<int>(beast_->godBeastMain->godbeastCore.size());
  const int inUse = std::max(*beast_->info.select_core, 1) - 1;
  const int skill = chosen_.value_or(inUse < cores ? inUse : 0);
  if (skill < cores) return ShowCore(skill);
  ShowPassive(skill - cores);
}

void BeastCoreView::ShowCore(int index) const {
  ui["activeList"].Index(index);
  ui["passiveList"].Index(-1);
  const GodbeastCoreTableData* core = CoreAt(*beast_, index);
  const int skillId = ValueOf(core, &GodbeastCoreTableData::coreSkillID), level = CoreLevel(*beast_, index);
  const auto skill = GetISkillData(skillId);
  if (!skill) LogSystem::Error("skillData is null == {0}", skillId);
  ShowSkill(skill, level);

  const bool locked = level <= 0 && !InUse(index);
  const int unlockLevel = ValueOf(core, &GodbeastCoreTableData::unLockLv);
  const Node detail = Detail().Page("skill", "active").Page("lock", locked ? "lock" : "normal");
  detail["textlock"].Text(locked ? LocalizedDataTool::GetStringWithFormat("GODBEASTCORELOCK", unlockLevel) : "");
  detail["CoreButton"].Show(!locked).Toggles(false).Select(InUse(index)).Touchable(!InUse(index));
  detail["CoreButton"].Click([index, guid = beast_->GetGUID()] { SendMsgSelectCore(index, guid); });
}

void BeastCoreView::ShowPassive(int index) const {
  const GodbeastTableData& row = *beast_->godBeastMain;
  ui["activeList"].Index(-1);
  ui["passiveList"].Index(index);
  ShowSkill(GetISkillData(row.showSkillID[index]), CoreLevel(*beast_, row.godbeastCore.size() + index));
  Detail().Page("skill", "passive").Page("lock", "normal")["textlock"].Text("");
  Detail()["CoreButton"].Hide();
}

void BeastCoreView::ShowSkill(const std::optional<ISkill>& skill, int level) const {
  constexpr int firstListedLevel = 2;
  const Node card = Detail()["CoreUpgrade"];
  card["Name"].Text(skill ? LocalizedDataTool::GetDescriptById(skill->name) : "");
  card["Describe"].Text(skill ? LocalizedDataTool::GetDescriptById(skill->des) : "");
  card["CoreSkillIconInfoList/Icon"].Icon(UITool::GetSkillIcon(skill ? skill->icon : ""));
  card["CoreSkillIconInfoList/Lv"].Text("");

  const Node lines = card["n9/ActiveList"].Clear();
  const auto* group = skill ? GetSkillCatalogTableDataById(skill->id) : nullptr;
  for (int listed = firstListedLevel; group && listed <= group->maxLevel; ++listed) {
    const Node line = lines.Add();
    line["Value"].Text(listed);
    line["Des"].Text(SkillTextOfLevel(*skill, listed));
    for (const char* text : {"Value", "Des", "Lv"}) line[text].Tint(Color::Rgb(level < listed ? 0x808080 : 0x000000));
  }
}

void CoreOverlay::OnInit() {
  ui["TriggerComponent/n1"].Click([this] { Close(); });
}

void CoreOverlay::ShowCore(const GodbeastCoreTableData& core) const {
  ui["Name"].Text(LocalizedDataTool::GetDescriptById(core.godbeastCoreName));
  ui["icon"].Icon(UITool::GetGodBeastIcon(core.icon));
}

void CoreUpgrading::Init(const GodbeastCoreTableData& core, int lv) const {
  ShowCore(core);
  ui["CurrentValue"].Text(lv - int64_t{1});
  ui["UpValue"].Text(lv);
}

}  // namespace vextor
