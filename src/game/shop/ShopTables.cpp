#include "game/shop/ShopTables.h"

#include "framework/tables/TableLoader.h"

namespace vextor {

GoodsData::GoodsData(const CommonShopItem& item)
    : rawData(Table<ShopDataSet>().GetGoods(item.idgoods)), offer(item), isRandom(false) {}

GoodsData::GoodsData(const RandomShopItem& item)
    : rawData(Table<ShopDataSet>().GetGoods(item.item1)),
      offer{.id = item.id,
            .idgoods = item.item1,
            .moneyid = item.moneyid,
            .price = item.price,
            .discount = item.discount,
            .moneyid2 = item.moneyid2,
            .price2 = item.price2,
            .discount2 = item.discount2,
            .quantityselection = item.quantityselection,
            .limitbuytype = item.limitbuytype,
            .limitbuynum = item.limitbuynum,
            .weeksellparam = item.weeksellparam,
            .startselltime = item.startselltime,
            .endselltime = item.endselltime,
            .startdiscounttime = item.startdiscounttime,
            .enddiscounttime = item.enddiscounttime,
            .tag = item.tag},
      isRandom(true) {}

const RandomShopRefreshData* ShopDataSet::GetRandomShopRefresh(int refreshCount) const {
  const auto* price = RowAt(randomShopRefreshList, 0);
  for (const auto& row : randomShopRefreshList) {
    if (row.min <= refreshCount) price = &row;
  }
  return price;
}

template <>
constexpr LookUps lookUpsOf<ShopDataSet> =
    Offer<&ShopDataSet::GetGoods, &ShopDataSet::GetShop, &ShopDataSet::GetCommonShopItem,
          &ShopDataSet::GetRandomShopItem, &ShopDataSet::GetRandomShopRefresh>;
template struct TableLoader<ShopDataSet>;

template <>
constexpr LookUps lookUpsOf<GiftPackDataSet> = Offer<&GiftPackDataSet::GetGiftPackData>;
template struct TableLoader<GiftPackDataSet>;

}  // namespace vextor
