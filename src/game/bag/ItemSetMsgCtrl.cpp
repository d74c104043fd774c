#include "game/bag/ItemSetMsgCtrl.h"

#include "engine/Text.h"
#include "framework/tables/ConstantDataTool.h"
#include "framework/tables/ConstantTables.h"
#include "game/bag/BagEnums.h"
#include "game/bag/BagTables.h"
#include "game/bag/DropTables.h"
#include "game/bag/ServerBagData.h"
#include "game/beast/BeastTables.h"
#include "game/common/CommonEnum.h"
#include "game/equipment/EquipmentTables.h"
#include "game/hero/HeroFashionTables.h"
#include "game/hero/HeroTables.h"
#include "game/player/PlayerTables.h"
#include "game/player/ServerDataManager.h"

namespace vextor {
namespace {

std::optional<IItem> ItemOf(const auto* row) { return row ? std::optional(row->AsItem()) : std::nullopt; }

std::optional<IItem> FindByType(int type, int id) {
  const auto& plain = Table<MaterialDataSet>();
  switch (type) {
    case ITEM_TYPE_GACHA:
    case ITEM_TYPE_TICKETS:
    case ITEM_TYPE_HERO_FRAGMENT:
    case ITEM_TYPE_HERO_AWAKE:
    case ITEM_TYPE_GODBEAST_MATERIAL: return ItemOf(plain.GetMaterialTableData(id));
    case ITEM_TYPE_HERO_CARD: return ItemOf(Table<HeroDataSet>().GetHeroCardData(id));
    case ITEM_TYPE_FASHION: return ItemOf(Table<HeroFashionDataSet>().GetHeroFashionMainData(id));
    case ITEM_TYPE_GODBEAST_CARD: return ItemOf(Table<GodbeastDataSet>().GetGodbeastCardData(id));
    case ITEM_TYPE_EQUIPMENT: return ItemOf(Table<EquipDataSet>().GetEquipCard(id));
    case ITEM_TYPE_DROP_BOX:
    case ITEM_TYPE_DROP_BOX_1:
    case ITEM_TYPE_DROP_BOX_2: return ItemOf(Table<DropDataSet>().GetDropBoxData(id));
    case ITEM_TYPE_PORTRAIT: return ItemOf(Table<PlayerHeadDataSet>().GetPlayerHeadData(id));
    case ITEM_TYPE_PORTRAITFRAME: return ItemOf(Table<PlayerHeadDataSet>().GetPlayerFrameData(id));
    case ITEM_TYPE_BUFF: return ItemOf(Table<DropBuffDataSet>().GetDropBuffByID(id));
    default:
      if (const auto* currency = plain.GetCurrencyTableData(id)) return currency->AsItem();
      return ItemOf(plain.GetMaterialTableData(id));
  }
}

bool Holds(const ItemIdConfigTableData& range, int id) { return range.idMin <= id && id <= range.idMax; }

std::vector<itemInfo> ItemsIn(const ItemIdConfigTableData& range, const std::vector<itemInfo>& items) {
  std::vector<itemInfo> found;
  std::ranges::copy_if(items, std::back_inserter(found), [&](const itemInfo& item) { return Holds(range, item.id); });
  return found;
}

/// An entry of the fixed row; only gold has an amount.
itemInfo FixedItem(int id, int gold) {
  if (ItemSetMsgCtrl::GetItemType(id) == ITEM_TYPE_GOLD) return {.id = id, .nums = gold};
  return {.id = id};
}

}  // namespace

int ItemSetMsgCtrl::GetItemType(int id) {
  const auto* range = FirstRow(Table<ConstantDataSet>().ItemIdConfiglist, [id](auto& row) { return Holds(row, id); });
  return range ? range->type : 0;
}

std::optional<IItem> ItemSetMsgCtrl::GetItemTableData(int id) {
  for (const int type :
       std::initializer_list<int>{GetItemType(id), ITEM_TYPE_EQUIPMENT, ITEM_TYPE_HERO_CARD, ITEM_TYPE_DROP_BOX}) {
    if (const auto item = FindByType(type, id)) return item;
  }
  return std::nullopt;
}

std::string ItemSetMsgCtrl::GetItemQualityColor(int quality) {
  const std::string constant = ConstantDataTool::GetStrVal("item_color_quality");
  const auto colors = Split(constant, ',');
  const auto* color = RowAt(colors, quality);
  return color ? std::string(*color) : "";
}

int64_t ItemSetMsgCtrl::GetItemNumById(int id) {
  const itemInfo* held = Mirror<ServerBagData>().GetItem(id);
  return held ? *held->nums : Mirror<ServerBagData>().GetItemCount(id);
}

int64_t ItemSetMsgCtrl::GetPlayerItemCountByID(int id) {
  return Mirror<ServerBagData>().GetItem(id) || id == CommonEnum::GoldId ? GetItemNumById(id) : 0;
}

std::vector<itemInfo> ItemSetMsgCtrl::GetHeroPieceList() {
  const auto* pieces = Table<ConstantDataSet>().GetDropDataData(ITEM_TYPE_HERO_FRAGMENT);
  return pieces ? ItemsIn(*pieces, Mirror<ServerBagData>().Items()) : std::vector<itemInfo>();
}

std::vector<itemInfo> ItemSetMsgCtrl::GetFixItemList(const std::vector<itemInfo>& won, int gold) {
  std::vector<itemInfo> fixed;
  for (const int type : CommonEnum::FixItemTypeList) {
    const auto* range =
        FirstRow(Table<ConstantDataSet>().ItemIdConfiglist, [type](auto& row) { return row.type == type; });
    if (!range) {
      LogSystem::Error("Not Find Ttpe {0}", type);
    } else if (const auto ofType = ItemsIn(*range, won); !ofType.empty()) {
      fixed.insert(fixed.end(), ofType.begin(), ofType.end());
    } else {
      fixed.push_back(FixedItem(range->idMin, gold));
    }
  }
  return fixed;
}

std::vector<itemInfo> ItemSetMsgCtrl::GetActiveItemList(std::vector<itemInfo> won, std::span<const int> types) {
  std::erase_if(won, [&](const itemInfo& item) { return std::ranges::count(types, GetItemType(item.id)) == 0; });
  return won;
}

}  // namespace vextor
