/*
 * Shows the player's equipment in three views, chosen by the controller "bag", while the
 * controller "list" switches between the grid of suits and a list of pieces. Changes of view, tag
 * or suit lead to Refresh, which picks the grid or calls Filter with the slot and suit that apply.
 * Filter rebuilds equipDataList_, from which both the rows and the taps on them are served. Init
 * hands over the callbacks through which the owner learns of taps.
 */
#include "game/equipment/ui/EquipBag.h"

#include <utility>

#include "framework/windows/UIManager.h"
#include "game/bag/ServerBagData.h"
#include "game/equipment/EquipmentTables.h"
#include "game/equipment/ui/EquipItem.h"
#include "game/equipment/ui/Suits.h"
#include "game/player/ServerDataManager.h"

namespace vextor {

void EquipBag::OnInit() {
  ui.OnPage("bag", [this] {
    // Entering the view by suits starts at the grid again, even if a suit was open before; the
    // other views have only the list. The page must be set before Refresh, which reads it.
    ui.Page("list", ui.Page("bag") == bySuit ? suitGrid : pieces);
    Refresh();
  });
  ui["partTagList"].Index(0).Pick([this](int) {
    Refresh();
    if (owner_.selectPart) owner_.selectPart(SelectPart());
  });
  ui["suitTagList"].Index(0).Pick([this](int) { Refresh(); });
  ui["suitList"].Pick([this](int index) { OpenSuit(index); });
  ui["equipList"].Pick([this](int index) {
    // Guards against an index outside the list and against an owner that gave no callback.
    if (const EquipPtr* piece = RowAt(equipDataList_, index); piece && owner_.selectEquip) owner_.selectEquip(*piece);
  });
  ui["closeButton"].Click([this] { ShowSuitGrid(); });
  ui["explainButton"].Click([] { Windows().OpenEnforceWindow(EnforceWindowPage::SuitDetailWindow); });
}

void EquipBag::Init(Owner owner) {
  owner_ = std::move(owner);
  ui.Page("bag", bySuit);
  // Called directly, so the grid is drawn even if the view was already by suits.
  ShowSuitGrid();
}

void EquipBag::Refresh() {
  const int view = ui.Page("bag");
  if (view != bySuit) return Filter(view == accessories ? EquipSlot::accessory : SelectPart(), 0);
  if (ui.Page("list") == suitGrid) return ShowSuitGrid();
  // The tags have an entry for all slots in front, so tag 3 stands for slot 2 and tag 0 gives -1.
  Filter(ui["suitTagList"].Index() - 1, suitId_);
}

void EquipBag::Redraw() {
  // The guid is noted first because Filter clears the selection and may put the piece at another
  // place.
  const int64_t marked = GuidAt(equipDataList_, ui["equipList"].Index());
  Refresh();
  ui["equipList"].Index(PlaceOf(marked, equipDataList_));
}

void EquipBag::SelectPart(int slot) {
  if (ui.Page("bag") != byPart) return;
  // Reverses the subtraction in SelectPart(): slot 2 selects tag 3.
  ui["partTagList"].Index(slot + 1);
  Refresh();
}

void EquipBag::ContainEquipped(bool contains) {
  if (std::exchange(containEquipped_, contains) != contains) Refresh();
}

void EquipBag::ShowSuitGrid() {
  ui.Page("list", suitGrid);
  ui["equipList"].Clear();
  const auto& suits = Table<EquipDataSet>().equipSuitList;
  // The rows may be drawn after this method returns. The capture stays valid because suits refers
  // to the table's list, not to a local copy.
  ui["suitList"].VirtualRows(suits.size(), [&suits](int index, Node row) {
    const int spare = Mirror<ServerBagData>().GetSuitPartNum(suits[index].id, /*containEquiped=*/false);
    row.As<EquipSuitItem>().Init(suits[index], spare);
  });
}

void EquipBag::OpenSuit(int index) {
  const EquipSuitData& suit = Table<EquipDataSet>().equipSuitList[index];
  // Both suitId_ and the page must be set before Refresh; with the page still on the grid it would
  // draw the grid again.
  suitId_ = suit.id;
  ui.Page("list", pieces);
  ShowSuitDescription(ui["suitInfoComponent"], suit);
  Refresh();
}

void EquipBag::Filter(int slot, int suitId) {
  // The old index means nothing in the new list, so the selection is dropped before the list is
  // replaced.
  ui["equipList"].Index(-1);
  equipDataList_ = FilterEquip({slot, suitId, containEquipped_});
  SortEquip(equipDataList_, ServerEquipData::StarCompareDes);
  // The rows read the member list when they are drawn, so it is filtered and sorted first.
  ui["equipList"].VirtualRows(equipDataList_.size(), [this](int index, Node row) {
    row.As<EquipItem>().Init(equipDataList_[index]).ShowHero(containEquipped_);
  });
}

}  // namespace vextor
