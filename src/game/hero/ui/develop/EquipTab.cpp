#include "game/hero/ui/develop/EquipTab.h"

#include <utility>

#include "engine/Random.h"
#include "engine/scene/Figure.h"
#include "framework/windows/UIManager.h"
#include "game/bag/ServerBagData.h"
#include "game/common/Help.h"
#include "game/common/ui/UITool.h"
#include "game/equipment/EquipmentTables.h"
#include "game/equipment/ui/EquipItem.h"
#include "game/equipment/ui/EquipTipWindow.h"
#include "game/equipment/ui/Suits.h"
#include "game/hero/HeroQueries.h"
#include "game/player/ServerDataManager.h"
#include "game/unit/ui/PropertyItem.h"

namespace vextor {
namespace {

/// By Shelf.
constexpr std::array shelfPages{"suit", "jewelry", "equip"};

const EquipSuitData* SuitAt(int index) {
  const auto& suits = Table<EquipDataSet>().equipSuitList;
  return index >= 0 && std::cmp_less(index, suits.size()) ? &suits[index] : nullptr;
}

}  // namespace

EquipTab::EquipTab(const Node& tab, HeroDevelopDataMange& state)
    : DevelopPanel(tab, state), bag_(tab["n95"]), defultColor_(bag_["equipNum1"].Tint()) {
  constexpr float wornScale = 0.82f;
  for (int slot = 0; slot < EquipSlot::count; ++slot) {
    EquipItem::CreateOn(Slot(slot), wornScale).ui.Touchable(false).Hide();
    Slot(slot).Click([this, slot] {
      const HeroPtr hero = data.heroes.Current();
      curShowEquip_.reset();
      if (hero) SelectEquip(CollectHeroEquip(*hero)[slot], Slot(slot));
    });
  }
  ui["spine"].Host(UITool::CreateSpine("EquipKeeper"));
  ui["helpBtn"].Click([] { OpenHelpWindow("Equip"); });

  bag_.Pages("type", {shelfPages.begin(), shelfPages.end()});
  bag_["suitList"].Pick([this](int index) { OnSelectSuit(index); });
  bag_["suitTagList"].Index(0).Pick([this](int) { Turn(Shelf::Pieces); });
  bag_["jewelryTagList"].Index(0).Pick([this](int) {
    Turn(Shelf::Accessories);
    ui.Page("sellState", "normal");
  });
  bag_["equipJewelry"].Click([this] { OnOpenJewelry(); });
  bag_["closeButton"].Click([this] { ShowSuits(); });
  bag_["showHero"].Click([this] { OnShowHero(); });
  bag_["explainButton"].Click([] { Windows().OpenEnforceWindow(EnforceWindowPage::SuitDetailWindow); });
  bag_["addButton"].Click([] { OfferBagExtension(EQUIP_BAG); });
}

Node EquipTab::Slot(int index) const { return ui[Format("EquipmentColumn{0}", index)]; }

void EquipTab::Show(const NormalHero& hero) const {
  for (int index = 0; const EquipPtr& piece : CollectHeroEquip(hero)) {
    const Node slot = Slot(index++).Touchable(piece != nullptr).Select(false);
    slot["equipItem"].Show(piece != nullptr).As<EquipItem>().Init(piece);
  }
  const Node bonuses = ui["suitPropertyList"].Clear();
  for (const EquipSuitData* suit : SuitsInEffect(hero)) bonuses.Add<HeroSuitProperty>().Init(*suit);
}

void EquipTab::RefreshBag() {
  bag_.Page("type", shelfPages[static_cast<size_t>(shelf_)]);
  bag_["equipJewelry/new"].Show(Mirror<ServerBagData>().HaveEquipType(ServerEquipData::accessory));
  if (shelf_ == Shelf::Suits) FillSuits();
  if (shelf_ == Shelf::Pieces) FillPieces();
  if (shelf_ == Shelf::Accessories) FillAccessories();
  ShowCounts();
  OfferSale();
}

void EquipTab::ShowCounts() const {
  const int count = static_cast<int>(Mirror<ServerBagData>().GetAllEquip().size());
  const int capacity = ServerBagData::GetCurEquipBagCount();
  const Color color = count < capacity ? defultColor_ : Color{1, 0, 0};
  bag_["equipNum1"].Text(count).Tint(color);
  bag_["equipNum3"].Text(capacity).Tint(color);
  ShowBagCount(ui, count, capacity);
}

void EquipTab::OfferSale() const {
  const bool full = std::ssize(Mirror<ServerBagData>().GetAllEquip()) >= ServerBagData::GetCurEquipBagCount();
  ui.Page("sellState", full && shelf_ != Shelf::Pieces ? "sell" : "normal");
}

void EquipTab::SelectPart(int slot) {
  suit_ = std::clamp(slot, EquipSlot::all, EquipSlot::accessory) + 1;
  if (slot != EquipSlot::accessory) return Turn(Shelf::Pieces, slot);
  bag_["jewelryTagList"].Index(0);
  Turn(Shelf::Accessories);
}

void EquipTab::Turn(Shelf shelf, std::optional<int> slotOfAnySuit) {
  shelf_ = shelf;
  slotOfAnySuit_ = slotOfAnySuit;
  RefreshBag();
  bag_[shelf == Shelf::Suits ? "suitList" : shelf == Shelf::Pieces ? "equipList" : "jewelryList"].ScrollTo(0);
}

void EquipTab::Rewind() {
  CloseEquipTip();
  if (shelf_ != Shelf::Accessories) Turn(Shelf::Suits);
}

void EquipTab::ShowSuits() {
  CloseEquipTip();
  Turn(Shelf::Suits);
}

void EquipTab::OnSelectSuit(int index) {
  suit_ = SuitAt(index) ? index : 0;
  const EquipSuitData* suit = SuitAt(suit_);
  if (!suit) return;
  newEquipSet_ = Mirror<ServerBagData>().GetNewEquipList();
  Mirror<ServerBagData>().RemoveNewEquipBySuit(suit->id);
  SmartResWindow::SetUpdateNotice();
  Turn(Shelf::Pieces);
}

void EquipTab::OnOpenJewelry() {
  newEquipSet_ = Mirror<ServerBagData>().GetNewEquipList();
  Mirror<ServerBagData>().RemoveNewEquipByType(ServerEquipData::accessory);
  SmartResWindow::SetUpdateNotice();
  bag_["jewelryTagList"].Index(0);
  Turn(Shelf::Accessories);
}

void EquipTab::OnShowHero() {
  containEquipped_ = !containEquipped_;
  bag_["showHero"].Select(containEquipped_);
  Windows().ShowPopWarningByIndex(containEquipped_ ? "EQUIP_EQUIPED_SHOW_OPEN" : "EQUIP_EQUIPED_SHOW_CLOSE");
  RefreshBag();
}

void EquipTab::ShowHeading(const EquipSuitData* suit, int slot) const {
  constexpr int firstSuitPicture = 100;
  const Node panel = bag_["suitInfoComponent"];
  panel["suitName"].Text(suit ? LocalizedDataTool::GetDescriptById(suit->suittypedes)
                              : bag_["suitTagList"][slot + 1].Text());
  bag_["Eq01"].Icon(suit ? UITool::GetEquipIcon(std::to_string(int64_t{suit->id} + firstSuitPicture)) : "");
  for (int index = 0; const Node& text : panel.Family("suitEffect{0}", suitBonusCount)) {
    const EquipSuitAttr* bonus = suit ? RowAt(suit->attrList, index++) : nullptr;
    text.Text(!bonus ? ""
                     : LocalizedDataTool::GetStringWithFormat("SUIT_EFFECT_DES", bonus->num,
                                                              LocalizedDataTool::GetDescriptById(bonus->skilldes_le)));
  }
}

void EquipTab::FillSuits() const {
  bag_["suitList"].VirtualRows(Table<EquipDataSet>().equipSuitList.size(), [](int index, Node row) {
    const EquipSuitData& suit = *SuitAt(index);
    const ServerBagData& held = Mirror<ServerBagData>();
    EquipSuitItem& entry = row.As<EquipSuitItem>().Init(suit, held.GetSuitPartNum(suit.id, /*containEquiped=*/false));
    entry.IsNew(held.HaveEquipSuit(suit.id));
  });
}

void EquipTab::FillPieces() {
  const EquipSuitData* suit = slotOfAnySuit_ ? nullptr : SuitAt(suit_);
  const int slot = slotOfAnySuit_.value_or(bag_["suitTagList"].Index() - 1);
  ShowHeading(suit, slot);
  pieces_ = EquipLines::Of({slot, ValueOf(suit, &EquipSuitData::id), containEquipped_});
  const int columns = std::max(pieces_.columns, 1);
  bag_["equipList"].Columns(columns).VirtualRows(pieces_.lines.size() * columns, [this, columns](int index, Node cell) {
    RenderCell(cell, pieces_.At(index / columns, index % columns));
  });
}

void EquipTab::FillAccessories() {
  accessories_ = AccessoryCells(static_cast<AccessoryKind>(bag_["jewelryTagList"].Index()), containEquipped_);
  bag_["jewelryList"].VirtualRows(accessories_.size(),
                                  [this](int index, Node cell) { RenderCell(cell, accessories_[index]); });
}

void EquipTab::RenderCell(const Node& cell, const EquipPtr& piece) {
  EquipItem& icon = cell.Select(false).Page("type", "bag").As<EquipItem>().Init(piece);
  icon.ShowHero(piece && containEquipped_);
  icon.IsNew(piece && newEquipSet_.contains(piece->guid()));
  cell["equipment"].Show(piece != nullptr);
  cell["equiTips"].Show(piece && shelf_ == Shelf::Accessories);
  if (!piece) {
    cell.Icon("").Click([cell] { cell.Select(false); });
    return;
  }
  cell.Click([this, &icon, piece] {
    icon.IsNew(false);
    newEquipSet_.erase(piece->guid());
    curShowEquip_ = piece;
    SelectEquip(piece, icon.ui);
  });
}

void EquipTab::SelectEquip(const EquipPtr& piece, const Node& button) const {
  CloseEquipTip();
  if (!piece) return;
  button.Select(true);
  const auto* tip = Windows().OpenEnforceWindow(
      EnforceWindowPage::EquipTipWindow, EquipTipWindowArgs{piece, data.heroes.Current(), EquipMenu::Actions, button});
  const Node place = ui["equipTouch"];
  if (tip) place.Put(tip->frame).Position(place.FromRoot({}));
}

void EquipTab::CloseEquipTip() { Windows().CloseEnforceWindow(EnforceWindowPage::EquipTipWindow); }

void EquipTab::PlayPutOn() {
  if (const EquipPtr piece = std::exchange(curShowEquip_, nullptr)) ui.Play(Format("e{0}", EquipSlot::Of(*piece) + 1));
}

void EquipTab::RandomEquipSpine() const {
  constexpr std::array equipSpineNames{"b", "c", "d", "e"};
  const auto keeper = std::dynamic_pointer_cast<Figure>(ui["spine"].Hosted());
  if (!keeper) return;
  keeper->Play(Random::Pick(equipSpineNames), Playback::Once);
  keeper->Queue("a");
}

}  // namespace vextor
