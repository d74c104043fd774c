#include "game/bag/BagChecks.h"

#include "framework/tables/LocalizedDataTool.h"
#include "framework/windows/UIManager.h"
#include "game/bag/BagTables.h"
#include "game/bag/ItemSetMsgCtrl.h"
#include "game/bag/ServerBagData.h"
#include "game/player/ServerDataManager.h"
#include "game/shop/BuyEntrance.h"

namespace vextor {
namespace {

void TellOfShortage(int itemId) {
  const auto item = ItemSetMsgCtrl::GetItemTableData(itemId);
  const auto text = [&](std::string_view key) {
    return LocalizedDataTool::GetStringWithFormat(key, item ? LocalizedDataTool::GetString(item->name) : "");
  };
  const MaterialBuyData* way = Table<MaterialDataSet>().GetMaterialBuyData(itemId);
  if (way) {
    if (way->buyEntrance == 0) return GotoBuyEntrance(itemId);
    if (way->entranceConfirm != 0)
      return Windows().ShowWarning(text("RESOURCE_LACK_CONFIRM"), [itemId] { GotoBuyEntrance(itemId); });
    if (way->tipsonly == 0) GotoBuyEntrance(itemId);
  }
  if (way || item) Windows().ShowPopWarning(text("RESOURCE_LACK"));
}

}  // namespace

bool CheckMaterialIsFull(int itemId, int64_t count) {
  if (Mirror().bagData->GetItemCount(itemId) >= count) return true;
  TellOfShortage(itemId);
  return false;
}

}  // namespace vextor
