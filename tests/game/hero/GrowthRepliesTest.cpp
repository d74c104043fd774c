// The requests and replies that make heroes, leaders, beasts and equipment grow. No window listens here.
#include "game/bag/ServerBagData.h"
#include "game/beast/BeastGrowth.h"
#include "game/beast/BeastMessages.h"
#include "game/beast/BeastNotices.h"
#include "game/beast/BeastRequests.h"
#include "game/beast/BeastTables.h"
#include "game/equipment/EquipmentEvents.h"
#include "game/equipment/EquipmentRequests.h"
#include "game/hero/HeroFashionTables.h"
#include "game/hero/HeroRequests.h"
#include "game/hero/HeroTables.h"
#include "game/hero/ServerHeroSkinData.h"
#include "game/leader/LeaderMessages.h"
#include "game/rewards/Gains.h"
#include "game/unit/ServerHeroData.h"
#include "tests/support/MirrorProbes.h"
#include "tests/support/MirrorTest.h"

namespace vextor {
namespace {

class GrowthReplies : public MirrorTest {
 protected:
  ServerHeroData& units = Mirror<ServerHeroData>();
  ServerBagData& bag = Mirror<ServerBagData>();
};

TEST_F(GrowthReplies, EatenHeroesLeaveAndTheirEquipmentGoesAsTheReplySays) {
  units.AddNormalHero({{.guid = 1, .level = 1}, {.guid = 2}, {.guid = 3}});
  units.RemoveNewHero(1);
  bag.UpdateEquipList({{.guid = 20, .equip_hero_guid = 2}, {.guid = 30, .equip_hero_guid = 3}});
  const HeardEvent grown(MessageDefine::Hero_LvUp);

  Receive(GameMessage_GCHeroLevelUpRet{.result = 9, .feedheroes = {{.guid = 2}}});
  EXPECT_TRUE(units.GetNormalHero(2));

  Receive(GameMessage_GCHeroLevelUpRet{.feedheroes = {{.guid = 2}},
                                       .opthero = HeroInfo{.guid = 1, .level = 3},
                                       .impactequip = {{.guid = 20}},
                                       .optequiptype = OET_EQUIP_UNEQUIP});
  Receive(GameMessage_GCHeroStarUpRet{
      .feedheroes = {{.guid = 3}}, .impactequip = {{.guid = 30}}, .optequiptype = OET_EQUIP_DESTORY});

  ASSERT_EQ(units.GetNormalHeroList().size(), 1u);
  EXPECT_EQ(units.GetNormalHero(1)->GetLevel(), 3);
  EXPECT_FALSE(units.HaveNewHero());
  EXPECT_EQ(bag.GetEquip(20)->equippedHero(), 0);
  EXPECT_FALSE(bag.GetEquip(30));
  EXPECT_EQ(grown.all.size(), 1u);
}

TEST_F(GrowthReplies, AnAwakenedHeroTakesItsNewRow) {
  const LoadedTable<HeroDataSet> heroes{R"({"heroMainlist": [{"id": 10}, {"id": 11, "beforechange": 10}]})"};
  units.UpdataNormalHero({.config_id = 10, .guid = 1});
  bag.SetItem({.id = 42, .nums = 9});
  Receive(GameMessage_GCHeroAwakeRET{.hero = HeroInfo{.config_id = 11, .guid = 1}, .items = {{.id = 42, .nums = 4}}});
  EXPECT_TRUE(units.GetNormalHero(1)->IsAwake());
  EXPECT_EQ(Sent<GameMessage_CGGetFashionList>().size(), 1u) << "its skin comes with it, whatever is on the screen";
  EXPECT_EQ(bag.GetItemCount(42), 4);
}

TEST_F(GrowthReplies, StrengtheningReportsAllThreeOutcomes) {
  bag.UpdateEquipList({{.guid = 1}, {.guid = 2}});
  const HeardEvent outcome(MessageDefine::OnLevelEquipRet);

  Receive(GameMessage_GCLevelUpEquipRET{.result = 9});
  EXPECT_TRUE(outcome.Last<EquipLevelupArgs>().error);
  Receive(GameMessage_GCLevelUpEquipRET{.impactequip = {{.guid = 2}}});
  EXPECT_FALSE(outcome.Last<EquipLevelupArgs>().error || outcome.Last<EquipLevelupArgs>().success);
  EXPECT_TRUE(bag.GetEquip(2));

  Receive(GameMessage_GCLevelUpEquipRET{.optequip = equipInfo{.guid = 1, .level = 1},
                                        .hero = HeroInfo{.guid = 7, .equip_armor = {1}},
                                        .impactequip = {{.guid = 2}}});
  EXPECT_EQ(outcome.Last<EquipLevelupArgs>().equipGuid, 1);
  EXPECT_FALSE(bag.GetEquip(2));
  EXPECT_EQ(units.GetNormalHero(7)->armorList.at(0)->level(), 1);
}

TEST_F(GrowthReplies, WhatAReplyLeavesOutStaysAsItWas) {
  const auto leader = std::make_shared<LeaderHero>(LeaderInfo{.config_id = 1001, .guid = 1, .level = 8});
  leader->changSkillList = {5};
  units.SetLeaderHero(leader);
  units.UpdateGodBeastInfo({.guid = 2, .level = 4});
  units.UpdateGodBeastInfo({.guid = 3, .level = 4});
  Me().gold = 100;

  Receive(GameMessage_GCLeaderResetPropertyRET{});
  Receive(GameMessage_GCLeaderPropertyAdjustRET{
      .leader = LeaderInfo{.config_id = 1001, .guid = 1, .level = 8, .attrivutes = 2}});
  Receive(GameMessage_GCGodBeastLevelUpRET{.godbeastguid = 3, .info = GodBeastInfo{.guid = 3, .level = 5}});

  ASSERT_EQ(units.GetLeaderHeroList().size(), 1u);
  EXPECT_EQ(units.GetLeaderHero(1)->info.attrivutes, 2);
  EXPECT_EQ(units.GetLeaderHero(1)->changSkillList.size(), 1u);
  EXPECT_EQ(units.GetGodBeast(2)->GetLevel(), 4);
  EXPECT_EQ(units.GetGodBeast(3)->GetLevel(), 5);
  EXPECT_EQ(Me().gold, 100);
}

TEST_F(GrowthReplies, ABeastOfTheHighestLevelThereCanBeCannotRise) {
  const GodbeastTableData& row = *Table<GodbeastDataSet>().godbeastList.begin();
  units.UpdateGodBeastInfo({.config_id = row.id, .guid = 1, .level = std::numeric_limits<int>::max()});
  EXPECT_FALSE(GodBeastEquipLevelUp(row.godbeastEquip.at(0), row.id));
}

TEST_F(GrowthReplies, SkinsAreKeptHoweverTheyComeAndWornByWhoAsked) {
  const LoadedTable<HeroFashionDataSet> rows{R"({"HeroFashionMainList": [
      {"id": 51, "herogroupid": 5}, {"id": 52, "herogroupid": 5}, {"id": 61, "herogroupid": 6}, {"id": 71, "herogroupid": 7}]})"};
  const ServerHeroSkinData& skins = Mirror<ServerHeroSkinData>();
  Receive(GameMessage_GCGetFashionListRET{.herofashion = {{.heroid = 5, .fashions = {{.id = 51}}}}});
  Mirror<ServerBagData>().AddItem({.id = 52});
  Mirror<ServerBagData>().AddItem({.id = 71, .existType = 1});
  UpdataItem({{.id = 61}});
  EXPECT_TRUE(skins.HaveFashion(51) && skins.HaveFashion(52) && skins.HaveFashion(61));
  EXPECT_FALSE(skins.HaveFashion(71));
  EXPECT_TRUE(Windows().IsEnforceWindowOpen(EnforceWindowPage::SkinGetWindow));

