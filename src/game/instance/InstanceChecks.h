// Whether the player may enter an instance. True means yes.
#pragma once

#include "game/player/Unlocks.h"

namespace vextor {

struct InstanceUnlockTableData;
struct TeamIndexTableData;
struct TeamRoomTableData;

/// The player's level is high enough, and the level that the rule names is open.
bool CheckInstanceUnlock(const InstanceUnlockTableData& rule, LockWarning warning = LockWarning::Silent);

/// Its rule and the lock of its own kind. That of the secret area shows no warning.
bool CheckInstanceUnlock(const TeamRoomTableData& room, LockWarning warning = LockWarning::Silent);

/// As its first room; an instance without rooms is open.
bool CheckInstanceUnlock(const TeamIndexTableData& instance, LockWarning warning = LockWarning::Silent);

// For these two an instance without a rule is closed, in silence.

/// The level that its rule names is passed.
bool CheckInstanceFinish(const TeamIndexTableData& instance, LockWarning warning = LockWarning::Silent);

enum class DayWarning { Silent, Closed, NameTheDays };

/// Today is one of its odd or even days of the month.
bool CheckInstanceUnlockByOddeven(const TeamIndexTableData& instance, DayWarning warning = DayWarning::Silent);

}  // namespace vextor
