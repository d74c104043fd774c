// Which team rooms the player may enter, and which of the instances that have them.
#pragma once

#include <functional>
#include <map>

#include "game/common/Refusal.h"

namespace vextor {

struct TeamIndexTableData;
struct TeamRoomTableData;

/// Subjects with rooms of their own lock them by their own rules, which their doors hand over.
struct RoomLocks {
  std::map<int, std::function<Refusal(const TeamRoomTableData&)>> byType;  ///< a room's `preroomtype`
};

/// By its unlock rule, and the lock of its own kind.
Refusal WhyLocked(const TeamRoomTableData& room);

/// As its first room; an instance without rooms is open.
Refusal WhyLocked(const TeamIndexTableData& instance);

// For these two an instance without a rule is closed, in silence.

/// The level that its rule names has yet to be passed.
Refusal WhyUnfinished(const TeamIndexTableData& instance);

enum class ClosedText { Plain, NamesTheDays };

/// It opens on odd or on even days of the month.
Refusal WhyNotToday(const TeamIndexTableData& instance, ClosedText text = ClosedText::NamesTheDays);

/// All three.
Refusal WhyNotEnter(const TeamIndexTableData& instance);

}  // namespace vextor
