// The secret area: its maps of rooms, events, relics (halidoms) and curses, battle items and enemies.
#pragma once

#include <map>

#include "framework/tables/Table.h"
#include "game/secretarea/SecretAreaEnums.h"

namespace vextor {

/// A period of the mode, with the rewards of its nine levels and of its races.
struct SecretareaInfoTableData {
  int id = 0;
  std::string begintime;
  std::string endtime;
  int mapgroupid = 0;
  int level_1_normal_reward = 0, level_1_elite_reward = 0, level_1_surprise_reward = 0;
  int level_1_box_reward = 0, level_1_boss_reward = 0, level_1_fail_reward = 0;
  int level_2_normal_reward = 0, level_2_elite_reward = 0, level_2_surprise_reward = 0;
  int level_2_box_reward = 0, level_2_boss_reward = 0, level_2_fail_reward = 0;
  int level_3_normal_reward = 0, level_3_elite_reward = 0, level_3_surprise_reward = 0;
  int level_3_box_reward = 0, level_3_boss_reward = 0, level_3_fail_reward = 0;
  int level_4_normal_reward = 0, level_4_elite_reward = 0, level_4_surprise_reward = 0;
  int level_4_box_reward = 0, level_4_boss_reward = 0, level_4_fail_reward = 0;
  int level_5_normal_reward = 0, level_5_elite_reward = 0, level_5_surprise_reward = 0;
  int level_5_box_reward = 0, level_5_boss_reward = 0, level_5_fail_reward = 0;
  int level_6_normal_reward = 0, level_6_elite_reward = 0, level_6_surprise_reward = 0;
  int level_6_box_reward = 0, level_6_boss_reward = 0, level_6_fail_reward = 0;
  int level_7_normal_reward = 0, level_7_elite_reward = 0, level_7_surprise_reward = 0;
  int level_7_box_reward = 0, level_7_boss_reward = 0, level_7_fail_reward = 0;
  int level_8_normal_reward = 0, level_8_elite_reward = 0, level_8_surprise_reward = 0;
  int level_8_box_reward = 0, level_8_boss_reward = 0, level_8_fail_reward = 0;
  int level_9_normal_reward = 0, level_9_elite_reward = 0, level_9_surprise_reward = 0;
  int level_9_box_reward = 0, level_9_boss_reward = 0, level_9_fail_reward = 0;
  int race_easy_reward_1 = 0, race_easy_reward_2 = 0, race_easy_reward_3 = 0, race_easy_reward_4 = 0;
  int race_easy_reward_5 = 0, race_easy_reward_6 = 0;
  int race_hard_reward_1 = 0, race_hard_reward_2 = 0, race_hard_reward_3 = 0, race_hard_reward_4 = 0;
  int race_hard_reward_5 = 0, race_hard_reward_6 = 0;
  int race_torment_reward_1 = 0, race_torment_reward_2 = 0, race_torment_reward_3 = 0;
  int race_torment_reward_4 = 0, race_torment_reward_5 = 0, race_torment_reward_6 = 0;
};

struct SecretareaMapGroupTableData {
  int id = 0;
  std::vector<int> level_1_resrve, level_2_resrve, level_3_resrve, level_4_resrve, level_5_resrve;
  std::vector<int> level_6_resrve, level_7_resrve, level_8_resrve, level_9_resrve;
};

/// A room on a map.
struct SecretareaMapInfoTableData {
  int id = 0;
  int mapid = 0;
  int positionid = 0;
  std::vector<int> lockroom;
  int roomtype = 0;   ///< a SecretAreaRoomType
  int contentid = 0;  ///< its SecretareaRoomContentTableData
  int background = 0;
  std::string roommusic;
  std::vector<int> itemlist;
  std::vector<int> blesslist;
};

struct SecretareaRoomContentTableData {
  int id = 0;
  int roomtype = 0;  ///< a SecretAreaRoomType
  int content_params_1 = 0, content_params_2 = 0, content_params_3 = 0, content_params_4 = 0;
  int content_params_5 = 0, content_params_6 = 0, content_params_7 = 0, content_params_8 = 0;
  int content_params_9 = 0, content_params_10 = 0;
  std::vector<int> content_shop_item;
  std::vector<int> content_shop_halidom;
};

/// An event with three options.
struct SecretareaEventTableData {
  int id = 0;
  TextId eventtext = 0;
  int event_npc = 0;
  int option_1_text = 0, option_1_type_1 = 0, option_1_params_1 = 0, option_1_type_2 = 0;
  int option_1_params_2 = 0, price_1 = 0;
  int option_2_text = 0, option_2_type_1 = 0, option_2_params_1 = 0, option_2_type_2 = 0;
  int option_2_params_2 = 0, price_2 = 0;
  int option_3_text = 0, option_3_type_1 = 0, option_3_params_1 = 0, option_3_type_2 = 0;
  int option_3_params_2 = 0, price_3 = 0;
};

struct SecretareaHalidomAndCurseTableData {
  /// It has a number of uses in place of levels.
  bool WearsOut() const { return iscurse != 1 && effecttype == SecretArea_HalidomType_Peculiarity; }

