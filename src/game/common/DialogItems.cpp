#include "game/common/DialogItems.h"

#include "framework/tables/LocalizedDataTool.h"
#include "framework/windows/UIManager.h"
#include "game/bag/ItemSetMsgCtrl.h"
#include "game/bag/ServerBagData.h"
#include "game/common/UITool.h"
#include "game/player/ServerDataManager.h"

namespace vextor {

std::optional<std::string> ItemName(int itemId) {
  const auto item = ItemSetMsgCtrl::GetItemTableData(itemId);
  return item ? std::optional(LocalizedDataTool::GetString(item->name)) : std::nullopt;
}

void ShowItem(const Node& slot, int itemId, std::string_view count) {
  const IItem item = ItemSetMsgCtrl::GetItemTableData(itemId).value_or(IItem{});
  slot.Icon(item.isCurrent ? UITool::GetResourceIcon(item.icon) : UITool::GetItemIcon(item.icon)).Text(count);
}

bool CheckMaterialIsFull(int itemId, int count) {
  if (Mirror().bagData->GetItemCount(itemId) >= count) return true;
  if (const auto name = ItemName(itemId)) {
    Windows().ShowPopWarning(LocalizedDataTool::GetStringWithFormat("RESOURCE_LACK", *name));
  }
  return false;
}

}  // namespace vextor
