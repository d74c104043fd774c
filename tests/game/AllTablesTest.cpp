// What holds for every table set, and for the practice world's rows as a whole.
#include <set>

#include "engine/Text.h"
#include "framework/tables/ConstantDataTool.h"
#include "framework/tables/DataManager.h"
#include "framework/tables/LocalizedDataTool.h"
#include "framework/tables/TextTables.h"
#include "game/Game.h"
#include "game/bag/ItemSetMsgCtrl.h"
#include "game/hero/HeroTables.h"
#include "tests/support/GeneratedTable.h"
#include "tests/support/PracticeTables.h"

namespace vextor {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

TEST(AllTables, EverySetLoadsGeneratedRowsAndFindsEveryKeyAgain) {
  constexpr int rowCount = 3;
  const std::map<std::string_view, int> combinedKeys{{"equipMainAttrList", 1101}, {"equipLevelUpCostList", 110101}};
  const std::set<std::string_view> alwaysBuilt{"drops",        "Params",   "optionList",
                                               "prePointList", "starList", "rewardList"};
  const LogCapture log;
  Client client;
  AddGame(client);
  std::set<std::string_view> assets;
  for (const TableRecipe* recipe : client.tables) {
    EXPECT_TRUE(assets.insert(recipe->name.asset).second) << recipe->name.asset;
    const GeneratedTable file(*recipe, rowCount);
    const auto set = recipe->load(file.Text());
    ASSERT_FALSE(set->Lists().empty()) << recipe->name.asset;
    for (const TableList& list : set->Lists()) {
      SCOPED_TRACE(Format("{0} {1}", recipe->name.asset, list.name));
      ASSERT_EQ(list.Size(), rowCount);
      for (int n = 1; n <= rowCount; ++n) {
        JsonValue loaded = ParseJson(list.RowJson(n - 1)).value(), written = file.lists.at(list.name).at(n - 1);
        for (JsonValue* row : {&loaded, &written}) {
          if (!row->is_object()) continue;
          for (const std::string_view column : alwaysBuilt) row->get_object().erase(column);
        }
        EXPECT_EQ(loaded, written);
        if (!list.keys) continue;
        const int key = n * (combinedKeys.contains(list.name) ? combinedKeys.at(list.name) : 1);
        const auto byNumber = list.keys->Position(key);
        EXPECT_EQ(byNumber ? byNumber : list.keys->Position(Format("text {0}", n)), n - 1);
      }
    }
  }
  EXPECT_THAT(log.complaints, ElementsAre(HasSubstr("star_limit")));
  EXPECT_GE(std::ranges::count_if(client.tables, [](auto* recipe) { return !recipe->name.field.empty(); }), 70);
}

constexpr std::string_view allItems =
    "PlayerHeadData.playerHeadList.id PlayerHeadData.playerFrameList.id "
    "MaterialData.materiallist.id MaterialData.currencylist.id HeroData.heroCardlist.id EquipData.equipCardList.id "
    "GodbeastData.GodbeastCardList.id DropData.dropBoxlist.id HeroFashionData.HeroFashionCardList.id";

struct Reference {
  std::string_view targets, columns;
};

const Reference references[] = {
    {"DescriptionData.DescriptionList.id",
     "HeroData.heroMainlist.name .intro MaterialData.materiallist.material* .showname "
     "MaterialData.currencylist.currency* SkillData.skillList.skillName .*Des .skillPop "
     "PassiveSkillData.skillList.skillName .*Des BuffData.buffList.buffName .buffDes "
     "LeaderMainData.LeaderMainList.fabaoname LeaderMainData.LeaderPropertyAdjustList.*_des "
     "GodbeastData.godbeastList.*text GodbeastData.GodbeastCardList.des "
     "GodbeastData.GodbeastEquipmentList.godbeastEquip* GodbeastCoreData.GodbeastCoreList.godbeastCore* "
     "EquipData.equipSuitList.*des EquipData.equipAffixAttrList.namedes LevelData.chapterList.chapter* "
     "LevelData.levelInfoList.Name DropData.dropBoxlist.name .description "
     "GachaData.GachaPoolManagerList.name_des .briefIntroduction GachaData.GachaMusicList.name_des "
     "GachaData.GachaMusicCommentList.comment_des ShopData.shopList.shopname ShopData.goodsList.goodsname .goodsdes "
     "MissionData.GuideMissionTableList.name_des PlayerHeadData.playerHeadList.name .describe "
     "PlayerHeadData.playerFrameList.name .describe LoadingData.LoadingTipsList.des"},
    {"DescriptionData.clientDescriptionList.id",
     "LevelData.levelInfoList.des* EntranceUnlockData.EntranceUnlockList.prompt_des"},
    {allItems,
     "DropData.dropBoxlist.showList.showItem DropData.dropDatalist.mustgetdropitemList.mustgetitem "
     "MissionData.MissionList.rewardItem.showItem MissionData.GuideMissionTableList.showitem* "
     "ShopData.goodsList.materialid ShopData.commonShopItemList.moneyid* ShopData.shopList.showcurrency "
     "GachaData.GachaPoolManagerList.*costid StaminaData.StaminaBuyList.materialid .currency "
     "EquipData.equipLevelUpCostList.costid .sellid GodbeastData.GodbeastExpList.upMaterial_* "
     "HeroData.heroPiecelist.id LevelData.chapterList.drop*show MaterialData.materialBuyList.id "
     "BagExtendData.BagExtendList.cost_type"},
    {"HeroData.heroMainlist.id",
     "HeroData.heroCardlist.heroID HeroData.heroPropertylist.roleID MaterialData.materiallist.heroid "
     "LeaderMainData.LeaderMainList.id GodbeastData.godbeastList.id LevelData.levelBattleList.hero_* "
     "GachaData.GachaPoolManagerList.showHero"},
    {"HeroData.heroCardlist.id", "HeroData.heroPiecelist.heroCardID GachaData.GachaHeroPoolList.herocardid"},
    {"SkillData.skillCatalogList.id",
     "HeroData.heroMainlist.Skill_* SkillData.skillList.skillGroups LeaderMainData.LeaderMainList.defaultskillid*"},
    {"SkillData.skillList.id", "GodbeastCoreData.GodbeastCoreList.coreSkillID GodbeastData.godbeastList.showSkillID"},
    {"SkillData.skillList.id PassiveSkillData.skillList.id", "LeaderMainData.LeaderSkillUnlockList.skillid"},
    {"LeaderMainData.LeaderFabaoTalentList.id",
     "LeaderMainData.LeaderFabaoTalentList.link* LeaderMainData.LeaderSkillUnlockList.unlocktalentgroupid"},
    {"GodbeastData.godbeastList.id", "GodbeastData.GodbeastCardList.godbeastID"},
    {"GodbeastCoreData.GodbeastCoreList.id", "GodbeastData.godbeastList.godbeastCore"},
    {"GodbeastData.GodbeastEquipmentList.id",
     "GodbeastData.godbeastList.godbeastEquip GodbeastData.GodbeastExpList.equipID"},
    {"EquipData.equipMainList.id", "EquipData.equipCardList.equipmainid"},
    {"EquipData.equipSuitList.id", "EquipData.equipMainList.suitid"},
    {"DropData.dropBoxlist.id",
     "LevelData.levelInfoList.passbox .firsDrop .dropId LevelData.chapterStarList.rewardList "
     "MissionData.ActiveBoxList.dropbox MailData.mailList.dropboxid"},
    {"DropData.dropDatalist.id", "DropData.dropBoxlist.dropID"},
    {"MailData.mailList.id", "PVCClassData.PVCClassList.classreward RankListRewardData.RankListRewardList.rewardmail"},
    {"LevelData.levelInfoList.id",
     "LevelData.storyList.levelId LevelData.levelInfoList.Unlock .nextlevel "
     "EntranceUnlockData.EntranceUnlockList.unlocklevel"},
    {"LevelData.chapterList.id", "LevelData.storyList.chapterId"},
    {"LevelData.chapterList.id ChallengeInstanceData.ChallengeInstanceList.levelgroup "
     "ActivityInstanceData.ActivityInstanceList.levelgroup",
     "LevelData.levelInfoList.groupId"},
    {"LevelData.levelInfoList.id",
     "InfiniteTowerData.InfiniteTowerLevelList.battlegroup_* AnabasisInstanceData.AnabasisLevelList.levelid "
     "SearchGodsData.SearchGodsLevelList.levelid*"},
    {"DescriptionData.DescriptionList.id",
     "PlotData.PlotMainList.name PlotData.PlotPointDisplayList.name .des PlotData.PlotStoryInfoList.*des .endtitle "
     ".questiontext PlotData.PlotPointConectList.text* .conditiontext* PlotData.PlotAchivesList.name "
     "ActivityInstanceData.ActivityInstanceList.name .info .explain .comicunlock"},
    {"PlotData.PlotStoryInfoList.id",
     "PlotData.PlotPointDisplayList.startstoryid PlotData.PlotPointConectList.id .target*"},
    {"StoryData.storyList.dialogId", "PlotData.PlotStoryInfoList.storygroup"},
    {"LevelData.storyList.id", "LevelData.chapterList.unlockStory"},
    {"LevelData.levelBattleList.battleGroup", "LevelData.levelInfoList.battleGroup"},
    {"LevelData.enemyPropertyList.id", "LevelData.levelBattleList.property_*"},
    {"BackGroundData.backGroundData.backGroundID", "LevelData.levelInfoList.background"},
    {"LoadingData.LoadingPicList.group", "LevelData.levelInfoList.loadingpic"},
    {"LoadingData.LoadingTipsList.group", "LevelData.levelInfoList.loadingtips"},
    {"StoryData.storyCharList.id", "StoryData.storyList.character"},
    {"GachaData.GachaHeroPoolList.gachapoolid", "GachaData.GachaPoolManagerList.oncepool .Repeatedlypool"},
    {"GachaData.GachaMusicList.musicpool", "GachaData.GachaPoolManagerList.musicpoolid"},
    {"ShopData.shopList.id", "ShopData.commonShopItemList.shopid"},
    {"ShopData.goodsList.id", "ShopData.commonShopItemList.idgoods ShopData.randomShopItemList.item1"},
    {"DropData.dropBoxlist.id",
     "MonthCardData.MonthCardList.*dailyitemid ActivityData.ForeverTotalRechargeList.dropid"},
    {allItems, "GiftPackData.GiftPackList.itemid* .currencytype RechargeData.RechargeExchangeList.*currencytype"},
    {"DescriptionData.DescriptionList.id",
     "ShopData.shopList.shoptag GiftPackData.GiftPackList.content ActivityData.ForeverTotalRechargeList.title .des"},
};

/// For a list to which many subjects add: of two rows with one key the later counts, and the other is lost to its
/// owner.
void ExpectAKeyOfItsOwnForEach(const auto& rows) {
  for (const auto& row : rows) EXPECT_EQ(rows.Find(rows.KeyOf(row)), &row) << rows.KeyOf(row);
}

TEST_F(PracticeTables, LoadWithoutAComplaintAndNameOnlyRowsThatExist) {
  Load(LocationType::China_CN);
  for (const auto& [targets, columns] : references) {
    const auto known = CellsWithTheirPlace(targets), used = CellsWithTheirPlace(columns);
    EXPECT_THAT(used, testing::Not(IsEmpty())) << columns;
    for (const auto& [cell, place] : used) EXPECT_TRUE(known.contains(cell)) << place << " names " << cell;
  }
  for (const auto& [item, place] : CellsWithTheirPlace(allItems)) {
    if (item == "1001") continue;  // the first portrait goes by the id of its leader
    EXPECT_NE(ItemSetMsgCtrl::GetItemType(std::stoi(item)), 0) << place << " " << item;
  }
  ExpectAKeyOfItsOwnForEach(Table<DescriptionDataSet>().DescriptionList);
  ExpectAKeyOfItsOwnForEach(Table<DescriptionDataSet>().clientDescriptionList);
  ExpectAKeyOfItsOwnForEach(Table<HeroDataSet>().heroMainlist);
  EXPECT_THAT(log.complaints, IsEmpty());
}

// The practice world is partial, so the loader would pass over a file with a misspelt name.
TEST_F(PracticeTables, EveryFileIsASet) {
  Load(LocationType::China_CN);
  for (const auto& entry :
       std::filesystem::recursive_directory_iterator(practice::PracticeWorld::Folder() / "content/GameData")) {
    if (entry.path().extension() != ".json" || entry.path().stem() == "Edition") continue;
    EXPECT_TRUE(tables->GetData(entry.path().stem().string())) << entry.path();
  }
}

TEST_F(PracticeTables, EveryHeroCanReachEveryStarAndLevel) {
  Load(LocationType::China_CN);
  const auto& heroes = Table<HeroDataSet>();
  const std::vector<int> limits = ConstantDataTool::GetListInt("star_limit");
  ASSERT_EQ(limits.size(), ConstantDataTool::GetIntVal("hero_star_max"));
  ASSERT_FALSE(heroes.heroCardlist.empty());
  for (int star = 1; const int limit : limits) {
    EXPECT_EQ(ValueOf(heroes.GetHeroStarData(star), &HeroStarTableData::lvLimit), limit);
    for (int level = 1; level <= limit; ++level) {
      EXPECT_TRUE(heroes.GetHeroExpData(star, level));
      for (const auto& card : heroes.heroCardlist) EXPECT_TRUE(heroes.GetHeroPropertyData(card.heroID, star, level));
    }
    ++star;
  }
}

TEST_F(PracticeTables, TheKoreanEditionHasNoTextThatTheChineseLacks) {
  const auto textKeys = [] {
    return CellsWithTheirPlace(
        "DescriptionData.DescriptionList.id DescriptionData.clientDescriptionList.id "
        "ServerErrorData.ServerErrorList.id");
  };
  Load(LocationType::China_CN);
  const auto chinese = textKeys();
  Load(LocationType::Korea);
  EXPECT_THAT(textKeys(), testing::IsSubsetOf(chinese));
  EXPECT_EQ(Table<DescriptionDataSet>().GetClientDescription("ATTACK"), "공격");
  EXPECT_THAT(log.complaints, IsEmpty());
}

TEST_F(PracticeTables, RowsThatHoldTheirOwnTextsDifferInNothingElseBetweenTheEditions) {
  const auto rows = [this](LocationType edition) {
    Load(edition);
    std::vector<JsonValue> all;
    for (const char* asset : {"StoryData", "MissionData", "MailData"}) {
      for (const TableList& list : tables->GetData(asset)->Lists()) {
        for (size_t i = 0; i < list.Size(); ++i) {
          auto& row = all.emplace_back(ParseJson(list.RowJson(i)).value()).as_object();
          if (edition == LocationType::Korea) {
            EXPECT_FALSE(ChineseStringUtility::ContainsChinese(list.RowJson(i))) << list.RowJson(i);
          }
          for (const char* text : {"text", "name", "des", "guide_des", "guide_des2", "title", "content"})
            row.erase(text);
        }
      }
    }
    return all;
  };
  EXPECT_THAT(rows(LocationType::Korea), testing::IsSubsetOf(rows(LocationType::China_CN)));
}

}  // namespace
}  // namespace vextor
