#include "engine/Random.h"
#include "framework/event/EventSystem.h"
#include "game/battle/BattleEvents.h"
#include "game/battle/BuffTables.h"
#include "tests/game/battle/field/FieldTest.h"

namespace vextor {
namespace {

using testing::ElementsAre;

class AvatarTest : public FieldTest {
 protected:
  static constexpr int burn = 1, guard = 2, stun = 4, steam = 5;

  Node Bar() const { return avatar.avatarBarContr()->avatarUI; }

  Avatar& avatar = Enter(crane, 3);
};

TEST_F(AvatarTest, HealthStaysWithinItsBoundsAndWhoLivesShowsSome) {
  avatar.OnDamage({.damage = 99});
  Advance(0.6);
  EXPECT_EQ(Bar()["HpBar"].Value(), 3);
  avatar.OnHeal({.heal = INT32_MAX});
  EXPECT_EQ(avatar.battleHeroInfo.attr->hp, 100);
  avatar.FixHp(40);
  Advance(0.6);
  EXPECT_EQ(Bar()["HpBar"].Value(), 40);
  avatar.OnDamage({.damage = INT32_MAX});
  EXPECT_EQ(avatar.battleHeroInfo.attr->hp, 0);
  EXPECT_FALSE(Bar()["HpBar"].Shown());
  EXPECT_TRUE(Bar()["HpDeductionBar"].Shown()) << "what it has lost for good stays";
}

TEST_F(AvatarTest, TheGlowOfAChargingFighterIsHiddenAndShownWithIt) {
  Avatar& avatar = Enter(crane, 3);
  avatar.ChangeAvatarState(StateType::Accumulat_Force);
  ASSERT_EQ(avatar.State(), StateType::Accumulat_Force);
  SceneObject& glow = avatar.skillObj.AddChild("glow");
  avatar.SetVisible(false);
  EXPECT_FALSE(glow.ActiveInScene());
  avatar.ShowAvater();
  EXPECT_TRUE(glow.ActiveInScene());

  avatar.SetVisible(false);
  avatar.ChangeAvatarState(StateType::Accumulat_Force);  // its timeline begins again
  glow.active = true;
  EXPECT_FALSE(glow.ActiveInScene());
}

TEST_F(AvatarTest, TheRevivedAreSeenAndKeepWhatTheyAreGivenAtOnce) {
  avatar.AddBuffEffect(burn);
  avatar.OnDamage({.damage = 100});
  avatar.CheckDead();
  avatar.PlayDeadAndHide();
  Advance(0.2);
  ASSERT_EQ(avatar.State(), StateType::Dead);
  ASSERT_FALSE(avatar.body.active);

  avatar.OnRelive({.hp = 50});
  avatar.OnAddBuff({.buffId = guard, .buffGuid = 1});
  Advance(1);
  EXPECT_TRUE(avatar.body.active && avatar.shadow.active);
  EXPECT_EQ(avatar.State(), StateType::Stand);
  EXPECT_THAT(avatar.avataEffectCtrl.Paths(), ElementsAre("2"));
}

TEST_F(AvatarTest, EffectsFollowEveryRecordAndComeBackWithTheRevived) {
  const auto take = [this](std::vector<int> buffs, int hp) {
    BattleHeroInfo record = avatar.battleHeroInfo;
    record.attr.Edit().hp = hp;
    record.buffList.clear();
    for (const int id : buffs) record.buffList.push_back({.id = id, .layer = 1, .life = 1, .buffGuid = id});
    avatar.SetBattleHeroInfo(record);
    return avatar.avataEffectCtrl.Paths();
  };
  avatar.AddBuffEffect("bufffuse");
  for (int round = 0; round < 3; ++round) take({}, 100);
  EXPECT_THAT(take({burn, guard}, 100), ElementsAre("1", "2", "bufffuse"));
  EXPECT_THAT(take({guard}, 100), ElementsAre("2", "bufffuse"));
  avatar.CheckDead();

  take({guard}, 0);
  avatar.CheckDead();
  Advance(1);
  EXPECT_THAT(take({guard}, 0), ElementsAre());
  avatar.OnRelive({.hp = 50});
  EXPECT_THAT(avatar.avataEffectCtrl.Paths(), ElementsAre("2"));
}

TEST_F(AvatarTest, APoseLastsUntilTheLastBuffThatImposesItIsGone) {
  for (const int guid : {1, 1, 2}) avatar.OnAddBuff({.buffId = stun, .buffGuid = guid});
  EXPECT_EQ(Bar()["buffList/buffList"].Count(), 2);
  avatar.Attacked({.AtkedAction = "floated"}, {}, Strike::Real);
  EXPECT_EQ(avatar.State(), StateType::FallEnd);
  Advance(1);
  EXPECT_EQ(avatar.State(), StateType::Swim);

  avatar.OnRemoveBuff({.buffId = stun, .buffGuid = 1});
  EXPECT_EQ(avatar.State(), StateType::Swim);
  EXPECT_THAT(avatar.avataEffectCtrl.Paths(), ElementsAre("4"));
  avatar.OnRemoveBuff({.buffId = stun, .buffGuid = 2});
  EXPECT_EQ(avatar.State(), StateType::Stand);
  EXPECT_THAT(avatar.avataEffectCtrl.Paths(), ElementsAre());
}

TEST_F(AvatarTest, ABuffIsStoredEvenWhenThereIsNothingToShow) {
  avatar.OnShowDescription(Table<BuffDataSet>().GetBuffData(steam)->addPop, TipKind::BuffDown);
  avatar.OnAddBuff({.buffId = steam, .fuseId = 1, .buffGuid = 1});
  avatar.OnAddBuff({.buffId = 999, .buffGuid = 2});
  avatar.UpdateBuff({.buffId = 999, .buffNum = 3, .buffGuid = 2});
  ASSERT_EQ(avatar.battleHeroInfo.buffList.size(), 2u);
  EXPECT_EQ(avatar.battleHeroInfo.buffList[1].layer, 3);
  avatar.OnRemoveBuff({.buffId = 999, .buffGuid = 2});
  EXPECT_EQ(avatar.battleHeroInfo.buffList.size(), 1u);
}

TEST_F(AvatarTest, EffectsFaceTheSideOnWhichTheirFighterIsDrawn) {
  // Where they are drawn differs from who they are only in a duel.
  const struct {
    int pos, slot;
    float facing;
  } cases[] = {{3, 3, 1}, {7, 7, 1}, {11, 11, -1}, {17, 17, -1}, {13, 3, 1}, {3, 13, -1}};
  for (const auto& [pos, slot, facing] : cases) {
    Avatar& fighter = Enter(crane, pos);
    fighter.place.slot = slot;
    fighter.AddBuffEffect("1", {.fixToward = true});
    EXPECT_EQ(fighter.effectObj.Children().back()->scale.x, facing) << pos << " drawn at " << slot;
  }
}

TEST_F(AvatarTest, NumbersStackUpwardsGoByThemselvesAndLeaveTheGamesDiceAlone) {
  Random::Seed(5);
  const int next = Random::Range(0, 1'000'000);
  const size_t parts = Bar().Children().size();
  Random::Seed(5);
  for (int i = 0; i < 3; ++i) avatar.OnDamage({.damage = 1});
  EXPECT_EQ(Random::Range(0, 1'000'000), next);

  const std::vector<Node> all = Bar().Children();
  ASSERT_EQ(all.size(), parts + 3);
  EXPECT_EQ(all[parts].Position().y - all[parts + 2].Position().y, 80);
  Advance(2);
  EXPECT_EQ(Bar().Children().size(), parts);
}

TEST_F(AvatarTest, ATapChoosesAMarkedTargetOrTogglesTheFocusOfAutomaticPlay) {
  std::vector<int> chosen;
  const Subscription listening = RegisterEvent(
      MessageDefine::SelectAvatar, [&](const SelectAvatarArg& tapped) { chosen.push_back(tapped.selectAvatarPos); });
  Enter(mistImp, 13).SetTargetAvatarMark(true);
  Enter(mistImp, 14);
  Enter(mistImp, 15);
  const auto tap = [&](std::initializer_list<int> positions) {
    for (const int pos : positions) battle.GetAvatarByPos(pos)->avatarBarContr()->avatarUI["Body"].Fire();
    Frame();
  };
  tap({13, 14});
  battle.isAuto = true;
  tap({3, 14, 15, 15, 14});
  Enter(mistImp, 14);
  tap({14});
  EXPECT_THAT(chosen, ElementsAre(13));
  EXPECT_THAT(battle.focused, ElementsAre(14, 15, 0, 14, 14));
}

TEST_F(AvatarTest, AFighterWithoutAnyAssetStillGetsThroughItsTurn) {
  Avatar& bare = Avatar::Spawn("Avatar_Nobody_0", 1);
  bare.InitAvatar(crane, 0);
  bare.ResetAvatar();
  bare.ChangeAvatarState(StateType::Born);
  EXPECT_EQ(bare.State(), StateType::Stand);
  bare.ChangeAvatarState(StateType::Skill, 12345);
  Frame();
  EXPECT_TRUE(bare.IsSkillTimelinePlayEnd());
  bare.Destroy();
}

}  // namespace
}  // namespace vextor
