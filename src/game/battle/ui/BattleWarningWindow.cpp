#include "game/battle/ui/BattleWarningWindow.h"

#include "framework/tables/LocalizedDataTool.h"
#include "game/bag/ui/ClientRewardListTool.h"
#include "game/battle/BattleRoom.h"
#include "game/common/ui/SmallWidgets.h"
#include "game/story/LevelTables.h"

namespace vextor {
namespace {

BattleEndModType KindOfLeftBattle() {
  using enum BattleEndModType;
  switch (BattleRoom::Find() ? BattleRoom::Instance().modType : ModType::MainCity) {
    case ModType::Battle_PVEInstance: return Challenge;
    case ModType::Battle_PVEActivity: return ActivityInstance;
    case ModType::Battle_PVETower: return isTower;
    case ModType::Battle_PVCClass: return isPVC;
    case ModType::Battle_PVEPlot: return Plot;
    default: return Normal;
  }
}

}  // namespace

void BattleWarningWindow::OnInit() {
  Content("WarningWindowA", "WarningWindowBattle");
  frame.Order(SortingOrder::dialog);
  ui["OKButton2"].Click([this] { OnConfirmButton(); });
  ui["CancelButton"].Click([this] { OnCancelButton(); });
  ui["btnClose"].Click([this] { Close(); });
}

void BattleWarningWindow::Refresh() {
  const bool stars = ShowStarConditions();
  const InBattleCost& cost = BattleExits::Instance().inBattleCost;
  const bool returns = cost.phy > 0 || (stars && cost.itemId > 0);
  for (const auto* list : {"item", "itemType3"})
    ClientRewardListTool::GetShowItemList(cost.GivenBack(), ui[list].Clear(), {.shownum = true});

  const std::string note = returns ? LocalizedDataTool::GetString("QUIT_BATTLE_RETURN") : args.text;
  ui["text"].Text(args.text);
  ui["Des"].Text(note);
  ui["DesType3"].Text(note);
  ui.Page("type", returns ? (stars ? "all" : "return") : (stars ? "condition" : "normal"));
}

bool BattleWarningWindow::ShowStarConditions() const {
  const Node list = ui["starCondition"].Clear();
  const auto* level = Table<LevelDataSet>().GetLevelInfo(args.battleQuit.configId);
  if (!level || level->require1 <= 0) return false;
  const BattleEndModType kind = KindOfLeftBattle();
  const bool challenge = kind == BattleEndModType::Challenge;
  ui["des3"].Text(LocalizedDataTool::GetString(challenge ? "CHALLENGE_THREESTAR_TIPS" : "LEVEL_THREESTAR_TIPS"));
  for (const std::string& key : {level->des1, level->des2, level->des3}) {
    if (key.empty()) continue;
    const Node row = list.Add();
    row["condition"].Text(LocalizedDataTool::GetString(key));
    if (const Node mark = row.Find("cmptCondition")) mark.As<CmptConditionEmpty>().Init(kind);
  }
  return true;
}

void BattleWarningWindow::OnConfirmButton() {
  const BattleWarningWindowArg asked = args;
  Close();
  PostEvent(MessageDefine::WarningConfirm, asked);
  if (asked.confirmCall) asked.confirmCall();
}

void BattleWarningWindow::OnCancelButton() {
  const BattleWarningWindowArg asked = args;
  if (asked.cancelCall) asked.cancelCall();
  Close();
  PostEvent(MessageDefine::WarningCancel, asked);
}

}  // namespace vextor
