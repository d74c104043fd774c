#include "game/unlock/InstanceRules.h"

#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "game/story/ServerSceneData.h"

namespace vextor {
namespace {

enum OddEvenOpen { oddDays = 1, evenDays = 2 };

}  // namespace

TimeDataTool::Opening CanOpenTarget(const InstanceUnlockTableData& rule) {
  return TimeDataTool::CanOpenTarget({rule.weekopen, rule.starttime, rule.endtime, rule.showduration});
}

bool CanUnLockByLy(const InstanceUnlockTableData& rule) { return Mirror<ServerPlayerData>().level() >= rule.unlocklv; }

bool CanUnLockByLevel(const InstanceUnlockTableData& rule) {
  return rule.unlocklevel < 1 ||
         Mirror<ServerSceneData>().LevelChallengeIsLock(rule.unlocklevel) == ChallengeState::Passed;
}

TimeDataTool::Opening CanUnLockByOddeven(const InstanceUnlockTableData& rule) {
  using namespace std::chrono;
  if (rule.oddevenopen < oddDays) return {.open = true};
  const auto opensOn = [&](local_days day) {
    return rule.oddevenopen == (static_cast<unsigned>(year_month_day(day).day()) % 2 == 1 ? oddDays : evenDays);
  };
  const local_days today = floor<days>(TimeDataTool::GetCurrentTime());
  if (!opensOn(today)) return {};
  return {true, TimeDataTool::GetRestBackTimeShow(days(opensOn(today + days(1)) ? 2 : 1))};
}

Refusal WhyLocked(const InstanceUnlockTableData& rule) {
  if (CanUnLockByLy(rule) && Mirror<ServerSceneData>().LevelIsLock(rule.unlocklevel) == LevelLock::Open) return {};
  return Refusal::Because(rule.lockprompt);
}

Refusal WhyTooLow(const InstanceUnlockTableData& rule) {
  if (CanUnLockByLy(rule)) return {};
  return {"LEVEL_LOCK_WARNING2", rule.unlocklv, Mirror<ServerPlayerData>().level()};
}

Refusal WhyNotToday(const InstanceUnlockTableData& rule) {
  if (CanUnLockByOddeven(rule).open) return {};
  switch (rule.oddevenopen) {
    case oddDays: return "CHALLENGE_ODD_OPEN";
    case evenDays: return "CHALLENGE_EVEN_OPEN";
    default: return "CHALLENGE_CLOSE";
  }
}

}  // namespace vextor
