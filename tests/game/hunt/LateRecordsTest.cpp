// Whole battles whose records are held up on the way and arrive together (docs/hunts.md).
#include "engine/Text.h"
#include "game/battle/BuffTables.h"
#include "tests/game/battle/mode/FightTest.h"
#include "tests/game/battle/mode/SeededBattle.h"
#include "tests/game/hunt/Dice.h"

namespace vextor {
namespace {

using testing::UnorderedElementsAreArray;

int Setting(const char* name, int otherwise) {
  const char* value = std::getenv(name);
  return ParseNumber<int>(value ? value : "").value_or(otherwise);
}

class LateRecords : public FightTest {
 protected:
  /// Between the library and the client. Where `blind` is set, nothing but the events tells what has befallen whom.
  LateRecords() {
    Lua(R"(
      local Room, Wire = require "BattleLib/Room", require "BattleLib/Wire"
      local send, deliver, held = Room.send, BattleLuaInterface.OnMsgBack, {}
      local truths = {GameBattle_RoundStart = "heroList", GameBattle_RoundLogic = "heroFinalHp", GameBattle_BattleEnd = "heros"}
      function Room:send(name, record)
        if name == "GameBattle_BattleEnd" then truth = Wire.encode(name, record) end
        if blind and truths[name] then record[truths[name]] = {} end
        send(self, name, record)
      end
      local begun  -- the room whose start record has been answered: a library that does not do so at once has failed
      function BattleLuaInterface.OnMsgBack(room, ...)
        if begun == room then return table.insert(held, {room, ...}) end
        begun = room
        deliver(room, ...)
      end
      function Release(most)
        for _ = 1, math.min(most, #held) do deliver(table.unpack(table.remove(held, 1))) end
      end)");
  }

  static void Release(int most) { Lua(Format("Release({0})", most)); }

  /// To the frame in which its end arrives.
  bool PlayLate(GameBattle_Init battle) {
    const int64_t before = BattleRoom::Find() ? Mod().roomGuid : 0;
    const auto hasEnded = [before] {
      const ModBattle* mod = BattleRoom::Find<ModBattle>();
      return mod && mod->roomGuid != before && mod->endMsg;
    };
    BattleManager::Instance().StartBattle(std::move(battle));
    double wait = 0;
    return PlayUntil(
        [&] {
          if (hasEnded()) return true;
          wait -= frame;
          if (wait > 0) return false;
          wait = dice.Percent(60) ? 0 : dice.OneOf(std::array{0.1, 0.3, 0.8, 2., 5.});
          Release(dice.Percent(50) ? 1 : 99);
          return false;
        },
        frame);
  }

  /// The library's own record against what is seen.
  void CompareFighters() const {
    const auto bytes = Scripts().state.Run("return truth").value();
    const auto truth = Decode<GameBattle_BattleEnd>(std::get<std::string>(bytes.Get())).value();
    for (const BattleHeroInfo& hero : truth.heros) {
      SCOPED_TRACE(Format("the fighter at {0}", *hero.pos));
      const Avatar* fighter = Mod().GetAvatarByPos(hero.pos);
      ASSERT_TRUE(fighter);
      EXPECT_EQ(*fighter->battleHeroInfo.id, hero.id);
      EXPECT_EQ(*fighter->battleHeroInfo.attr->hp, hero.attr->hp);
      EXPECT_THAT(BuffsOf(fighter->battleHeroInfo), UnorderedElementsAreArray(BuffsOf(hero)));
      if (hero.attr->hp > 0) {
        EXPECT_EQ(EffectsOn(*fighter), EffectsOf(hero));
      }
    }
  }

  static std::vector<std::array<int, 4>> BuffsOf(const BattleHeroInfo& hero) {
    std::vector<std::array<int, 4>> buffs;
    for (const HeroBuffInfo& buff : hero.buffList) buffs.push_back({buff.id, buff.buffGuid, buff.layer, buff.life});
    return buffs;
  }
  static std::set<std::string> EffectsOf(const BattleHeroInfo& hero) {
    std::set<std::string> effects;
    for (const HeroBuffInfo& buff : hero.buffList) {
      const BuffTableData* row = Table<BuffDataSet>().GetBuffData(buff.id);
      if (row && row->effectId > 0) effects.insert(std::to_string(row->effectId));
    }
    return effects;
  }
  static std::set<std::string> EffectsOn(const Avatar& fighter) {
    std::set<std::string> effects;
    for (const std::string& effect : fighter.avataEffectCtrl.Paths()) {
      if (ParseNumber<int>(effect)) effects.insert(effect);
    }
    return effects;
  }

  const int seed = Setting("HUNT_SEED", 1);
  Dice dice{static_cast<uint64_t>(seed)};
  double frame = 0;
};

TEST_F(LateRecords, LeaveEveryFighterAsTheLibraryHasIt) {
  const int battles = Setting("HUNT_BATTLES", 8);
  for (int battle = seed; battle < seed + battles; ++battle) {
    dice = Dice(battle);
    const bool blind = dice.Percent(50);
    SCOPED_TRACE(Format("HUNT_SEED={0}{1}", battle, blind ? ", told by events alone" : ""));
    frame = dice.OneOf(std::array{0.03, 0.1, 0.25});
    log.lines.clear();
    Lua(Format("BattleSeed, blind = {0}, {1}", battle, blind));
    ASSERT_TRUE(PlayLate(SeededBattle(battle)));
    CompareFighters();
    EXPECT_FALSE(HealthWasCorrected());
    EXPECT_THAT(log.lines, Not(testing::Contains(testing::HasSubstr("[Error]"))));
    if (HasFailure()) return;
    ASSERT_TRUE(PlayUntil(ShowsResult, frame));
  }
}

}  // namespace
}  // namespace vextor
