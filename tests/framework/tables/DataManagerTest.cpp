#include "framework/tables/DataManager.h"
#include "framework/tables/TableLoader.h"
#include "framework/time/TimeDataTool.h"
#include "tests/framework/script/ScriptTest.h"

namespace vextor {
namespace {

using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::Not;

struct Herb {
  int id = 0;
  std::string name;
  float weight = 1;
  std::vector<int> grows;
  int auto_ = 0;
};

struct HerbDataSet {
  static constexpr TableName table{"HerbData", "herbDataSet"};

  KeyedRows<Herb> later;
  KeyedRows<Herb, &Herb::name, Duplicates::FirstWins> first;
  KeyedRows<Herb, &Herb::id, Duplicates::Reported> once;
  std::vector<Herb> plain;
};

struct RareHerbDataSet {
  static constexpr TableName table{"RareHerbData", {}, TableFolder::Common};

  KeyedRows<Herb> herbs;
};

class DataManagerTest : public ScriptTest {
 protected:
  DataManagerTest() {
    client.Table<HerbDataSet>();
    client.Table<RareHerbDataSet>();
  }
};

TEST_F(DataManagerTest, EveryBadCellIsReportedAndTheRestLoads) {
  const LoadedTable<HerbDataSet> herbs(R"({"later": [{"id": 1, "name": 5, "weight": "heavy", "auto": 3},
      7, {"id": 3, "nmae": "mint", "grows": [1, "x"]}], "first": 1, "latter": []})");
  EXPECT_THAT(log.complaints,
              ElementsAre("[Error]:HerbData later row 1, name: not a text: 5",
                          "[Error]:HerbData later row 1, weight: not a number: \"heavy\"",
                          "[Error]:HerbData later row 2: not an object: 7",
                          "[Error]:HerbData later row 3, nmae: unknown name: \"mint\"",
                          "[Error]:HerbData later row 3, grows[1]: not a number: \"x\"",
                          "[Error]:HerbData first: not a list: 1", "[Error]:HerbData latter: unknown list"));
  EXPECT_EQ(herbs->later.Find(1)->auto_, 3);
  EXPECT_EQ(herbs->later.Find(1)->weight, 1);
  EXPECT_THAT(herbs->later.Find(3)->grows, ElementsAre(1, 0));
}

TEST_F(DataManagerTest, ATextThatIsNoTimeIsReportedOnceWithItsPlace) {
  Ship("GameData/Subdir_CN/HerbData.json", R"({"later": [{"id": 1}, {"id": 2, "name": "1.1.2020"}]})");
  Start();
  log.complaints.clear();
  for (const char* text : {"1.1.2020", "1.1.2020", "noon", ""}) TimeDataTool::TransfromStr(text);
  EXPECT_THAT(log.complaints, ElementsAre("[Error]:HerbData later row 2, name: not a time: \"1.1.2020\"",
                                          "[Error]:not a time: \"noon\"", "[Error]:not a time: \"\""));
}

TEST_F(DataManagerTest, OfTwoRowsWithOneKeyTheListsRuleChooses) {
  const std::string twins = R"([{"id": 1, "name": "mint", "weight": 1}, {"id": 1, "name": "mint", "weight": 2}])";
  const LoadedTable<HerbDataSet> herbs(Format(R"({{"later": {0}, "first": {0}, "once": {0}}})", twins));
  EXPECT_EQ(herbs->later.Find(1)->weight, 2);
  EXPECT_EQ(herbs->first.Find("mint")->weight, 1);
  EXPECT_EQ(herbs->once.Find(1)->weight, 1);
  EXPECT_EQ(herbs->once.size(), 2);
  EXPECT_THAT(log.complaints, ElementsAre("[Error]:HerbData once row 2: an earlier row has the same key: 1"));
}

