// The rules of forming a team. The windows are walked through in practice/plays/team.
#include "engine/ui/Stage.h"
#include "game/biography/PlotTables.h"
#include "game/biography/ServerBiographyList.h"
#include "game/expedition/ui/ExpeditionHeads.h"
#include "game/hero/HeroMessages.h"
#include "game/hero/HeroTables.h"
#include "game/leader/LeaderTables.h"
#include "game/player/UserClientData.h"
#include "game/story/LevelTables.h"
#include "game/team/StartingTeam.h"
#include "game/team/TeamDraft.h"
#include "game/team/TeamEditorArgs.h"
#include "game/team/TeamRules.h"
#include "game/team/TeamSetup.h"
#include "game/team/ui/TeamLists.h"
#include "game/team/ui/TeamSelection.h"
#include "tests/support/RulesTest.h"

namespace vextor {
namespace {

using testing::ElementsAre;

class TeamDraftTest : public RulesTest {
 protected:
  TeamDraftTest() {
    const HeroAttr attr{.MaxHp = IntAbilityScore{1000, 200}};
    Mirror<ServerHeroData>().InitDataFromServer(
        {.heroes = {{.config_id = 20010, .guid = 11, .attr = attr}, {.config_id = 20020, .guid = 12, .attr = attr}},
         .godbeasts = {{.config_id = 3001, .guid = 2}},
         .leaders = {{.config_id = 1001, .guid = 1}}});
    Mirror<ServerTeamData>().InitDataFromServer(
        {.mainteamtag = 1, .team_info_list = {{.tag = 1, .name = "one", .heroes = {1, 0, 11, 0, 0, 0}}}});
  }
};

TEST_F(TeamDraftTest, AHeroThatTheStoryCoversMovesOutFromUnderIt) {
  TeamDraft team = StoredTeam(TEAM_TAG_ONE);
  team.story = {.pos = 2};
  team.own = {0, 4};
  EXPECT_FALSE(team.Fights(11));
  EXPECT_EQ(team.PutonHero(11), "");
  EXPECT_THAT(team.heroes, ElementsAre(1, 0, 0, 11, 0, 0));
  EXPECT_EQ(team.PutonHero(12), "HERO_TEAM_MAX") << "the other slots are the story's and a teammate's";
}

TEST_F(TeamDraftTest, AHeroThatIsGoneLeavesTheSlotFree) {
  TeamDraft team{.tag = TEAM_TAG_ONE, .heroes = {1, 2, 11, 99, 12, 98}};
  EXPECT_EQ(team.At(3), Occupant::Nobody);
  EXPECT_THAT(team.ToStore().heroes, ElementsAre(1, 2, 11, 0, 12, 0));
  EXPECT_EQ(team.FreeSlot(), 3);
}

TEST_F(TeamDraftTest, PlayersShareARoomsSlots) {
  const struct {
    int players, place;
    SlotRange own;
  } cases[] = {{1, 0, {0, 6}}, {2, 0, {0, 4}}, {2, 1, {4, 6}}, {3, 0, {0, 3}}, {3, 2, {4, 5}}, {4, 3, {5, 6}}};
  for (const auto& [players, place, own] : cases)
    EXPECT_EQ(SlotRange::InRoom(players, place, place == 0), own) << place << " of " << players;
}

TEST_F(TeamDraftTest, ASavedTeamIsReadAgainstWhatThePlayerOwns) {
  Mirror<UserClientData>().UpdateLocalTeam("7", {0, 0, 12, 99, 12, 11});
  EXPECT_THAT(LocalDefaultTeam(TEAM_TAG_TWO, 7).heroes, ElementsAre(1, 2, 12, 0, 0, 11));

  Mirror<UserClientData>().UpdateLocalTeam("7", {0, 0, 99});
  EXPECT_THAT(LocalDefaultTeam(TEAM_TAG_ONE, 7).heroes, ElementsAre(1, 2, 11, 0, 0, 0));
  EXPECT_EQ(StoredTeam(TEAM_TAG_ONE).GuidAt(godBeastSlot), 0) << "what is filled in stays out of the mirror";
}

TEST_F(TeamDraftTest, ARemovedHeroStaysOutOfTheSavedTeamAndARoomSavesOnlyThePlayersSlots) {
  UpDataLocalTeam(7, {.heroes = {1, 2, 11, 0, 12, 0}});
  UpDataLocalTeam(7, {.heroes = {1, 2, 0, 0, 12, 0}});
  EXPECT_THAT(GetLocalTeam("7"), ElementsAre(1, 2, 0, 0, 12, 0));
  UpDataLocalTeam(7, {.heroes = {0, 0, 0, 0, 0, 11}, .own = {4, 6}});
  EXPECT_THAT(GetLocalTeam("7"), ElementsAre(1, 2, 0, 0, 0, 11));
}

TEST_F(TeamDraftTest, NamesAreShortAndPlain) {
  for (const char* name : {"夜行", "Ab3", "가나다라마바", "一2三4五6"}) EXPECT_TRUE(IsTeamName(name)) << name;
  for (const char* name : {"1号", "a b", "a_b", "一二三四五六七", "[u]", "😀", "\xFF"})
    EXPECT_FALSE(IsTeamName(name)) << name;
}

TEST_F(TeamDraftTest, ABiographyWantsItsHeroAndShowsTheLastWaveWeakestFirst) {
  const LoadedTable<PlotDataSet> plots(R"({"PlotMainList": [{"id": 5, "heroid": 2002}]})");
  const LoadedTable<LevelDataSet> levels(R"({"levelInfoList": [{"id": 9, "battleGroup": 9, "physical": 6}],
      "levelBattleList": [{"id": 1, "battleGroup": 9, "hero_1": 4001, "property_1": 1},
        {"id": 2, "battleGroup": 9, "hero_1": 4004, "property_1": 2, "hero_3": 4002, "property_3": 1,
         "hero_4": 4001, "property_4": 1}],
      "enemyPropertyList": [{"id": 1}, {"id": 2, "enemyType": 2}]})");
  Mirror<ServerBiographyList>().Load({{.plotid = 5}});
  Mirror<ServerBiographyList>().SetCur(5);

