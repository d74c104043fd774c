// Battles on a room server that sends their records at random: about anybody, in any order, at any moment
// (docs/hunts.md).
#include "engine/device/Input.h"
#include "framework/tables/Table.h"
#include "game/battle/BattleMessages.h"
#include "game/battle/BuffTables.h"
#include "game/battle/ControlMessages.h"
#include "game/battle/SkillTables.h"
#include "game/battle/field/BattleHost.h"
#include "game/hero/HeroTables.h"
#include "game/room/RoomEnums.h"
#include "game/sdk/SDKUtil.h"
#include "tests/game/hunt/HuntTest.h"

namespace vextor {
namespace {

class RandomRounds : public HuntTest {
 protected:
  static constexpr int computer = 999;

  int UpTo(int most) { return dice.Below(most + 1); }
  float Seconds() { return dice.OneOf(std::array{0.f, 0.3f, 1.f, 2.5f}); }

  /// Mostly one that a field has.
  int Position() {
    if (dice.Percent(2)) return dice.OneOf(std::array{-1, 0, 8, 20, INT32_MAX});
    return dice.OneOf(std::array{1, 2, 3, 4, 5, 6, 7, 11, 12, 13, 14, 15, 16, 17, 101, 102, 103});
  }

  /// Mostly one that the table has.
  int IdOf(const auto& rows) {
    std::vector<int> ids{0};
    for (const auto& row : rows) ids.push_back(row.id);
    return dice.Percent(3) ? 0 : dice.OneOf(ids);
  }
  int Skill() { return IdOf(Table<SkillDataSet>().skillList); }
  int Passive() { return IdOf(Table<PassiveSkillDataSet>().skillList); }
  int Buff() { return IdOf(Table<BuffDataSet>().buffList); }

  BattleHeroInfo Fighter() {
    const int hp = UpTo(1000);
    BattleHeroInfo fighter{.id = IdOf(Table<HeroDataSet>().heroMainlist),
                           .pos = Position(),
                           .aiType = UpTo(1),
                           .heroGuid = 100 + UpTo(30),
                           .owner = dice.Percent(50) ? GetSelfGuid() : computer,
                           .attr = BattleHeroAttr{.MaxHp = 1000, .hp = hp, .originMaxHp = 1000},
                           .skills = {Skill(), Skill(), 0, Skill()},
                           .passiveSkills = {0, 0, Passive(), 0},
                           .coolDownList = {{.skillId = Skill(), .cooldown = UpTo(3)}},
                           .timeline = UpTo(2000),
                           .isBoss = dice.Percent(10),
                           .heroState = {UpTo(12)}};
    if (dice.Percent(40)) fighter.buffList = {{.id = Buff(), .layer = UpTo(4), .life = UpTo(4), .buffGuid = UpTo(9)}};
    return fighter;
  }
  std::vector<BattleHeroInfo> Fighters() {
    std::vector<BattleHeroInfo> fighters(1 + UpTo(9));
    for (BattleHeroInfo& fighter : fighters) fighter = Fighter();
    return fighters;
  }

  template <Message M>
  static SkillEvent Pack(const M& event) {
    return {.msgType = static_cast<int>(M::messageId), .eventMsg = Encode(event).value()};
  }

  SkillEvent Act(int depth) {
    SkillEvent_Act act{.sourcePos = Position(), .isAtk = dice.Percent(70)};
    for (int hits = UpTo(3); hits > 0; --hits)
      act.hitList.push_back({.sourcePos = act.sourcePos, .targetPos = Position(), .hitPeriod = Period(depth + 1)});
    return Pack(act);
  }

  SkillEvent Event(int depth) {
    constexpr int deepest = 3;
    if (depth < deepest && dice.Percent(25)) return Act(depth);
    const int source = Position(), target = Position(), buff = Buff(), layers = UpTo(4), life = UpTo(4), guid = UpTo(9);
    switch (dice.Below(15)) {
      case 0: return Pack(SkillEvent_Heal{.targetPos = target, .heal = UpTo(900)});
      case 1:
        return Pack(SkillEvent_AddBuff{
            .targetPos = target, .buffId = buff, .buffNum = layers, .fuseId = UpTo(1), .life = life, .buffGuid = guid});
      case 2: return Pack(SkillEvent_RemoveBuff{.targetPos = target, .buffId = buff, .buffGuid = guid});
      case 3:
        return Pack(SkillEvent_BuffLayerChange{
            .ownerPos = target, .buffId = buff, .buffNum = layers, .life = life, .bLayerUp = true, .buffGuid = guid});
      case 4:
        return Pack(SkillEvent_UpdateBuff{
            .ownerPos = target, .buffId = buff, .buffNum = layers, .life = life, .buffGuid = guid});
      case 5: return Pack(SkillEvent_Relive{.targetPos = target, .hp = UpTo(900)});
      case 6: return Pack(SkillEvent_SpecialMark{.targetPos = target, .markList = {88000014, 3002}});
      case 7: return Pack(SkillEvent_AddSP{.teamId = UpTo(3), .cur = UpTo(9)});
      case 8: return Pack(SkillEvent_SummonerHero{.sourcePos = source, .summonedHero = Fighter()});
      case 9: return Pack(SkillEvent_TransformHero{.sourcePos = source, .transformHero = Fighter()});
      case 10: return Pack(SkillEvent_TriggerPassiveSkill{.sourcePos = source, .skillId = Passive()});
      case 11: return Pack(SkillEvent_UpdateQueue{.heroque = {{.heroPos = source, .timeline = UpTo(2000)}}});
      case 12: return Pack(SkillEvent_AddProgress{.sourcePos = source, .curProgress = UpTo(9)});
      case 13: return Pack(SkillEvent_ChangeCD{.sourcePos = source, .skillId = Skill(), .curCD = UpTo(3)});
      default:
        return Pack(SkillEvent_Damage{.sourcePos = source,
                                      .targetPos = target,
                                      .damage = UpTo(900),
                                      .isCri = dice.Percent(30),
                                      .shareDamagePos = dice.Percent(20) ? Position() : 0,
                                      .shareDamageRate = 90 + UpTo(20),
                                      .buffId = dice.Percent(30) ? buff : 0});
    }
  }
  SkillPeriod Period(int depth = 0) {
    SkillPeriod period;
    for (int events = UpTo(4); events > 0; --events) period.events.push_back(Event(depth));
    return period;
  }