  units.AddNormalHero({{.guid = 1}, {.guid = 2}});
  server.Inject(GameMessage_CGEquipFashion::messageId, practice::Fault::Silence);
  SendEquipFashion(52, 2, HERO_TYPE_NORMAL);
  server.Push(GameMessage_GCEquipFashionRET{.fashion = itemInfo{.id = 52}});
  Advance(0.2);
  EXPECT_EQ(units.GetNormalHero(1)->GetFashionId(), 0);
  EXPECT_EQ(units.GetNormalHero(2)->GetFashionId(), 52);
}

TEST_F(GrowthReplies, ScriptsSendTheRequestsAndMayReplaceThem) {
  server.Inject(GameMessage_CGHeroLevelUp::messageId, practice::Fault::Silence);  // it knows no such player
  EXPECT_EQ(AskScript(R"(mirror:SendMsgHeroLvUp(1, {7, 8, 7, 9, 8}, 0)
      Override("ServerDataManager", "SendMsgSelectCore", function(self, index, guid) self:SendMsgSelectCore(index + 2, guid) end))"),
            "nil");
  SendMsgSelectCore(0, 5);
  EXPECT_THAT(Sent<GameMessage_CGHeroLevelUp>().at(0).feedheroes, testing::ElementsAre(7, 8, 9));
  EXPECT_EQ(Sent<GameMessage_CGSelectCore>().at(0).coreid, 3);
}

TEST_F(GrowthReplies, ScriptsAreUnderstoodWhereOneNameTakesOneRecordOrMany) {
  EXPECT_EQ(AskScript(R"(local units = mirror.heroData
      units:AddNormalHero({guid = 1, level = 4})
      units:AddNormalHero({{guid = 2}, {guid = 3}})
      mirror.teamData:UpdateTeam({{tag = 1}, {tag = 2, heroes = {9}}})
      return table.concat({#units.heroList, units:GetNormalHeroInfoByGuid(1).level, tostring(units:IsNewHero(1)),
        tostring(units:IsNewHero(2)), mirror.teamData:GetTeamInfoByTag(2).heroes[1],
        tostring(mirror.bagData:GetCurHeroBagCount() > 0), tostring(mirror.playerData.manual_overtime > 0)}, " "))"),
            "3 4 false true 9 true true");
}

}  // namespace
}  // namespace vextor