  TeamSetup setup = TeamSetup::ForPage({.sceneId = 9, .sceneType = SCENE_TYPE_PLOT});
  std::vector<int> enemies;
  for (const Foe& foe : setup.enemies) enemies.push_back(foe.row->id);
  EXPECT_THAT(enemies, ElementsAre(4002, 4001, 4004));

  EXPECT_TRUE(setup.whyNotStart(setup.team));
  setup.team.PutonHero(12);
  EXPECT_FALSE(setup.whyNotStart(setup.team));
}

TEST_F(TeamDraftTest, AHeadShowsTheHealthThatItIsToldTo) {
  const HeroPtr hero = Mirror<ServerHeroData>().GetNormalHero(11);
  hero->SetAnabasisInstanceHeroBlood(-1);
  hero->SetSecretAreaHeroBlood(300);
  auto& head = Widget::Create<HeroHead_Expedition>();
  head.Init(hero, HealthIn::Expedition);
  EXPECT_TRUE(head.HeroIsDead());
  head.Init(hero, HealthIn::SecretArea);
  EXPECT_EQ(head.ui.PageName("state"), "live");
  EXPECT_EQ(head.ui["hpProgress"].Value(), 300);
  EXPECT_EQ(head.ui["hpProgress"].Max(), 1200);
  head.ui.Dispose();
}

TEST_F(TeamDraftTest, TheEditorChoosesAnOwnedLeaderAndExplainsALockedOne) {
  const LoadedTable<LeaderMainDataSet> leaders(R"({"LeaderMainList": [{"id": 1001, "whetherOpen": 1}, {"id": 7},
      {"id": 8, "whetherOpen": 1, "unlocklevel": 20, "unlockprompt": "LEVEL_LIMIT"}]})");
  Mirror<ServerHeroData>().SetLeaderHero(std::make_shared<LeaderHero>(LeaderInfo{.config_id = 1001, .guid = 3}));
  std::vector<int64_t> reported;
  const auto hearing = RegisterEvent(
      MessageDefine::OnChangeEditorTeamHero,
      [&](const TeamEditorChangeHeroArgs& change) { reported.push_back(change.teamInfo.heroes[leaderSlot]); });
  const TeamToEditorMsgArgs args{.openType = OpenType::Leader};
  const Node ui = Windows().OpenEnforceWindow(EnforceWindowPage::TeamEditWindow, args)->ui;
  const Node list = ui["leaderSelection/selectionList"];

  ui["leaderHeadTouch"].Press();
  ASSERT_EQ(list.Count(), 3);
  list[2].Press();
  EXPECT_EQ(Toast(), Says("LEVEL_LIMIT", 20));
  list[1].Press();
  Frame();
  EXPECT_THAT(reported, ElementsAre(3));
  EXPECT_FALSE(list.OnScreen());
}

