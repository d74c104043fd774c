#include "game/battle/PositionCheck.h"

#include "game/battle/BattleMessages.h"
#include "game/battle/BattlePos.h"

namespace vextor {
namespace {

std::vector<int> PositionsIn(const EventArgs& record) {
  std::vector<int> named;
  const auto fighters = [&](const auto& list) {
    for (const auto& fighter : list) named.push_back(fighter.pos);
  };
  const auto attack = [&](const auto& logic) {
    if (logic.sourcePos != 0) named.push_back(logic.sourcePos);
    named.insert(named.end(), logic.mainTargets.begin(), logic.mainTargets.end());
  };

  if (const auto* init = record.As<GameBattle_Init>()) fighters(init->heros);
  if (const auto* start = record.As<GameBattle_BattleStart>()) fighters(start->heros);
  if (const auto* stage = record.As<GameBattle_StageStart>()) fighters(stage->heros);
  if (const auto* end = record.As<GameBattle_BattleEnd>()) fighters(end->heros);
  if (const auto* round = record.As<GameBattle_RoundStart>()) {
    fighters(round->heroList);
    if (round->hero.Has()) named.push_back(round->hero->pos);
  }
  if (const auto* logic = record.As<GameBattle_RoundLogic>()) {
    attack(*logic);
    std::ranges::for_each(logic->OnExtraAttack, attack);
    fighters(logic->heroFinalHp);
  }
  return named;
}

}  // namespace

Result<> CheckPositions(const EventArgs& record) {
  for (const int pos : PositionsIn(record)) {
    if (!BattlePos(pos).Exists()) return Fail("there is no position {0}", pos);
  }
  return {};
}

}  // namespace vextor
