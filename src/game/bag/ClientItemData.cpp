#include "game/bag/ClientItemData.h"

#include "game/bag/BagEnums.h"
#include "game/bag/BagTables.h"
#include "game/bag/ItemSetMsgCtrl.h"
#include "game/equipment/EquipmentTables.h"
#include "game/hero/HeroTables.h"

namespace vextor {
namespace {

/// Answers the unit's row, or null.
const HeroMainTableData* DescribeUnit(ItemBriefInfo& info, int configId, int level, int star) {
  const auto& heroes = Table<HeroDataSet>();
  info.level = level;
  info.starLevel = star;
  if (const auto* row = heroes.GetHeroStarData(star)) info.levelMax = row->lvLimit;
  const auto* unit = heroes.GetHeroData(configId);
  if (unit) {
    info.quality = unit->colorQuality;
    info.awaken = unit->beforechange != 0;
  }
  return unit;
}

/// From its card in the table, or from the server's record.
void DescribeEquipment(ItemBriefInfo& info, const auto& piece) {
  info.level = piece.level;
  info.starLevel = piece.star;
  info.quality = piece.quality;
}

}  // namespace

ItemBriefInfo ItemBriefInfo::Create(int itemId, int count) {
  ItemBriefInfo info{.itemId = itemId, .type = ItemSetMsgCtrl::GetItemType(itemId), .count = count};
  switch (info.type) {
    case ITEM_TYPE_HERO_CARD:
      if (const auto* card = Table<HeroDataSet>().GetHeroCardData(itemId)) {
        DescribeUnit(info, card->heroID, card->bornLv, card->bornStar);
      }
      break;
    case ITEM_TYPE_EQUIPMENT:
      if (const auto* card = Table<EquipDataSet>().GetEquipCard(itemId)) DescribeEquipment(info, *card);
      break;
    case ITEM_TYPE_PORTRAIT:
    case ITEM_TYPE_PORTRAITFRAME:
      if (const auto head = ItemSetMsgCtrl::GetItemTableData(itemId)) info.quality = head->quality;
      break;
    default:
      const auto& plain = Table<MaterialDataSet>();
      info.showname = ValueOf(plain.GetMaterialTableData(itemId), &MaterialTableData::showname);
      info.quality = ValueOf(plain.GetCurrencyTableData(itemId), &CurrencyTableData::colorQuality);
  }
  return info;
}

ClientItemData::ClientItemData(const ItemBriefInfo& info)
    : shown_(info), item_(ItemSetMsgCtrl::GetItemTableData(info.itemId)) {
  if (info.type == 0) shown_.type = ItemSetMsgCtrl::GetItemType(info.itemId);
  shown_.itemId = item_ ? item_->itemId : -1;
  if (!item_) return;
  icon_ = item_->icon;
  if (info.quality == 0) shown_.quality = item_->quality;
}

ClientItemData::ClientItemData(const ItemBriefInfo& info, const HeroInfo& hero) : ClientItemData(info) {
  record_ = hero;
  ShowUnit(hero.config_id, hero.level, hero.star_level);
}

ClientItemData::ClientItemData(const ItemBriefInfo& info, const GodBeastInfo& beast) : ClientItemData(info) {
  record_ = beast;
  ShowUnit(beast.config_id, beast.level, /*star=*/0);
}

ClientItemData::ClientItemData(const ItemBriefInfo& info, const equipInfo& piece) : ClientItemData(info) {
  record_ = piece;
  DescribeEquipment(shown_, piece);
}

void ClientItemData::ShowUnit(int configId, int level, int star) {
  shown_.itemId = configId;
  if (const auto* unit = DescribeUnit(shown_, configId, level, star)) icon_ = unit->Icon;
}

}  // namespace vextor
