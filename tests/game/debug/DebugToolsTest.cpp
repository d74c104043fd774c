#include "game/battle/BattleRoom.h"
#include "game/battle/BuffTables.h"
#include "game/debug/DebugMessages.h"
#include "game/debug/GMCommandUI.h"
#include "game/debug/TestInfoManager.h"
#include "game/hero/HeroTables.h"
#include "game/tutorial/TutorialMessages.h"
#include "game/tutorial/TutorialTables.h"
#include "tests/support/MirrorTest.h"

namespace vextor {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

class GameMaster : public GameTest {
 protected:
  GameMaster() { EnterCity(); }

  std::vector<std::string> SentFor(std::string_view line, bool accepted = true) {
    server.received.clear();
    EXPECT_EQ(GMCommandUI::Run(line).has_value(), accepted) << line;
    Advance(0.5);
    std::vector<std::string> texts;
    for (const auto& request : server.Received<GameMessage_CGgmCmd>()) texts.push_back(*request.cmd);
    return texts;
  }
};

TEST_F(GameMaster, ALineBecomesOneTextOrNone) {
  EXPECT_THAT(SentFor("Refresh"), ElementsAre("refresh"));
  EXPECT_THAT(SentFor(" myhero 3020  060 0 6 -1 -1 "), ElementsAre("myhero:3020:60:0:6:-1:-1"));
  EXPECT_THAT(SentFor("OptEquip 1 5000000000 7"), ElementsAre("optequip:1:5000000000:7"));
  for (const char* line : {"", "Conjure 1", "AddGold", "AddGold 1 2", "AddGold 1:2", "AddGold 5000000000"})
    EXPECT_THAT(SentFor(line, false), IsEmpty());
  for (const char* line : {"AddAtk 5", "End"}) EXPECT_THAT(SentFor(line), IsEmpty()) << "outside a battle";

  const auto toTheRoom = [this] {
    return std::ranges::count(server.received, GameMessageDefine{5027}, &ReceivedMessage::Id);
  };
  BattleRoom room(ModType::Battle_Test);
  room.libType = BattleLibType_Server;
  SentFor("AddAtk 5");
  EXPECT_EQ(toTheRoom(), 1);
}

TEST_F(GameMaster, MacrosSendTheirWholeSeriesInOrder) {
  const std::tuple<const char*, size_t, const char*, const char*> macros[] = {
      {"InitGod", 74, "superpasslevel:507:1", "myhero:3100:40:0:6:0:1"},
      {"GoSecrect", 98, "superpasslevel:404:1", "myhero:5010:15:1:3:1:1"},
      {"alljuexingItem", 18, "additem:42001001:9999", "additem:42006003:9999"},
      {"allXX01Equip", 361, "additem:52000002:50", "addequip:50660100:1"},
      {"allXX02Equip", 397, "additem:52000002:50", "addequip:50660240:1"},
      {"allNBEquip", 126, "addequip:50164019:1", "addequip:50664249:1"},
      {"allBigNBhero", 74, "myhero:3020:60:0:6:-1:-1", "myhero:6141:60:0:6:-1:-1"},
      {"allCBbigNBhero", 56, "myhero:3020:60:0:6:-1:-1", "myhero:6091:60:0:6:-1:-1"},
      {"HappyPlay", 69, "superallpasslevel:1", "passinfinitetower:2:79"},
      {"allmenpiao", 47, "additem:46001001:9999", "additem:30000014:100"},
      {"allchoukaquan", 6, "additem:20000001:600", "additem:13000000:1000"},
      {"SkipTheNoviceBattle", 3, "superpasslevel:104:1", "setcheckpoint:1190"},
      {"CL", 5, "superallpasslevel:1", "addexp:50000"}};
  for (const auto& [name, count, first, last] : macros) {
    const auto sent = SentFor(name);
    ASSERT_EQ(sent.size(), count) << name;
    EXPECT_EQ(sent.front(), first);
    EXPECT_EQ(sent.back(), last);
  }

  const LoadedTable<GuideDataSet> guides{R"({"guideList": [{"id": 7}, {"id": 0}, {"id": 3}]})"};
  SentFor("AllGuide");
  std::vector<int> reported;
  for (const auto& report : server.Received<GameMessage_CGNewbie>()) reported.push_back(report.id);
  EXPECT_THAT(reported, ElementsAre(7, 3));
}

class TestPanel : public EmptyStageTest {
 protected:
  TestPanel() { info.isUse = true; }

