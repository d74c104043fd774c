#include "game/bag/BagTables.h"

#include "framework/tables/LoadedTable.h"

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

template struct TableLoader<MaterialDataSet>;
template struct TableLoader<BagExtendDataSet>;

}  // namespace vextor
