// From the servers' verdicts on a battle to the result popup.
#pragma once

#include "game/battle/BattleEndArgs.h"

namespace vextor {

constexpr int ResultCode(bool won) { return won ? BATTLE_SUCESS : BATTLE_FAIL; }

template <class Field>
std::optional<typename Field::Value> IfSent(const Field& field) {
  return field.Has() ? std::optional(*field) : std::nullopt;
}

/// From any record that has the verdict, the rewards and the heroes' new attributes.
BattleEndArg Earnings(const auto& record, BattleEndModType type) {
  return {.result = record.succeed,
          .rewards = IfSent(record.rewards),
          .heroAttrInfo = IfSent(record.heroattrinfo),
          .battleEndModType = type};
}

/// From a reply with a `scenerewardinfo`. One without has no verdict, and the battle's own end counts.
BattleEndArg SceneEarnings(const auto& reply, BattleEndModType type, bool wonOnTheField) {
  BattleEndArg outcome = Earnings(*reply.scenerewardinfo, type);
  if (!reply.scenerewardinfo.Has()) outcome.result = ResultCode(wonOnTheField);
  return outcome;
}

/// Puts the level's state, the rewards and the heroes into the mirror and opens the result popup. Outside a battle
/// mode it does nothing.
void OnBattleEndResult(BattleEndArg outcome);

}  // namespace vextor
