// Start records for tests that play whole battles.
#pragma once

#include <random>

#include "game/battle/TestBattle.h"

namespace vextor {

/// Four of the heroes, of a strength that wins some battles and loses others, against a level or another such team.
inline GameBattle_Init SeededBattle(int seed) {
  constexpr int levels[] = {10101, 10102, 10113, 10114, 10115, 10199, 0};
  std::mt19937 dice(seed);
  TestBattle battle{.LevelDataId = levels[seed % std::size(levels)], .TeamAI = std::array{0, 3}};
  for (const int side : {0, 10}) {
    std::vector<int> team = {1001, 3001, 20010, 20020, 20030, 20040, 20050, 20060};
    std::shuffle(team.begin() + 2, team.end(), dice);
    for (int pos = 1; pos <= 6; ++pos) {
      const auto roll = [&](int least, int most) { return static_cast<float>(least + dice() % (most - least)); };
      battle.Hero[Format("M{0}", side + pos)] = {.heroid = team[pos - 1],
                                                 .MaxHp = roll(150, 700),
                                                 .Attack = roll(200, 600),
                                                 .Defence = roll(20, 60),
                                                 .CriRate = roll(0, 40),
                                                 .CriDamage = 150,
                                                 .Speed = roll(80, 125)};
    }
  }
  GameBattle_Init record = battle.StartRecord().value();
  if (record.configId == 0) record.configId = levels[0];  // for its background
  return record;
}

}  // namespace vextor
