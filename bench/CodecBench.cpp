// The codec against libprotobuf's generated classes, on the same content. Both sides do what the client does: decode
// into a new record, encode into a new string.
#include <benchmark/benchmark.h>

#include "framework/protocol/Codec.h"
#include "game/battle/BattleMessages.h"
#include "game/hero/HeroRecords.h"
#include "game/player/PlayerRecords.h"
#include "peer.pb.h"

namespace vextor {
namespace {

// As varints these are long values: the first is 2^48 + 44 and takes 7 bytes, the second needs 31
// bits and takes 5.
constexpr int64_t someGuid = 281'474'976'710'700, someTime = 1'700'000'000;

summonerInfo Player() {
  // Designated initialisers must keep the order in which the record declares its fields, so a
  // further one goes in at its declared place, not at the end.
  summonerInfo player{.guid = someGuid,
                      .portrait = 64'000'012,
                      .portraitframe = 65'000'003,
                      .level = 47,
                      .charname = "Wanderer",
                      .currency_1 = 1280,
                      .currency_2 = 300,
                      .gold = 2'450'000,
                      .stamina = 96,
                      .staminauplimit = 154,
                      .exp = 18'300,
                      .lastlogintime = someTime,
                      .laststaminarecover = someTime,
                      .timestamp = someTime,
                      .guildunlock = 1,
                      .reviewswitch = 0,
                      .guildid = someGuid,
                      .currency_exchange = {1, 2, 3},
                      .createtime = someTime,
                      .token_1 = 540,
                      .herobag_extendtimes = 3,
                      .token_2 = 75,
                      .equipbag_extendtimes = 2,
                      .assist_hero = someGuid,
                      .forbid_apply = false,
                      .token_3 = 60,
                      .token_4 = 1200,
                      .token_5 = 330,
                      .checkpoint = 1050,
                      .gachatimes = 214,
                      .token_6 = 90,
                      .token_7 = 12,
                      .secretareatimes = 2,
                      .token_8 = 0,
                      .token_9 = 410,
                      .token_10 = 0,
                      .buytimeslist = BuyTimeInfoList{{{1, 2}, {2, 1}, {3, 0}}},
                      .payment = 98,
                      .pyramid_stall = 2,
                      .pyramid_num = 14,
                      .pyramid_trigger = 0,
                      .getpayback = true,
                      .sendfrienddaily = 8,
                      .receivefrienddaily = 5};
  for (int step = 1; step <= 20; ++step) player.newbiecomplete.push_back(step);
  return player;
}

/// Awakened, in a full set of equipment.
HeroInfo Hero() {
  // This pair fills four nested records and the rate below fills four more, so a change to either
  // alters four scores at once.
  const IntAbilityScore whole{1250, 430};
  const FloatAbilityScore rate{15.f, 32.5f};
  HeroInfo hero{.playerguid = someGuid,
                .config_id = 1021,
                .guid = someGuid + 1,
                .attr = HeroAttr{whole, whole, whole, whole, rate, rate, rate, rate},
                .level = 40,
                .exp = 5200,
                .star_level = 5,
                .skill_levels = {3, 2, 5, 1},
                .faction = 2,
                .suit_info = {{12, 2, 1, 15, 0, 4, 1}},
                .awakeList = {{3, 2, 10}},
                .awakeTimes = 1,
                .islock = 1};
  const equipAttr bonus{301, 2, 1, 14};
  // A piece has the same guid in both lists: part 0 is someGuid + 10 with id 50'000'100, part 5 is
  // someGuid + 15 with id 50'000'105. The hero itself is someGuid + 1, so no piece shares its
  // guid.
  for (int part = 0; part < 6; ++part) {
    const int64_t guid = someGuid + 10 + part;
    hero.equip_armor.push_back(guid);
    hero.equipList.push_back({50'000'100 + part, guid, bonus, bonus, {bonus, bonus, bonus}, hero.guid, 5, 12, 4, 900});
  }
  return hero;
}

/// The state of ten fighters, as each round begins with it.
GameBattle_RoundStart RoundStart() {
  GameBattle_RoundStart round{.roomGuid = someGuid,
                              .curRound = 7,
                              .teamSp = {4, 3},
                              .teamSpMax = {8, 8},
                              .beastEnergy = {40, 25},
                              .beastEnergyMax = {100, 100},
                              .weatherInfo = WeatherInfo{2, 1},
                              .countDown = 30,
                              .curStage = 2,
                              .maxStage = 3,
                              .queTime = 0.4f,
                              .timeScale = 1.5f};
  // Positions count from 1, so the ids run from 1021 to 1030 and the last value in the queue from
  // 100 to 1000.
  for (int pos = 1; pos <= 10; ++pos) {
    round.heroList.push_back({.id = 1020 + pos,
                              .pos = pos,
                              .aiType = 1,
                              .heroGuid = pos,
                              .owner = someGuid,
                              .faction = 2,
                              .level = 40,
                              .star = 5,
                              .attr = BattleHeroAttr{1680, 540, 12'400, 118, 47.5f, 182.f, 10.f, 24.f, 9150, 12'400},
                              .skills = {102'101, 102'203, 102'305},
                              .buffList = {{2001, 1, 2, 77, 3}, {2040, 3, 1, 78, 5}},
                              .coolDownList = {{102'305, 2}},
                              .timeline = 640});
    round.heroque.push_back({pos, pos, 100 * pos});
  }
  // Index 3 is the fighter at position 4. It is a copy, so it has to be taken after the loop has
  // filled the list, and its whole content is encoded a second time.
  round.hero = round.heroList[3];
  return round;
}

/// A skill that hits five fighters, and a counter.
GameBattle_RoundLogic RoundLogic() {
  // An event is stored as its message number and its own encoded bytes. The bytes are a snapshot:
  // changing an event after it was wrapped does not change what the round holds.
  const auto wrap = [](const auto& event) { return SkillEvent{static_cast<int32_t>(event.messageId), *Encode(event)}; };
  GameBattle_RoundLogic round{.roomGuid = someGuid,
                              .curRound = 7,
                              .sourcePos = 4,
                              .skillId = 102'305,
                              .teamSp = {1, 3},
                              .mainTargets = {13},
                              .curStage = 2,
                              .OnSkillStart = SkillPeriod{{wrap(SkillEvent_AddSP{4, 0, -3, 1})}},
                              .OnRoundEnd = SkillPeriod{{wrap(SkillEvent_UpdateBuff{4, 2001, 1, 1, 77}),
                                                         wrap(SkillEvent_AddEnergy{4, 0, 5, 45})}},
                              .timeScale = 1.5f};
  SkillEvent_Act act{.sourcePos = 4, .skill = 102'305, .isAtk = true};
  for (int pos = 13; pos <= 17; ++pos) {
    act.hitList.push_back({4, pos, false, SkillPeriod{{wrap(SkillEvent_Damage{4, pos, 2300, 6850})}}});
    round.heroFinalHp.push_back({pos, 6850});
    // Each hit adds two entries: position 13 gives 13 with 6850 and 3 with 9150, and so on up to
    // 17 and 7, which makes ten.
    round.heroFinalHp.push_back({pos - 10, 9150});
  }
  // The act is wrapped only now, after the loop, since its bytes must contain all five hits.
  round.OnSkill = SkillPeriod{{wrap(act), wrap(SkillEvent_AddBuff{4, 13, 2040, 1, 0, 2, 79})}};
  // Cuts the same act down to the hit on position 13 for the extra attack below. The five hits in
  // OnSkill stay, because they are already encoded.
  act.hitList.resize(1);
  round.OnExtraAttack.push_back({102'101, {4}, 13, SkillPeriod{{wrap(act)}}});
  return round;
}

// Peer is named by the caller and Ours is deduced from the function that makes the record. Each
// call registers four benchmarks: encoding and decoding, on either side.
template <class Peer, class Ours>
bool Compare(const std::string& name, Ours (*make)()) {
  // Registering does not run anything yet, so the inner lambda holds `make` and `work` by value:
  // it is called after Compare has returned.
  const auto add = [&](const std::string& side, auto work) {
    benchmark::RegisterBenchmark(("Codec/" + name + side).c_str(), [make, work](benchmark::State& state) {
      // Record, bytes and peer are prepared before the loop and so are not timed.
      const Ours ours = make();
      const std::string bytes = Encode(ours).value();
      Peer peer;
      // The peer must read our bytes and write exactly the same ones. Otherwise the benchmark ends
      // with an error before its loop, so no time is reported for two sides that disagree.
      if (!peer.ParseFromString(bytes) || peer.SerializeAsString() != bytes) return state.SkipWithError("bytes differ");
      for (auto _ : state) work(ours, peer, bytes);
      state.counters["bytes"] = bytes.size();
    });
  };
  // DoNotOptimize keeps the compiler from dropping an encoding whose result nobody reads. The
  // three work lambdas after this one rely on it too.
  add("/encode", [](const Ours& ours, auto&, auto&) { benchmark::DoNotOptimize(Encode(ours)); });
  add("/encode/libprotobuf",
      [](auto&, const Peer& peer, auto&) { benchmark::DoNotOptimize(peer.SerializeAsString()); });
  add("/decode", [](auto&, auto&, const std::string& bytes) { benchmark::DoNotOptimize(Decode<Ours>(bytes)); });
  // A new Peer is made and destroyed in each pass, so its allocations are timed, as those of the
  // new record are in our decoding.
  add("/decode/libprotobuf",
      [](auto&, auto&, const std::string& bytes) { benchmark::DoNotOptimize(Peer().ParseFromString(bytes)); });
  // True lets the calls be chained with && in one initialiser; a false would leave out the records
  // after it.
  return true;
}

// Initialising this constant is what registers the benchmarks, sixteen for the four records,
// before main looks for benchmarks to run.
const bool registered = Compare<peer::summonerInfo>("Player", Player) && Compare<peer::HeroInfo>("Hero", Hero) &&
                        Compare<peer::GameBattle_RoundStart>("RoundStart", RoundStart) &&
                        Compare<peer::GameBattle_RoundLogic>("RoundLogic", RoundLogic);

}  // namespace
}  // namespace vextor
