#include "game/battle/ui/result/RewardLists.h"

#include "framework/tables/LocalizedDataTool.h"
#include "game/bag/ItemSetMsgCtrl.h"
#include "game/bag/ItemTips.h"
#include "game/bag/ui/ClientRewardListTool.h"
#include "game/bag/ui/CommonItemList.h"
#include "game/beast/BeastTables.h"
#include "game/common/ui/UITool.h"

namespace vextor {
namespace {

int ExtraAmount(const BattleGains& gains, int currency) {
  if (!gains.extra) return 0;
  const auto* same = FirstRow(gains.extra->fixed, [=](const itemInfo& item) { return item.id == currency; });
  return same ? *same->nums : 0;
}

/// The icon is that of its card; the tip wants the beast itself.
void ShowBeastRewardTip(GodBeastInfo beast) {
  if (const auto* card = Table<GodbeastDataSet>().GetGodbeastCardData(beast.config_id))
    beast.config_id = card->godbeastID;
  ShowTip(ClientRewardListTool::ViewOf(beast));
}

void ShowRewardTip(const ClientItemData& reward) {
  if (const auto* beast = reward.Record<GodBeastInfo>()) return ShowBeastRewardTip(*beast);
  CommonItemList::ShowRewardTip(reward);
}

}  // namespace

void ShowFixedRewards(const Node& list, const BattleGains& gains) {
  list.Clear().Show();
  for (const itemInfo& reward : gains.normal.fixed) {
    const auto currency = ItemSetMsgCtrl::GetItemTableData(reward.id);
    if (!currency) continue;
    const int extra = ExtraAmount(gains, reward.id);
    const Node cell = list.Add().Page("additional", extra > 0 ? 1 : 0);
    cell["additional"].Text(Format("+{0}", extra));
    cell["Icon"].Show().Icon(UITool::GetResourceIcon(currency->icon));
    cell.Find("Num").Show().Text(reward.nums);
    cell.Find("Name").Show().Text(LocalizedDataTool::GetDescriptById(currency->name));
    cell.Find("Des").Show().Text(LocalizedDataTool::GetDescriptById(currency->des));
  }
}

void ShowBoxRewards(const Node& list, const RewardGroup& rewards) {
  list.Clear().Show();
  std::vector<ClientItemData> shown;
  const auto add = [&](const auto& ofOneKind) {
    std::ranges::move(ClientRewardListTool::GetShowItemList(ofOneKind, list, {.shownum = true}), back_inserter(shown));
  };
  add(rewards.items);
  add(rewards.heroes);
  add(rewards.beasts);
  list.Pick([shown = std::move(shown)](int index) {
    if (const ClientItemData* reward = RowAt(shown, index)) ShowRewardTip(*reward);
  });
}

}  // namespace vextor