  void Open() {
    const RoomType types[] = {ROOMTYPE_PVETOWER, ROOMTYPE_PVP, ROOMTYPE_INSTANCE, ROOMTYPE_ANABASIS, ROOMTYPE_PVCCLASS};
    server.Push(GameBattle_Init{
        .guid = ++room, .heros = Fighters(), .libType = 2, .battleType = dice.OneOf(types), .configId = 10113});
    Rest(4);
    server.Push(GameBattle_BattleStart{
        .heros = Fighters(), .maxTimeline = 1000, .OnBattleStart = Period(), .passiveSkillTime = Seconds()});
  }

  void SendTurn() {
    const std::vector<BattleHeroInfo> fighters = Fighters();
    server.Push(GameBattle_RoundStart{.curRound = ++round,
                                      .heroList = fighters,
                                      .hero = dice.OneOf(fighters),
                                      .heroque = {{.heroPos = Position(), .timeline = UpTo(2000)}},
                                      .teamSp = {UpTo(8), UpTo(8)},
                                      .teamSpMax = {8, 8},
                                      .gainSp = UpTo(2),
                                      .beastEnergy = {UpTo(100), UpTo(100)},
                                      .beastEnergyMax = {100, 100},
                                      .weatherInfo = WeatherInfo{.weatherId = UpTo(2), .weatherLevel = UpTo(3)},
                                      .countDown = UpTo(5),
                                      .OnRoundStart = Period(),
                                      .curStage = UpTo(3),
                                      .maxStage = UpTo(3),
                                      .queTime = Seconds(),
                                      .focusPos = dice.Percent(20) ? Position() : 0,
                                      .passiveSkillTime = Seconds(),
                                      .nextSpRecover = {2, 2}});
  }

  void SendOutcome() {
    GameBattle_RoundLogic logic{.curRound = round,
                                .sourcePos = Position(),
                                .skillId = Skill(),
                                .teamSp = {UpTo(8), UpTo(8)},
                                .mainTargets = {Position(), Position()},
                                .boomId = UpTo(1),
                                .skillGainSp = UpTo(1),
                                .OnSkillStart = Period(),
                                .OnSkill = Period(),
                                .OnRoundEnd = Period(),
                                .heroFinalHp = {{.pos = Position(), .hp = UpTo(900)}},
                                .jumpAllMovie = dice.Percent(20)};
    for (int attacks = UpTo(2); attacks > 0; --attacks) {
      logic.OnExtraAttack.push_back(
          {.skillId = Skill(), .mainTargets = {Position()}, .sourcePos = Position(), .extraPeriod = Period()});
    }
    server.Push(logic);
  }

  void SendAny() {
    if (!practice::ClientHasTables()) return;  // a tap has led to a restart
    const int kind = dice.Below(20);
    if (kind < 8) return SendTurn();
    if (kind < 16) return SendOutcome();
    if (kind == 16) return server.Push(GameBattle_NextStage{.curStage = UpTo(3), .OnStageEnd = Period()});
    if (kind == 17) return server.Push(GameBattle_StageStart{.heros = Fighters(), .curStage = UpTo(3)});
    if (kind == 18) return server.Push(GameBattle_BattleStart{.heros = Fighters(), .OnBattleStart = Period()});
    server.Push(GameBattle_GodBeastSkillRet{.heroPos = Position(), .skillId = Skill(), .beastEnergy = {UpTo(100)}});
  }

  static void Rest(double seconds) {
    constexpr double frame = 0.1;
    for (; seconds > 0; seconds -= frame) Pass(frame);
  }

  int64_t room = 777000;
  int round = 0;
};

TEST_F(RandomRounds, NeverKeepThePlayerFromTheCity) {
  constexpr int records = 60;
  const int battles = Setting("HUNT_BATTLES", 4);
  SignIn(Means::Everything);
  for (int battle = 0; battle < battles; ++battle) {
    Doing(Format("battle {0}: its start", battle));
    Open();
    for (int record = 0; record < records; ++record) {
      Doing(Format("battle {0}: record {1}", battle, record));
      SendAny();
      Rest(dice.OneOf(std::array{0.1, 0.1, 0.5, 1., 3.}));
      if (dice.Percent(40)) Input::Instance().Tap(Somewhere());
    }
    Doing(Format("battle {0}: its end", battle));
    if (dice.Percent(50)) server.Push(GameBattle_BattleEnd{.heros = Fighters(), .winTeam = 1 + UpTo(1)});
    Rest(1);
    GoHome();
  }
  EXPECT_EQ(restarts, 0) << "only a restart has led out of a battle";
}

}  // namespace
}  // namespace vextor
