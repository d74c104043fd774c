// The player's portraits and stamina.
#pragma once

#include "framework/tables/Table.h"
#include "game/bag/ItemTables.h"

namespace vextor {

/// A portrait, or a frame for one.
struct PlayerHeadTableData {
  IItem AsItem() const;

  int id = 0;
  int initial = 0;
  std::string icon;    ///< the portrait
  std::string prefab;  ///< the frame
  TextId name = 0;
  TextId describe = 0;
  int accessway = 0;
  int effecttime = 0;
  int convert = 0;
  int number = 0;
  int special = 0;
  std::string propicon;  ///< as an item
  int propquality = 0;   ///< as an item
  int channel = 0;       ///< the publisher's channel that it belongs to
  std::string starttime;
  std::string endtime;
};

struct PlayerHeadDataSet {
  static constexpr TableName table{"PlayerHeadData", "playerHeadDataSet"};

  const PlayerHeadTableData* GetPlayerHeadData(int id) const { return playerHeadList.Find(id); }
  const PlayerHeadTableData* GetPlayerFrameData(int id) const { return playerFrameList.Find(id); }
  const PlayerHeadTableData* GetPlayerHeadOrFrame(int id) const;

  KeyedRows<PlayerHeadTableData> playerHeadList;
  KeyedRows<PlayerHeadTableData> playerFrameList;
};

/// For one player level, which is given by the row's position and not by its id.
struct StaminaData {
  int id = 0;
  int maxstamina = 0;
  int buystamina = 0;
  int givestamina = 0;
};

/// A price of the quick purchase.
struct StaminaBuy {
  int id = 0;
  int materialid = 0;  ///< what is bought: stamina or another currency
  int min = 0;         ///< the price holds for so many earlier purchases of the day, both ends included
  int max = 0;
  int currency = 0;  ///< what is paid with
  int price = 0;
  int manual_add = 0;  ///< the amount received
  int buylimit = 0;
};

struct StaminaDataSet {
  static constexpr TableName table{"StaminaData", "staminaDataSet"};

  const StaminaData* GetStaminaData(int level) const { return RowAt(StaminaDataList, int64_t{level} - 1); }

  // 0 for a level without a row.
  int GetMaxStamina(int level) const { return ValueOf(GetStaminaData(level), &StaminaData::maxstamina); }
  int GetBuyStamina(int level) const { return ValueOf(GetStaminaData(level), &StaminaData::buystamina); }
  int GetGiveStamina(int level) const { return ValueOf(GetStaminaData(level), &StaminaData::givestamina); }

  std::vector<StaminaData> StaminaDataList;
  std::vector<StaminaBuy> StaminaBuyList;
};

}  // namespace vextor
