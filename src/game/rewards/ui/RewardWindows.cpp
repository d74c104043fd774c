#include "game/rewards/ui/RewardWindows.h"

#include "engine/scene/Figure.h"
#include "game/bag/BagEnums.h"
#include "game/bag/DropTables.h"
#include "game/bag/ItemSetMsgCtrl.h"
#include "game/bag/ui/ClientRewardListTool.h"
#include "game/bag/ui/CommonItemList.h"
#include "game/common/ui/UITool.h"

namespace vextor {

void RewardWarningWindow::OnInit() {
  Content("RewardWarningWindow");
  ui["black"].Click([this] { Close(); });
  ui["itemList"].As<CommonItemList>().SetLayoutType(CommonItemList::Flow::Vertical);
}

void RewardWarningWindow::Refresh() {
  WhenClosed(args.endEvent);
  // A skin that the player had already is reported by a popup of its own.
  std::erase_if(args.rewards.items, [](const itemInfo& item) {
    return item.existType == 1 && ItemSetMsgCtrl::GetItemType(item.id) == ITEM_TYPE_FASHION;
  });
  ui["itemList"].As<CommonItemList>().Init(args.rewards, /*showNum=*/true, [this] { Close(); });
  ShowEffect();
}

void RewardWarningWindow::ShowEffect() const {
  constexpr float effectSeconds = 1.5f;
  const auto banner = UITool::CreateLocalizationSpine("RewardWarning", "a");
  banner->Play("a", Playback::Once);
  banner->Queue("b", Playback::Loop);
  ui["pos"].Host(banner);
  ui["effect"].Effect("ui_huodewupin", effectSeconds);
}

void BoxShowWarningWindow::OnInit() {
  Content("BoxShowWarningWindow");
  ui["BtnTouch"].Click([this] { Close(); });
}

void BoxShowWarningWindow::Refresh() {
  ui.Page("des", args.words.empty() ? 0 : 1)["Des"].Text(args.words);
  const Node single = ui["itemList"].Clear(), twofold = ui["itemList2"].Clear();
  const auto* box = Table<DropDataSet>().GetDropBoxData(args.boxId);
  if (!box && args.boxId != 0) return;
  ClientRewardListTool::GetShowItemList(box ? box->Preview() : args.rewardList, args.useDoubleList ? twofold : single,
                                        {.shownum = true, .usetip = true});
}

}  // namespace vextor
