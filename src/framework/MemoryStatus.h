// Watches how much memory the device has left, when a developer or a script asks for that.
#pragma once

#include "engine/Single.h"
#include "engine/time/Lifetime.h"

namespace vextor {

/// All figures are MB of a million bytes.
class MemoryStatus : public Single<MemoryStatus> {
 public:
  MemoryStatus() = default;

  /// Takes the figures below, all but the low mark.
  void TakeFigures();

  /// The same, and sets the low mark from what is free now.
  void InitMemoryStatus();

  /// Below the low mark, everything unused is unloaded and the polling begins anew.
  void GetMemoryStatus();

  /// Polls after eight seconds and then every three.
  void StarUpdataMemoryStatus();
  void StopUpdataMemoryStatus() { polling_.End(); }

  float TotalReservedMemory = 0;
  float TotalAllocatedMemory = 0;
  float TotalUnusedReservedMemory = 0;
  float HeapSize = 0;  ///< of the scripts
  float HeapUsedSize = 0;
  float TotalNonHeapAllocatedMemory = 0;
  float memoryLine = 0;  ///< the low mark

 private:
  Routine Poll();

  Lifetime polling_;
};

}  // namespace vextor
