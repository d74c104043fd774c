// From the servers' verdicts on a battle to the result popup.
#pragma once

#include "game/battle/BattleEndArgs.h"

namespace vextor {

constexpr int ResultCode(bool won) { return won ? BATTLE_SUCESS : BATTLE_FAIL; }

template <class Field>
std::optional<typename Field::Value> IfSent(const Field& field) {
  return field.Has() ? std::optional(*field) : std::nullopt;
}

/// False outside battles.
bool WonOnTheField();

/// From any record that has the verdict, the rewards and perhaps the heroes' new attributes.
BattleEndArg Earnings(const auto& record, BattleEndModType type) {
  BattleEndArg outcome{.result = record.succeed, .rewards = IfSent(record.rewards), .battleEndModType = type};
  if constexpr (requires { record.heroattrinfo; }) outcome.heroAttrInfo = IfSent(record.heroattrinfo);
  return outcome;
}

/// From a reply with a `scenerewardinfo`, and perhaps the level's state. One without has no verdict, and the battle's
/// own end counts.
BattleEndArg SceneEarnings(const auto& reply, BattleEndModType type) {
  BattleEndArg outcome = Earnings(*reply.scenerewardinfo, type);
  if (!reply.scenerewardinfo.Has()) outcome.result = ResultCode(WonOnTheField());
  if constexpr (requires { reply.sceneinfo; }) {
    outcome.sceneInfo = IfSent(reply.sceneinfo);
    outcome.levelId = static_cast<int>(*reply.sceneinfo->config_id);
  }
  return outcome;
}

/// Puts the level's state, the rewards, and the units with their new levels into the mirror.
void TakeEarnings(const BattleEndArg& outcome);

/// The same, and opens the result popup; but none over another page, for a battle that has been left. A verdict that is
/// told twice counts once.
void OnBattleEndResult(BattleEndArg outcome);

/// The answer to a battle that has had to ask for its result. Without an outcome the battle ends with `error`, or with
/// a text that tells of none.
void OnResultAnswered(const std::optional<BattleEndArg>& outcome, int32_t error);

}  // namespace vextor
