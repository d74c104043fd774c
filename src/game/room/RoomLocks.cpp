#include "game/room/RoomLocks.h"

#include "framework/Client.h"
#include "game/player/ServerDataManager.h"
#include "game/room/RoomEnums.h"
#include "game/room/RoomTables.h"
#include "game/story/ServerSceneData.h"
#include "game/unlock/InstanceRules.h"

namespace vextor {
namespace {

const InstanceUnlockTableData* RuleOf(int limitId) {
  return Table<InstanceUnlockDataSet>().GetInstanceUnlockData(limitId);
}

}  // namespace

Refusal WhyLocked(const TeamRoomTableData& room) {
  if (const auto* rule = RuleOf(room.limitid)) {
    if (Refusal refusal = WhyLocked(*rule)) return refusal;
  }
  const auto& locks = Client::Instance().Recipes<RoomLocks>().byType;
  if (const auto lock = locks.find(room.preroomtype); lock != locks.end()) return lock->second(room);
  const bool locked = room.preroomtype == PreRoom_Type_MultiChallenge &&
                      Mirror<ServerSceneData>().LevelChallengeIsLock(room.levelid) == ChallengeState::Locked;
  return locked ? Refusal::Because(room.lockprompt) : Refusal();
}

Refusal WhyLocked(const TeamIndexTableData& instance) {
  const auto rooms = Table<TeamDataSet>().GetTeamRoomList(instance.id);
  return rooms.empty() ? Refusal() : WhyLocked(*rooms.front());
}

Refusal WhyUnfinished(const TeamIndexTableData& instance) {
  const auto* rule = RuleOf(instance.limitid);
  if (!rule) return Refusal::Silently();
  return CanUnLockByLevel(*rule) ? Refusal() : Refusal::Because(rule->lockprompt);
}

Refusal WhyNotToday(const TeamIndexTableData& instance, ClosedText text) {
  const auto* rule = RuleOf(instance.limitid);
  if (!rule) return Refusal::Silently();
  Refusal refusal = WhyNotToday(*rule);
  return refusal && text == ClosedText::Plain ? "CHALLENGE_CLOSE" : refusal;
}

Refusal WhyNotEnter(const TeamIndexTableData& instance) {
  if (Refusal refusal = WhyLocked(instance)) return refusal;
  if (Refusal refusal = WhyUnfinished(instance)) return refusal;
  return WhyNotToday(instance);
}

}  // namespace vextor
