// What the arena's events carry.
#pragma once

namespace vextor {

enum class PVCType { Train, PVCClass, ArenaMain };

/// Of OnPVCGetTrainInfo_Refresh.
struct PVCTypeArgs {
  PVCType type = PVCType::Train;
};

}  // namespace vextor