  int id = 0;
  TextId halidomname = 0;
  TextId halidomtext = 0;
  std::string halidomicon;
  int iscurse = 0;
  int position = 0;
  int price = 0;
  int hardlevel = 0;
  int effecttype = 0;
  int effectid = 0;
  int effect_params_1 = 0, effect_params_2 = 0, effect_params_3 = 0;
  int propertyid = 0;  ///< its SecretareaHalidomLevelTableData
  int levelmax = 0;
};

/// Whether a bonus reads "attack +5" or only " +5".
enum class AttributeNames { Omitted, Shown };

/// What a relic adds at one level, in points (`fabs`) and in percent.
struct SecretareaHalidomLevelTableData {
  /// Each bonus after a line break.
  std::string GetHalidomAttr(AttributeNames names) const;

  /// What each bonus of this level gains at the next; without a next level, the bonuses themselves.
  std::string GetHalidomAttrInc(const SecretareaHalidomLevelTableData* next, AttributeNames names) const;

  int id = 0;
  int propertyid = 0;
  int level = 0;
  int nextlevelexp = 0;
  int hpfabs = 0;
  int hppercent = 0;
  int atkfabs = 0;
  int atkpercent = 0;
  int deffabs = 0;
  int defpercent = 0;
  int speedfabs = 0;
  int exceptionresist = 0;
  int exceptionrate = 0;
};

/// The pictures of a map.
struct SecretareaMapResTableData {
  int id = 0;
  std::string lineid;
  std::string roadid;
  std::string backid;
  int mapname = 0;
  int bossid = 0;
  int teamroomtext = 0;
};

/// An item that is used in battle.
struct SecretareaItemTableData {
  int id = 0;
  int secrectitemname = 0;
  int secrectitemtext = 0;
  std::string secrectitemicon;
  int secrectitemskill = 0;
  int bulletid = 0;
  int price = 0;
};

/// The sign on a room's button.
struct SecretareaMapSymbolData {
  int id = 0;
  int symbolid = 0;
  std::string backid;
  int description = 0;
};

struct SecretareaEnemyPropertyData {
  int id = 0;
  int propertyid = 0;
  int hardlevel = 0;
  int level = 0;
  int star = 0;
  int enemytype = 0;
  int bosshpbar = 0;
  int HP = 0;
  int ATK = 0;
  int DEF = 0;
  int SPEED = 0;
  int CRIRATE = 0;
  int CriDamage = 0;
  int ExceptionRate = 0;
  int ExceptionResist = 0;
  int equipsuit_1 = 0, equipsuit_2 = 0, equipsuit_3 = 0;
};

struct SecretareaDataSet {
  static constexpr TableName table{"SecretareaData", "secretareaDataSet"};

  const SecretareaMapInfoTableData* GetSecretMapInfo(int id) const { return SecretareaMapInfoList.Find(id); }

  /// By position.
  std::map<int, const SecretareaMapInfoTableData*> GetSecretMapRoomList(int mapId) const;

  const SecretareaRoomContentTableData* GetSecretaRoomContent(int id) const {
    return SecretareaRoomContentList.Find(id);
  }
  const SecretareaEventTableData* GetSecretEventInfo(int id) const { return SecretareaEventList.Find(id); }
  const SecretareaHalidomAndCurseTableData* GetHalidom(int id) const { return SecretareaHalidomAndCurseList.Find(id); }

  /// `level` counts the property's rows from 0, whatever their own column says.
  const SecretareaHalidomLevelTableData* GetSecretareaHalidomLevel(int propertyId, int level) const;

  /// How many relics there are; curses do not count.
  int GetHalidomKind() const;

  const SecretareaMapResTableData* GetMapRes(int id) const { return SecretareaMapResList.Find(id); }
  const SecretareaItemTableData* GetSecretItem(int id) const { return SecretareaItemList.Find(id); }
  const SecretareaMapSymbolData* GetSecretareaMapSymbolData(int id) const { return SecretareaMapSymbolList.Find(id); }
  const SecretareaEnemyPropertyData* GetSecretareaEnemyPropertyData(int id) const {
    return SecretareaEnemyPropertyList.Find(id);
  }

  void OnLoadFinished();

  KeyedRows<SecretareaInfoTableData> SecretareaInfoList;
  KeyedRows<SecretareaMapGroupTableData> SecretareaMapGroupList;
  KeyedRows<SecretareaMapInfoTableData> SecretareaMapInfoList;
  KeyedRows<SecretareaRoomContentTableData> SecretareaRoomContentList;
  KeyedRows<SecretareaEventTableData> SecretareaEventList;
  KeyedRows<SecretareaHalidomAndCurseTableData> SecretareaHalidomAndCurseList;
  KeyedRows<SecretareaMapResTableData> SecretareaMapResList;
  KeyedRows<SecretareaItemTableData> SecretareaItemList;
  std::vector<SecretareaHalidomLevelTableData> SecretareaHalidomLevelList;
  KeyedRows<SecretareaMapSymbolData> SecretareaMapSymbolList;
  KeyedRows<SecretareaEnemyPropertyData> SecretareaEnemyPropertyList;

  RowGroups<SecretareaMapInfoTableData> roomsByMap;
  RowGroups<SecretareaHalidomLevelTableData> levelsByProperty;
};

}  // namespace vextor
