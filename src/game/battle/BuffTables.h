// What lies on a fighter or over the whole field: buffs, their fusions, and the weather.
#pragma once

#include "framework/tables/Table.h"

namespace vextor {

/// The `Ops` columns are effects as a skill has them, or "revert".
struct BuffTableData {
  int id = 0;
  TextId buffName = 0;
  TextId buffDes = 0;
  int effectId = 0;
  int fixToward = 0;
  int fusionEffect = 0;
  int effectbylayer = 0;
  std::string buffIcon;
  int buffType = 0;
  int elementType = 0;
  int buffLevel = 0;
  int lifeTime = 0;
  int curRoundDecLife = 0;
  int endless = 0;
  int addOnDead = 0;
  int canDispel = 0;
  int removeDead = 0;
  int removePveBattle = 0;
  int layerMax = 0;
  int maxEvolution = 0;
  int addtype = 0;
  int buffMark = 0;
  std::string tags;
  std::string addOps;
  int addPop = 0;
  std::string removeOps;
  int dispelnotops = 0;
  std::string tickOps_Start;
  std::string tickOps_End;
  std::string levelUpOps;
  std::string levelDownOps;
  std::string fuseOps;
  int display = 0;
  std::string Fusion;
  std::string timelinetostand;
  int musthit = 0;
  int specialposition = 0;
};

struct BuffTagTableData {
  int id = 0;
  std::string tag;
};

struct BuffDataSet {
  static constexpr TableName table{"BuffData", "buffDataSet"};

  const BuffTableData* GetBuffData(int id) const { return buffList.Find(id); }

  KeyedRows<BuffTableData> buffList;
  std::vector<BuffTagTableData> BuffTagList;
};

/// The buff that results when one is added to another.
struct BuffFusionTableData {
  int id = 0;
  int basebuffid = 0;
  int addbuffid = 0;
  int outputbuffid = 0;
  std::string fusioneffect;
};

struct BuffFusionDataSet {
  static constexpr TableName table{"BuffFusionData", "buffFusionDataSet"};

  const BuffFusionTableData* GetBuffFusionData(int id) const { return BuffFusionList.Find(id); }

  KeyedRows<BuffFusionTableData> BuffFusionList;
};

/// Each pair of `forecast` columns bounds a number of rounds, from `down` to `up`.
struct WeatherTableData {
  void Complete();  ///< lets a script mend the row

  int id = 0;
  int weatherName = 0;
  std::string weatherIcon_1;
  int weatherdes = 0;
  std::string weatherDescription_1;
  int weathertype = 0;
  int initialforecastdown = 0;
  int initialforecastup = 0;
  int weatherforecastup = 0;
  int weatherforecastdown = 0;
  std::string weatherEffect_1;
  int weatherSkillId_1 = 0;
  std::string bgm_1;
  std::string weatherIcon_2;
  int weatherDescription_2 = 0;
  int skillforecastup = 0;
  int skillforecastdown = 0;
  int weatherSkillId_2 = 0;
  int weatherBulletId = 0;
};

struct WeatherDataSet {
  static constexpr TableName table{"WeatherData", "weatherDataSet"};

  const WeatherTableData* GetWeatherData(int id) const { return WeatherList.Find(id); }

  KeyedRows<WeatherTableData> WeatherList;
};

}  // namespace vextor