TEST_F(TeamDraftTest, ALeaderWhoHasFallenCannotBeChosen) {
  const HeroAttr fallen{.MaxHp = IntAbilityScore{500}, .InitHp = -1};
  Mirror<ServerHeroData>().SetLeaderHero(
      std::make_shared<LeaderHero>(LeaderInfo{.config_id = 1002, .guid = 3, .attr = fallen}));
  std::vector<int64_t> chosen;
  const Node list = Stage::Root().Put(Node::Create());
  FillLeaderChoice(list, {.health = HealthIn::Expedition, .choose = [&](int64_t guid) { chosen.push_back(guid); }});

  ASSERT_EQ(list.Count(), 2) << "those still locked are not listed";
  list[1].Press();
  EXPECT_EQ(Toast(), Says("ANABASIS_HERODIE"));
  list[0].Press();
  EXPECT_THAT(chosen, ElementsAre(1));
  list.Dispose();
}

TEST_F(TeamDraftTest, OnlyBlessedFramesShowABlessing) {
  const Node ui = Stage::Root().Put(Node::Create());
  const TeamStage stage(ui);
  stage.ShowBlessings({1001101, 1001101, 1001101, 1001101});
  stage.ShowBlessings({0, 1001201});
  for (int number = 1; const Node& mark : ui.Family("cmptBless{0}", heroFrames)) EXPECT_EQ(mark.Shown(), number++ == 2);
  EXPECT_NE(ui["cmptBless2/textBless"].Text(), ui["cmptBless1/textBless"].Text());
  ui.Dispose();
}

TEST_F(TeamDraftTest, AModeBringsItsOwnRulesToThePopup) {
  struct Room : TeamAddOn {
    Refusal WhyNotChange() override { return ready ? "PREPARED_NOT_CHANGE_HERO" : ""; }
    void OnSlotChanged(int pos) override { changed.push_back(pos); }
    bool ready = false;
    std::vector<int> changed;
  };
  const auto room = std::make_shared<Room>();
  std::vector<int64_t> entered;
  TeamSetup setup{.team = {.heroes = {0, 0, 0, 0, 11, 12}, .own = SlotRange::InRoom(2, 1, false)},
                  .physical = 999,
                  .testsStamina = false,
                  .enter = [&](const TeamDraft& team, StaminaCost) { entered = team.heroes; },
                  .addOn = [&](TeamSelection&) { return room; }};
  setup.team.teammates = Lineup::Of({.heroes = {{.config_id = 20030, .guid = 50}}});
  const Node ui = Windows().OpenEnforceWindow(EnforceWindowPage::TeamSelectionWindow, setup)->ui;
  EXPECT_EQ(ui["heroHead1"].PageName("heroType"), "team");

  ui["heroHead1"].Press();
  ui["heroHead3"].Press();
  room->ready = true;
  ui["heroHead4"].Press();
  ui["startbutton"].Press();
  EXPECT_THAT(room->changed, ElementsAre(4));
  EXPECT_THAT(entered, ElementsAre(0, 0, 0, 0, 0, 12));
  Windows().ClearAllUI();
}

}  // namespace
}  // namespace vextor
