#include "game/bag/ServerBagData.h"
#include "game/hero/HeroMessages.h"
#include "game/leader/LeaderMessages.h"
#include "game/leader/LeaderQueries.h"
#include "game/player/PlayerMessages.h"
#include "game/secretarea/SecretRoomMessages.h"
#include "game/team/ServerTeamData.h"
#include "game/unit/UnitUpdates.h"
#include "tests/support/MirrorTest.h"

namespace vextor {
namespace {

using testing::ElementsAre;

constexpr int leader = 1001, hero = 20010, beast = 3001, herb = 42'000'001;

class UnitUpdates : public MirrorTest {
 protected:
  static itemInfo Armour(int64_t guid) { return {.type = 50, .equip = equipInfo{.id = 50'000'101, .guid = guid}}; }

  ServerHeroData& units = Mirror<ServerHeroData>();
};

TEST_F(UnitUpdates, TheWholeStateReplacesWhatWasHeldAndTellsTheWindowsOnce) {
  units.AddNormalHero({{.config_id = hero, .guid = 9}});
  UpdataGodBeast({.config_id = beast, .guid = 8});
  Mirror<ServerBagData>().SetItem({.id = herb, .nums = 3});
  int told = 0;
  const Subscription listening =
      EventSystem::Instance().RegisterEvent(MessageDefine::Synchronization_UI, [&](const EventArgs&) { ++told; });

  const GameMessage_GCPlayerInfoRET state{.summonerinfo = summonerInfo{.guid = 1, .gold = 70},
                                          .heroes = {{.config_id = hero, .guid = 2, .equip_armor = {51}}},
                                          .leaders = {{.config_id = leader, .guid = 3}},
                                          .itemList = {Armour(51)}};
  Receive(state);
  Receive(state);

  EXPECT_EQ(told, 2);
  EXPECT_EQ(Me().gold, 70);
  EXPECT_EQ(units.GetAllHeroBase().size(), 2u);
  EXPECT_FALSE(units.HaveNewHero() || units.HaveNewGodBeast());
  EXPECT_FALSE(Mirror<ServerBagData>().HasItem(herb));
  EXPECT_THAT(units.GetNormalHero(2)->armorList, ElementsAre(Mirror<ServerBagData>().GetEquip(51)));
}

TEST_F(UnitUpdates, TheWholeStateNeitherErasesThePlayerNorUndoesALaterPush) {
  Receive(GameMessage_GCPlayerInfoRET{});
  EXPECT_EQ(Me().guid, 1);

  SendRoomLocal(GameMessage_GCPlayerInfoRET{.summonerinfo = summonerInfo{.guid = 1, .gold = 70}});
  Receive(GameMessage_GCAttrRefresh{.attr = attrRefresh{.gold = 20}});
  EXPECT_EQ(Me().gold, 20);
}

TEST_F(UnitUpdates, AnUnlockedLeaderJoinsAndItsSkinsAreAskedForOnce) {
  Receive(GameMessage_GCUnlockLeaderRET{.leaders = {{.config_id = leader, .guid = 3}}});
  EXPECT_EQ(GetMainLeaderHero(), nullptr);
  Receive(GameMessage_GCUnlockLeaderRET{.leaders = {{.config_id = leader, .guid = 3, .ismain = 1}}});

  EXPECT_THAT(units.GetLeaderHeroList(), ElementsAre(GetMainLeaderHero()));
  const auto sent = Sent<GameMessage_CGGetFashionList>();
  ASSERT_EQ(sent.size(), 1u);
  EXPECT_EQ(sent[0].heroid, leader);
  EXPECT_EQ(sent[0].herotype, HERO_TYPE_LEADER);
}

TEST_F(UnitUpdates, ALeaderNotesEachSkillGainedOnceAndKeepsTheNote) {
  for (const std::vector<int>& learnt : {std::vector{101, 102}, {101, 103}, {101, 103, 205, 101, 205}}) {
    UpdataLeaderHeroList({.config_id = leader, .guid = 3, .skilllist = learnt});
  }
  UpdataAllLeaderHeroList({{.config_id = leader, .guid = 3}});
  EXPECT_THAT(units.GetLeaderHero(3)->changSkillList, ElementsAre(205));
}

TEST_F(UnitUpdates, ANewHeroIsDressedFromTheBagAndAHeldOneKeepsItsEquipment) {
  Mirror<ServerBagData>().InitDataFromServer({Armour(51)});
  UpdataNormalHeroList({.config_id = hero, .guid = 2, .level = 4, .star_level = 1, .equip_armor = {51}});
  const HeroPtr held = units.GetNormalHero(2);
  const int attack = held->GetBaseAttr(2);
  UpdataNormalHeroList({.config_id = hero, .guid = 2, .level = 5, .star_level = 1});
  EXPECT_EQ(held->GetLevel(), 5);
  EXPECT_EQ(held->armorList.size(), 1u);

  const int risen = held->GetBaseAttr(2);
  EXPECT_GT(risen, attack) << "its table row follows its level";
  held->SetExpAndLv(6, 0);
  EXPECT_GT(held->GetBaseAttr(2), risen) << "also when only that has changed";
}

TEST_F(UnitUpdates, ATeamKeepsThePlacesOfRecordsThatAreNoHeroes) {
  UpdataTeamDetailInfo({.tag = 2,
                        .leader = LeaderInfo{.config_id = leader, .guid = 3},
                        .godbeast = GodBeastInfo{.config_id = beast, .guid = 4},
                        .heroes = {{.guid = 6}, {.config_id = hero, .guid = 5, .attr = HeroAttr{}}}});
  EXPECT_THAT(Mirror<ServerTeamData>().GetTeamInfoByTag(2)->heroes, ElementsAre(3, 4, 6, 5));
  EXPECT_EQ(units.GetNormalHero(6), nullptr);

  UpdataHeroSecretBlood(
      {{.playerguid = 1, .heroguid = 5, .initHp = 40}, {.playerguid = 2, .heroguid = 5, .initHp = -1}});
  EXPECT_EQ(units.GetNormalHero(5)->info.attr->InitHp_SecretArea, 40);
}

}  // namespace
}  // namespace vextor
