// What the archive tells of each hero, and the advice on how to field them.
#pragma once

#include "framework/tables/Table.h"

namespace vextor {

struct HeroAchivesTableData {
  int id = 0;
  int charID = 0;
  std::string charIcon;
  int CV = 0;  ///< a HeroAchivesCVTableData
  int lines = 0;
  std::string voice;
  int intro = 0;
  int status = 0;
  int job = 0;
  int height = 0;
  int personality = 0;
  int hobby = 0;
  std::vector<int> like;
  std::vector<int> dislike;
  std::vector<int> obtain;
  std::string animeList;
  int drawer = 0;
};

struct HeroAchivesMissionTableData {
  int id = 0;
  int heroid = 0;
  int groupid = 0;
  std::string jump;
  std::string starttime;
};

/// From when an entry is shown.
struct HeroAchivesDisplayTableData {
  int id = 0;
  std::string starttime;
};

/// The voice actor in each edition.
struct HeroAchivesCVTableData {
  int id = 0;
  TextId China_CN = 0;
  TextId China_TW = 0;
  TextId Korea = 0;
};

struct HeroAchivesDataSet {
  static constexpr TableName table{"HeroAchivesData", "heroAchivesDataSet"};

  const HeroAchivesTableData* GetHeroAchivesData(int id) const { return HeroAchivesList.Find(id); }
  const HeroAchivesDisplayTableData* GetHeroAchivesDisplayData(int id) const { return HeroAchivesDisplayList.Find(id); }
  const HeroAchivesCVTableData* GetHeroAchivesCVData(int id) const { return HeroAchivesCVList.Find(id); }

  /// The voice actor's name in this edition; empty without a row.
  std::string GetHeroAchivesCVTex(int id) const;

  RowSpan<HeroAchivesMissionTableData> GetHeroMission(int heroId) const { return missionsByHero.Find(heroId); }
  const HeroAchivesMissionTableData* GetMissionByGroup(int id) const { return HeroAchivesMissionList.Find(id); }

  /// The missions that have a start time.
  std::vector<const HeroAchivesMissionTableData*> GetHeroMissionTime() const {
    return RowsWhere(HeroAchivesMissionList, [](const auto& row) { return !row.starttime.empty(); });
  }

  void OnLoadFinished();

  KeyedRows<HeroAchivesTableData> HeroAchivesList;
  KeyedRows<HeroAchivesDisplayTableData> HeroAchivesDisplayList;
  KeyedRows<HeroAchivesCVTableData> HeroAchivesCVList;
  KeyedRows<HeroAchivesMissionTableData, &HeroAchivesMissionTableData::groupid, Duplicates::FirstWins>
      HeroAchivesMissionList;

  RowGroups<HeroAchivesMissionTableData> missionsByHero;
  RowIndex<HeroAchivesMissionTableData> timedByGroup;  ///< the first of GetHeroMissionTime
};

/// A hero's strengths, and what to give it.
struct HeroStrategyTableData {
  int id = 0;
  int attackScore = 0;
  int attackDes = 0;
  int viabilityScore = 0;
  int viabilityDes = 0;
  int skillScore = 0;
  int skillDes = 0;
  int equip1 = 0, equip2 = 0, equip3 = 0, equip4 = 0;
  int formation = 0;
  std::string background;
  std::string more;
};

/// A recommended line-up.
struct RecBattleTableData {
  int id = 0;
  int formation = 0;
  std::vector<int> battleHero;
  int battleName = 0;
  int battleDes = 0;
  std::vector<int> battleScore;
  std::string testBattle;
};

struct StrategyDataSet {
  static constexpr TableName table{"StrategyData", "heroStrategyDataSet"};

  const HeroStrategyTableData* GetHeroStrategyData(int id) const { return HeroStrategyList.Find(id); }
  const RecBattleTableData* GetRecBattleData(int id) const { return RecBattleList.Find(id); }

  KeyedRows<HeroStrategyTableData> HeroStrategyList;
  KeyedRows<RecBattleTableData> RecBattleList;
};

}  // namespace vextor
