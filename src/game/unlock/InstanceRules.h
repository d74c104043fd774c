// What a row of the table InstanceUnlockData asks: the player's level, a battle level, days and hours.
#pragma once

#include "framework/time/TimeDataTool.h"
#include "game/common/Refusal.h"
#include "game/unlock/UnlockTables.h"

namespace vextor {

TimeDataTool::Opening CanOpenTarget(const InstanceUnlockTableData& rule);
bool CanUnLockByLy(const InstanceUnlockTableData& rule);
/// The level that the rule names is passed.
bool CanUnLockByLevel(const InstanceUnlockTableData& rule);
/// By the day of the month. Without such a rule it is open, and has no count-down.
TimeDataTool::Opening CanUnLockByOddeven(const InstanceUnlockTableData& rule);

/// By the player's level and that battle level, which need only be open.
Refusal WhyLocked(const InstanceUnlockTableData& rule);

/// Whether it is the player's level alone.
Refusal WhyTooLow(const InstanceUnlockTableData& rule);

/// Names the days on which it is open.
Refusal WhyNotToday(const InstanceUnlockTableData& rule);

}  // namespace vextor
