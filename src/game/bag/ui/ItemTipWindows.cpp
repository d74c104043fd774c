#include "game/bag/ui/ItemTipWindows.h"

#include "game/bag/ItemRecords.h"
#include "game/bag/Shortage.h"
#include "game/bag/ui/ItemTip.h"

namespace vextor {
namespace {

template <class... Args>
const ClientItemData* ItemIn(const EventArgs& given) {
  const ClientItemData* item = given.As<ClientItemData>();
  const auto look = [&](const auto* args) {
    if (args && args->itemData.view) item = &*args->itemData.view;
  };
  (look(given.As<Args>()), ...);
  return item;
}

}  // namespace

void ItemTipPopup::SetData(const EventArgs& args) {
  const ClientItemData* item =
      ItemIn<TipItemWindowArgs, TipFashionWindowArgs, TipHeroCardWindowArgs, TipEquipWindowArgs, TipGodBeastWindowArgs>(
          args);
  if (item) Fill(*item);
}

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
