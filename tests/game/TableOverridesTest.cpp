// Scripts that mend the tables of a released client.
#include "game/battle/BuffTables.h"
#include "game/biography/PlotTables.h"
#include "game/searchgods/SearchGodsTables.h"
#include "game/story/LevelTables.h"
#include "tests/framework/script/ScriptTest.h"

namespace vextor {

void AddStory(Client&), AddBiography(Client&), AddSearchGods(Client&);

namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

class TableOverrides : public ScriptTest {
 protected:
  TableOverrides() {
    AddStory(client);
    AddBiography(client);
    AddSearchGods(client);
    client.Table<WeatherDataSet>();
    Ship("GameData/Subdir_CN/PlotData.json", R"({"PlotMainList": [{"id": 1, "heroid": 7, "sort": 5}],
        "PlotPointDisplayList": [{"id": 11, "plotid": 1}, {"id": 12, "plotid": 1}]})");
  }

  void StartWithMain(std::string_view body) {
    Ship("Scripts/Main.lua", Format("function Main() {0} end", body));
    StartQuietly();
  }
};

TEST_F(TableOverrides, ALookUpAnswersWhatItsReplacementMakesOfTheOriginal) {
  StartQuietly();
  Run(R"(Override("PlotDataSet", "GetPlotMainDataTable", function(self, id)
           local plot = self:GetPlotMainDataTable(id - 1)
           if plot then plot.sort = plot.sort + id end
           return plot
         end)
         Override("PlotDataSet", "GetPointList", function(self, id) return {self:GetPointList(id)[2]} end))");
  const auto& plots = Table<PlotDataSet>();
  const auto* mended = plots.GetPlotMainDataTable(2);
  EXPECT_EQ(plots.GetPlotMainDataTable(2), mended) << "asking again must not cost more memory";
  EXPECT_FALSE(plots.GetPlotMainDataTable(1));
  EXPECT_THAT(plots.GetPointList(1), ElementsAre(testing::Field(&PlotPointDisplayDataTable::id, 12)));
  Run(R"(Override("LevelDataSet", "GetBattleGroup", function()
           return {waveList = {{enemyList = {{enemyId = 4001, propertyId = 3}}}}}
         end))");
  EXPECT_EQ(Table<LevelDataSet>().GetBattleGroup(1)[0]->property_1, 3);
  EXPECT_THAT(log.complaints, IsEmpty());

  Run(R"(Override("PlotDataSet", "GetPlotMainDataTable", function() return {sort = "first"} end))");
  EXPECT_EQ(plots.GetPlotMainDataTable(1), &plots.PlotMainList[0]);
  EXPECT_THAT(log.complaints, ElementsAre(HasSubstr("override of PlotDataSet.GetPlotMainDataTable")));
  EXPECT_EQ(ValueOf(mended, &PlotMainDataTable::sort), 7) << "an earlier answer stays valid";
}

TEST_F(TableOverrides, RowsAreMendedBeforeTheyAreEnteredAndGrouped) {
  Ship("GameData/Subdir_CN/LevelData.json", R"({"levelInfoList": [{"id": 1, "physical": 6}, {"id": 2}],
      "levelBattleList": [{"id": 1, "battleGroup": 3}, {"id": 2, "battleGroup": 5, "hero_2": 4001}]})");
  Ship("GameData/Subdir_CN/WeatherData.json", R"({"WeatherList": [{"id": 1}]})");
  Ship("GameData/Subdir_CN/SearchGodsData.json",
       R"({"SearchGodsMainList": [{"id": 1}], "SearchGodsLevelList": [{"id": 1}]})");
  StartWithMain(R"(
      for _, kind in ipairs{"LevelInfoData", "WeatherTableData", "SearchGodsMainTableData", "SearchGodsLevelTableData"} do
        Override(kind, "new", function(row) if row.id == 1 then row.id = 9 return row end end)
      end
      Override("BattleEnemyWave", "new", function(wave) if wave.id == 1 then wave.battleGroup = 4 return wave end end)
      Override("BattleEnemyGroup", "new", function(group)
        if group.waveList[1].battleGroup ~= 5 then return end
        table.insert(group.waveList, group.waveList[1])
        return group
      end)
      Override("PlotDataSet", "OnLoadFinished", function(lists)
        table.insert(lists.PlotMainList, {id = 2, heroid = 8})
        return lists
      end))");
  const auto& levels = Table<LevelDataSet>();
  EXPECT_EQ(ValueOf(levels.GetLevelInfo(9), &LevelInfoData::physical), 6);
  EXPECT_TRUE(levels.GetLevelInfo(2));
  EXPECT_EQ(levels.GetBattleGroup(4).size(), 1);
  ASSERT_EQ(levels.GetBattleGroup(5).size(), 2);
  EXPECT_EQ(levels.GetBattleGroup(5)[1]->hero_2, 4001);
  EXPECT_TRUE(Table<WeatherDataSet>().GetWeatherData(9));
  EXPECT_TRUE(Table<SearchGodsDataSet>().GetSearchGodsMainData(9));
  EXPECT_TRUE(Table<SearchGodsDataSet>().GetSearchGodsLevelData(9));
  const auto& plots = Table<PlotDataSet>();
  EXPECT_EQ(ValueOf(plots.GetPlotMainDataTable(2), &PlotMainDataTable::heroid), 8);
  EXPECT_EQ(ValueOf(plots.GetPlotMainDataTableByHero(8), &PlotMainDataTable::id), 2);
  EXPECT_EQ(plots.GetPointList(1).size(), 2);
}

TEST_F(TableOverrides, ASetThatIsBeingMendedIsNotLoadedASecondTime) {
  StartWithMain(R"(Override("PlotDataSet", "OnLoadFinished", function()
                     seen = tostring(DataManager.Instance.plotDataSet)
                   end))");
  EXPECT_EQ(Run("return seen"), "nil");
  EXPECT_TRUE(Table<PlotDataSet>().GetPlotMainDataTable(1));
}

}  // namespace
}  // namespace vextor
