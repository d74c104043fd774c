// The plain items, materials and currencies, and the sizes of the bags.
#pragma once

#include "framework/tables/Table.h"
#include "game/bag/ItemTables.h"

namespace vextor {

/// Whatever lies in the bag and is no unit, skin or equipment.
struct MaterialTableData {
  IItem AsItem() const;

  int id = 0;
  TextId materialName = 0;
  TextId materialDes = 0;
  TextId showname = 0;  ///< the short name on icons
  int maxvalue = 0;     ///< how many a player may hold
  int colorQuality = 0;
  std::vector<int> access;  ///< ways to obtain it
  int max = 0;
  std::string icon;
  std::string picture;  ///< as a piece
  int heroid = 0;       ///< whose piece it is
  int equiprandom = 0;
  std::string shelflife;
  int convertid = 0;
  int convertratio = 0;
};

/// An amount in the player's record.
struct CurrencyTableData {
  IItem AsItem() const;

  int id = 0;
  TextId currencyName = 0;
  TextId currencyDes = 0;
  std::string icon;
  int colorQuality = 0;
  std::vector<int> access;  ///< ways to obtain it
  int max = 0;
};

/// Where a player who is short of an item is sent.
struct MaterialBuyData {
  int id = 0;           ///< an item's id, or an item type
  int buyEntrance = 0;  ///< 2: the shop `param`; otherwise the quick purchase
  int param = 0;
  int entranceConfirm = 0;  ///< not 0: ask first
  int isgoods = 0;          ///< 1: the shop opens with the goods chosen
  int tipsonly = 0;         ///< not 0: only say that it is short
};

/// For the server.
struct MaterialRecordTableData {
  int id = 0;
  int item1 = 0, item2 = 0;
};

struct MaterialDataSet {
  static constexpr TableName table{"MaterialData", "materialDataSet"};

  const MaterialTableData* GetMaterialTableData(int id) const { return materiallist.Find(id); }
  const CurrencyTableData* GetCurrencyTableData(int id) const { return currencylist.Find(id); }
  const MaterialBuyData* GetMaterialBuyData(int id) const { return materialBuyList.Find(id); }

  KeyedRows<MaterialTableData> materiallist;
  KeyedRows<CurrencyTableData> currencylist;
  KeyedRows<MaterialBuyData> materialBuyList;
  std::vector<MaterialRecordTableData> materialrecordList;
};

/// A band of bag extensions.
struct BagExtendTableData {
  int id = 0;
  int bag_type = 0;  ///< 1 heroes, 0 equipment
  int min = 0;       ///< the band holds for so many earlier extensions, both ends included
  int max = 0;
  int cost_type = 0;
  int bag_cost = 0;
  int bag_extend = 0;  ///< the bag's capacity in the band
  int max_level = 0;
};

struct BagExtendDataSet {
  static constexpr TableName table{"BagExtendData", "bagExtendDataSet"};

  const BagExtendTableData* GetBagExtendData(int id) const { return BagExtendList.Find(id); }

  KeyedRows<BagExtendTableData> BagExtendList;
};

}  // namespace vextor