  TestInfoManager info;
};

TEST_F(TestPanel, ShowsTheChangeUnclampedAndOnlyTheLastFightersBuffs) {
  BattleHeroInfo fighter{.attrInit = HeroAttrInit{.MaxHp = AttrDetail{.baseVal = 80, .equipVal = 20}},
                         .attr = BattleHeroAttr{.hp = 130},
                         .timeline = 40};
  info.fighterOf = [](int guid) { return guid == 3 ? std::optional(20010) : std::nullopt; };
  info.SetTestInfo(1, fighter, fighter, {{.id = 2, .sourceGuid = 3}, {.id = 999}}, 15);
  EXPECT_EQ(info.columns->now.front(), 100);
  EXPECT_EQ(info.columns->change.front(), 30);
  EXPECT_EQ(info.columns->change.back(), 25);
  ASSERT_THAT(info.GetBuff(1), ElementsAre(Table<BuffDataSet>().GetBuffData(2)));
  EXPECT_EQ(info.buffSourceDic[2], TestInfoManager::GetDes(20010));
  EXPECT_NE(info.buffSourceDic[2], "20010");

  info.SetLastInfo(2, {.hp = 50});
  fighter.attr = BattleHeroAttr{.hp = -10};
  info.SetTestInfo(2, fighter, fighter, {}, -1);
  EXPECT_EQ(info.columns->now.front(), 0);
  EXPECT_EQ(info.columns->change.front(), -60);
  EXPECT_THAT(info.GetBuff(1), IsEmpty());
}

TEST_F(TestPanel, ItsLogHoldsTheWholeRunAndSurvivesAFolderInItsWay) {
  for (const int kind : {0, 1, 0}) info.CreatFightKindLog(kind);
  info.log.ClearAll();
  info.toId = 7;
  info.CreatHpLog("-30", {.hp = 0});
  const std::string text = info.log.Reader();
  EXPECT_THAT(text, HasSubstr("`群殴 2 次`"));
  EXPECT_THAT(text, testing::EndsWith("】7(7)的生命值：( -30 )0<已死亡>\n"));
  EXPECT_EQ(std::ranges::count(text, '\n'), 3);

  ASSERT_TRUE(WriteFile(Files::Persistent() / "DebugLog/Test", "no folder"));
  info.test.SetInfo("lost");
  EXPECT_THAT(log.complaints, testing::Contains(HasSubstr("DebugLog/Test")));
}

TEST_F(TestPanel, ItsLogNamesWhomItKnowsAndTellsAStateOnce) {
  info.SetHeroMainTable(20010, *Table<HeroDataSet>().GetHeroData(20010));
  const std::string hero = TestInfoManager::GetDes(20010);
  const BuffTableData& buff = *Table<BuffDataSet>().GetBuffData(2);
  for (const auto state : {TestHeroType::Hit, TestHeroType::Hit, TestHeroType{12}}) info.SetState(state);
  info.SetId(0, 7, 0, 0);
  info.CreatAttackLog(20010);
  info.CreatPartition(20010, -5);
  info.CreatBuffLog(7, buff, BuffChange::Removed);
  info.isUse = false;
  info.CreatAttackLog(7);

  const std::string text = info.log.Reader();
  EXPECT_THAT(Split(Trim(text), '\n'),
              ElementsAre(HasSubstr("****Hit状态"), HasSubstr("****12状态"), HasSubstr(hero + "(20010)发起攻击"),
                          HasSubstr("=" + hero + "回合="), HasSubstr(hero + "(20010) 使用技能-5 攻击 7(7)"),
                          HasSubstr("移除buff"), HasSubstr("\t名字：" + TestInfoManager::GetDes(buff.buffName))));
}

TEST(TestBattlePage, StaysWithoutItsBattle) {
  const ScratchFolder folder;
  const Path content = folder / "content";
  for (const auto& entry : std::filesystem::directory_iterator(practice::PracticeWorld::Folder() / "content")) {
    create_directories(content);
    if (entry.path().filename() != "Test") create_symlink(entry.path(), content / entry.path().filename());
  }
  const LogCapture log;
  practice::PracticeWorld world({.content = content});
  world.client.Mode(ModType::ResourceUpdate, Make<IMod>);
  world.StartClient().value();
  GameEngine::Instance().InitOther();

  const PageWindow* page = Windows().GoToPage(WindowPage::BattleStartWindow);
  for (const char* button : {"BattleStartButton", "n12"}) {
    page->ui[button].Fire();
    EXPECT_TRUE(page->IsShowing()) << button;
  }
  EXPECT_THAT(log.complaints, testing::Contains(HasSubstr("testBattle.json is missing")));
}

}  // namespace
}  // namespace vextor
