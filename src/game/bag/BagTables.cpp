#include "game/bag/BagTables.h"

#include "framework/tables/TableLoader.h"

namespace vextor {

IItem MaterialTableData::AsItem() const {
  return {.itemId = id,
          .icon = icon,
          .name = materialName,
          .des = materialDes,
          .quality = colorQuality,
          .stackNum = colorQuality,
          .pieceIcon = picture,
          .maxValue = maxvalue,
          .heroId = heroid};
}

IItem CurrencyTableData::AsItem() const {
  return {.itemId = id, .icon = icon, .name = currencyName, .des = currencyDes, .isCurrent = true};
}

template <>
constexpr LookUps lookUpsOf<MaterialDataSet> =
    Offer<&MaterialDataSet::GetMaterialTableData, &MaterialDataSet::GetCurrencyTableData,
          &MaterialDataSet::GetMaterialBuyData>;
template struct TableLoader<MaterialDataSet>;

template <>
constexpr LookUps lookUpsOf<BagExtendDataSet> = Offer<&BagExtendDataSet::GetBagExtendData>;
template struct TableLoader<BagExtendDataSet>;

}  // namespace vextor