TEST_F(DataManagerTest, AMissingOrBrokenFileIsOneLineAndAnEmptySet) {
  Ship("GameData/RareHerbData.json", "{\n\"herbs\": [{\"id\": 1}\n{}]}");
  Start();
  EXPECT_TRUE(Table<HerbDataSet>().later.empty());
  EXPECT_THAT(log.complaints, Not(Contains(HasSubstr("RareHerbData")))) << "nobody has asked for it yet";
  EXPECT_FALSE(Table<RareHerbDataSet>().herbs.Find(1));
  EXPECT_THAT(log.complaints, Contains("[Error]:can not load asset with dir:HerbData").Times(1));
  EXPECT_THAT(log.complaints, Contains("[Error]:RareHerbData line 3: syntax error").Times(1));
}

TEST_F(DataManagerTest, APartialEditionMayLackFiles) {
  Ship("GameData/Subdir_CN/Edition.json", R"({"partial": true})");
  Start();
  EXPECT_THAT(log.complaints, Not(Contains(HasSubstr("HerbData"))));
}

TEST_F(DataManagerTest, AnEditionReadsItsOwnFolderAndOnlyIfItSaysSoAnother) {
  settings.languageType = LocationType::Korea;
  Ship("GameData/Subdir_CN/HerbData.json", R"({"later": [{"id": 1}]})");
  Start();
  EXPECT_TRUE(Table<HerbDataSet>().later.empty());

  Ship("GameData/Subdir_KR/Edition.json", R"({"buildsOn": "Subdir_CN"})");
  Start();
  EXPECT_TRUE(Table<HerbDataSet>().later.Find(1));

  Ship("GameData/Subdir_KR/HerbData.json", R"({"later": [{"id": 2}]})");
  Start();
  EXPECT_TRUE(Table<HerbDataSet>().later.Find(2));

  engine.reset();
  EXPECT_FALSE(FindTable<HerbDataSet>());
}

TEST_F(DataManagerTest, ScriptsReachSetsConstantsAndTextsByName) {
  Ship("GameData/Subdir_CN/HerbData.json", R"({"later": [{"id": 4, "grows": [7, 8], "weight": 0.5}],
      "first": [{"id": 5, "name": "12"}], "plain": [{"id": 1}, {"id": 2}]})");
  Ship("GameData/Subdir_CN/ConstantData.json", R"({"constantDatas": [{"name": "star_limit", "value": "3,4"}]})");
  Ship("GameData/Subdir_CN/GameConstData.json", R"({"dicKey": ["sun", "soil"], "dicValue": ["full", "loam"]})");
  Ship("GameData/Subdir_CN/DescriptionData.json",
       R"({"DescriptionList": [[9, "nine"]], "clientDescriptionList": [["AT", "{0}:{1:D2}"]]})");
  Start();
  Run("herbs = DataManager.Instance.herbDataSet");
  const std::pair<const char*, const char*> cases[] = {
      {"herbs.later:Find(4).grows[2] + herbs.later:Find(4).weight", "8.5"},
      {"herbs.later:Find(5)", "nil"},
      {"herbs.first:Find('12').id", "5"},
      {"#DataManager.Instance:GetData('HerbData').plain", "2"},
      {"herbs.plain[2].id", "2"},
      {"herbs.plain[0] or herbs.plain[3] or herbs.plain.id", "nil"},
      {"DataManager.Instance.constDataSet:GetConstValue('soil')", "loam"},
      {"DataManager.Instance:GetData('Nothing')", "nil"},
      {"ConstantDataTool.GetListInt('star_limit')[2]", "4"},
      {"LocalizedDataTool.GetString(9) .. LocalizedDataTool.GetString('NONE')", "nineNONE"},
      {"LocalizedDataTool.GetStringWithFormat('AT', 7, 5)", "7:05"},
      {"DataManager.Instance.maskwordDataSet:IsMaskWord('mint')", "false"}};
  for (const auto& [expression, value] : cases) EXPECT_EQ(Run(Format("return {0}", expression)), value) << expression;
  EXPECT_EQ(Run("local ids = '' for _, herb in pairs(herbs.plain) do ids = ids .. herb.id end return ids"), "12");
  EXPECT_THAT(Run("return herbs.latter"), HasSubstr("HerbDataSet has no list or look-up latter"));
  EXPECT_THAT(Run("herbs.plain:Find(1)"), HasSubstr("have no key"));
}

}  // namespace
}  // namespace vextor
