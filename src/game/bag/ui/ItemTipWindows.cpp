#include "game/bag/ui/ItemTipWindows.h"

#include "game/bag/Shortage.h"
#include "game/bag/ui/ItemTip.h"

namespace vextor {

void TipItemWindow::OnInit() {
  Content("CommonTools", "MaterialTip");
  CloseAt("bgBlack");
}

void TipItemWindow::Fill(const ClientItemData& data) { ui.As<ItemTip>().ShowInFull(data); }

void TipFashionWindow::Fill(const ClientItemData& data) {
  const auto goToShop = [this, id = data.GetItemId()] {
    Close();
    GotoBuyEntrance(id, id);
  };
  if (!ui.As<ItemTip>().ShowSkin(data.GetItemId(), goToShop)) TipItemWindow::Fill(data);
}

}  // namespace vextor
