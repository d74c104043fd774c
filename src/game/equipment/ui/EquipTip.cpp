#include "game/equipment/ui/EquipTip.h"

#include "framework/tables/LocalizedDataTool.h"
#include "framework/windows/UIManager.h"
#include "game/bag/ItemSetMsgCtrl.h"
#include "game/bag/ServerBagData.h"
#include "game/common/CommonEnum.h"
#include "game/common/ui/UITool.h"
#include "game/equipment/EquipRules.h"
#include "game/equipment/EquipmentRequests.h"
#include "game/equipment/EquipmentTables.h"
#include "game/equipment/ui/EquipItem.h"
#include "game/player/ServerDataManager.h"
#include "game/unit/ui/PropertyItem.h"

namespace vextor {
namespace {

/// Only what lies unworn in the player's own bag.
bool IsForQuickSale(const ServerEquipData& piece) {
  const EquipPtr own = Mirror<ServerBagData>().GetEquip(piece.guid());
  return own && own->equippedHero() == 0 && piece.equippedHero() == 0;
}

}  // namespace

void EquipTip::OnInit() {
  const auto bind = [this](const char* button, const Action& action) {
    ui[button].Click([&action] {
      if (action) action();
    });
  };
  bind("puton", onPuton);
  bind("change", onReplace);
  bind("uninst", onUninst);
  bind("upgrade", onUpgrade);
  ui["sellButton"].Click([this] { QuickOnSell(); });
}

void EquipTip::Init(EquipPtr piece, EquipMenu menu, bool replace) {
  if (!piece) return;
  curEquip = piece;
  ui["name"].Text(piece->showName());
  ui["equipItem"].As<EquipItem>().Init(piece);
  ui.Page("colorQuality", piece->colorQuality());

  ui["mainAttr"].As<PropertyItem>().Init(piece->mainAttr());
  ui["affixAttr"].Show(piece->affixAttr() != nullptr);
  if (piece->affixAttr()) ui["affixAttr"].As<PropertyItem>().Init(*piece->affixAttr());
  const Node subAttrs = ui["subAttrList"].Clear();
  for (const equipAttr& attribute : piece->subAttr()) subAttrs.Add<PropertyItem>().Init(attribute);
  ShowTalent();

  const Node suits = ui["suitAttrList"].Clear();
  if (const auto* suit = Table<EquipDataSet>().GetEquipSuit(piece->suitId())) {
    suits.Add<EquipSuitProperty>().Init(*suit, GetEquipedSuitPartNum(*piece) >= suit->suitnum1);
  }

  enum State { spare, worn, replacing };
  ui.Page("menu", static_cast<int>(menu));
  if (menu == EquipMenu::Actions) ui.Page("state", piece->equippedHero() > 0 ? worn : replace ? replacing : spare);
  ui["sellButton"].Show(IsForQuickSale(*piece));
}

void EquipTip::ShowTalent() const {
  const EquipMainData* kind = curEquip->mainData;
  const bool has = curEquip->type() == ServerEquipData::accessory && kind->accessory_talentid != 0;
  const Node talent = ui["jewelryEffect"].Show(has);
  if (!has) return;
  talent.Page("Effect", AccessoryActived(*curEquip) ? 1 : 0);
  talent["name"].Text(LocalizedDataTool::GetDescriptById(kind->accessory_heroname));
  talent["effect"].Text(LocalizedDataTool::GetDescriptById(kind->accessory_talentDes));
}

void EquipTip::QuickOnSell() {
  if (!curEquip || !IsForQuickSale(*curEquip)) return;
  const IItem gold = ItemSetMsgCtrl::GetItemTableData(CommonEnum::GoldId).value_or(IItem{});
  const auto sell = [this, piece = curEquip] {
    SendMsgSellEquip({piece});
    if (onQuickOnSell) onQuickOnSell();
  };
  Windows().ShowPropsWarningWithIcon(
      {.text =
           LocalizedDataTool::GetStringWithFormat("EQUIP_QUICKSELL_CONFIRM", LocalizedDataTool::GetString(gold.name)),
       .confirmCall = Life().Guard(sell),
       .id = CommonEnum::GoldId,
       .icon = std::string(gold.icon),
       .num = std::to_string(ValueOf(curEquip->LevelUpCost(), &EquipLevelUpCostData::sellnum)),
       .isSell = true});
}

void EquipSuitProperty::Init(const EquipSuitData& suit, bool unlocked) {
  ui.Icon(UITool::GetEquipIcon(suit.suiticon)).Text(LocalizedDataTool::GetDescriptById(suit.suit1_skill_des));
  ui.Page("suit", unlocked ? 1 : 0)["num"].Text(Format("x{0}", suit.suitnum1));
}

}  // namespace vextor
