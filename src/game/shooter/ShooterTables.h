// The shooter in three lanes: its values, enemies, bullets and waves. Times are in seconds.
#pragma once

#include "framework/tables/ConstantTables.h"

namespace vextor {

enum class MiniAvatarType {
  MainRole = 1,
  Enemy_Normal,
  Enemy_RedSangShi,     ///< leaves a bomb
  Enemy_YellowSangShi,  ///< leaves the super bullets
  Enemy_CreateBullet,
  Enemy_Boss,
};

enum class MiniSkillType {
  None,
  CreateBullet,
  SiShenBossBullet,    ///< a volley of three
  YinBingBossSpeedUp,  ///< all enemies run faster
};

enum class MiniBulletType { NormalBullet, SuperBullet, EnemyBullet, BombBullet };

enum class MiniBulletEffect { None, FallDown };

using MiniGameConstantData = ConstantLocalData;

struct MiniGameEnemyData {
  int id = 0;
  std::string avatarname;
  MiniAvatarType avatartype{};
  float size = 0;
  int hp = 0;
  int speed = 0;
  int score = 0;
  int costhp = 0;  ///< what the player loses when it gets through
  float skillinterval = 0;
  int skillcount = 0;  ///< the most uses
  float preskilltime = 0;
  float skilltime = 0;
  float afterskilltime = 0;
  MiniSkillType skilltype{};
  std::vector<std::string> skillparams;  ///< numbers; for a shot the first is the bullet
  int changelayerrate = 0;               ///< the chance in percent that it changes lane
};

struct MiniGameBulletData {
  int id = 0;              ///< the player fires 1, or 2 as super bullets
  std::string bulletname;  ///< its effect; without one nothing is fired
  MiniBulletType bullettype{};
  float scale = 0;
  int speed = 0;
  float boomtime = 0;
  float checkdis = 0;  ///< it hits what is nearer than this
  int damage = 0;
  MiniBulletEffect effect{};
};

struct MiniGameEnemyWaveData {
  int id = 0;                  ///< from 1
  int effectsec = 0;           ///< how long it lasts without a boss
  std::vector<int> enemyrate;  ///< enemy, weight, enemy, weight ...
  float intervaldown = 0;      ///< between two enemies of a lane
  float intervalup = 0;
  float speedrefix = 0;     ///< a fraction added to their speed
  int boss = 0;             ///< an enemy whose death ends the wave, or 0
  std::string description;  ///< the notice itself, not a key
};

struct MiniGameDataSet {
  static constexpr TableName table{"MiniGameData", "miniGameDataSet"};

  // An unknown name is logged and reads as 0 or empty.
  const MiniGameConstantData* GetConstantDataByName(std::string_view name) const {
    return constantDatas.FindOrReport(name);
  }
  std::string GetStrVal(std::string_view name) const {
    return ValueOf(GetConstantDataByName(name), &MiniGameConstantData::value);
  }
  int GetIntVal(std::string_view name) const;
  float GetFloatVal(std::string_view name) const;

  const MiniGameEnemyData* GetMiniEnemyData(int id) const { return enemyDatas.Find(id); }
  const MiniGameBulletData* GetMiniBulletData(int id) const { return bulletDatas.Find(id); }
  const MiniGameEnemyWaveData* GetMiniEnemyWaveData(int id) const { return waveDatas.Find(id); }

  /// The wave before the first whose `effectsec` is greater.
  const MiniGameEnemyWaveData* GetMiniEnemyWaveDataBySec(int second) const;

  void OnLoadFinished() { constantDatas.ReportDuplicates(); }

  NamedRows<MiniGameConstantData> constantDatas;
  KeyedRows<MiniGameEnemyData> enemyDatas;
  KeyedRows<MiniGameBulletData> bulletDatas;
  KeyedRows<MiniGameEnemyWaveData> waveDatas;
};

}  // namespace vextor
