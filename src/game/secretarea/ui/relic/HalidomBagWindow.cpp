#include "game/secretarea/ui/relic/HalidomBagWindow.h"

#include "game/bag/ui/PriceLabels.h"
#include "game/player/ServerDataManager.h"
#include "game/secretarea/ServerSecretData.h"
#include "game/secretarea/ui/relic/HalidomSlots.h"
#include "game/secretarea/ui/relic/HalidomWidgets.h"

namespace vextor {

void HalidomBagWindow::OnInit() {
  Content("SecretAreaWindow", "HalidomCabinet", "HalidomCabinet");
  for (int slot = 1; slot <= RelicSlots::count; ++slot)
    ui[Format("Btn_Num{0}", slot)].Click([this, slot] { OnClickSlot(slot); });
  ui["partTagList"].Pick([this](int part) {
    part_ = part;
    Choose(0, chosenSlot_);
  });
  ui["halidomList"].Pick([this](int index) { Choose(bagList_[index].id(), 0); });
  ui["touch"].Click([this] { Choose(0, 0); });
  ui["closeButton"].Click([this] { Close(); });
  ui["cirfirmButton"].Click([this] { wanted_.Send(serverId); });
  ui["cancelButton"].Click([this] { Revert(); });
  Listen(MessageDefine::OnSecretAreaEquipHalidomRET, &HalidomBagWindow::Revert);
}

void HalidomBagWindow::Open() {
  ui["des"].Show(serverId.has_value());
  ui["goldNum"].As<ResourcesComponent>().InitLimit(ServerSecretData::secretarea_battle_moneyid(),
                                                   ServerSecretData::secretarea_battle_money_limit());
  part_ = 0;
  Revert();
}

void HalidomBagWindow::Revert() {
  wanted_ = RelicSlots(Mirror<ServerSecretData>());
  changed_ = false;
  Choose(0, 0);
}

void HalidomBagWindow::Choose(int relicInBag, int slot) {
  chosenInBag_ = relicInBag;
  chosenSlot_ = slot;
  Redraw();
}

int HalidomBagWindow::Target() const {
  const ServerHalidomData* chosen = Mirror<ServerSecretData>().GetHalidomInBag(chosenInBag_);
  if (!chosen) return 0;
  const ServerHalidomData* there = wanted_.At(chosen->rawData->position);
  return there && there->id() == chosenInBag_ ? 0 : chosen->rawData->position;
}

void HalidomBagWindow::OnClickSlot(int slot) {
  if (slot == Target()) {
    wanted_.Equip(slot, *Mirror<ServerSecretData>().GetHalidomInBag(chosenInBag_));
    changed_ = true;
  }
  if (wanted_.At(slot)) return Choose(0, slot);
  Redraw();
}

void HalidomBagWindow::OnUnload(int slot) {
  wanted_.Unload(slot);
  changed_ = true;
  Choose(chosenInBag_, slot == chosenSlot_ ? 0 : chosenSlot_);
}

void HalidomBagWindow::Redraw() {
  const ServerSecretData& secret = Mirror<ServerSecretData>();
  ui.Page("state", changed_ ? 1 : 0);
  for (int slot = 1; slot <= RelicSlots::count; ++slot) {
    auto& place = ui[Format("Btn_Num{0}", slot)].Select(slot == chosenSlot_).As<HalidomSlot>();
    place.Init(wanted_.At(slot), [this, slot] { OnUnload(slot); });
    place.Replaced(slot == Target());
  }

  bagList_ = secret.halidomBag;
  std::erase_if(bagList_, [this](const auto& relic) { return part_ != 0 && relic.rawData->position != part_; });
  const auto chosen = std::ranges::find(bagList_, chosenInBag_, &ServerHalidomData::id);
  ui["partTagList"].Index(part_);
  ui["HalidomNum"].Text(bagList_.size());
  ui["halidomList"]
      .VirtualRows(bagList_.size(),
                   [this](int index, Node cell) {
                     cell.As<HalidomItem>().Init(Relic(bagList_[index])).Equiped(wanted_.Holds(bagList_[index].id()));
                   })
      .Index(chosen == bagList_.end() ? -1 : chosen - bagList_.begin());

  const ServerHalidomData* told = chosen == bagList_.end() ? wanted_.At(chosenSlot_) : &*chosen;
  const auto& info = ui["halidomInfoComponent"].Show(told != nullptr).As<HalidomInfo>();
  if (told) info.Init(Relic(*told));
}

}  // namespace vextor
