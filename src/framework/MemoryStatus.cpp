#include "framework/MemoryStatus.h"

#include "engine/LogSystem.h"
#include "engine/device/Device.h"
#include "framework/GameEngine.h"
#include "framework/script/ScriptSystem.h"

namespace vextor {
namespace {

float Megabytes(int64_t bytes) { return static_cast<float>(static_cast<double>(bytes) / 1e6); }

/// The less there is to begin with, the earlier the client tidies up.
float LowMark(float free) {
  const float share = free <= 500 ? 0.9f : 0.7f * free < 400 ? 0.8f : 0.7f;
  return std::max(share * free, 300.f);
}

}  // namespace

void MemoryStatus::TakeFigures() {
  const MemoryStatistics memory = Device::Memory();
  TotalReservedMemory = Megabytes(memory.reserved);
  TotalAllocatedMemory = Megabytes(memory.allocated);
  TotalUnusedReservedMemory = Megabytes(memory.unused);
  HeapSize = HeapUsedSize = Megabytes(static_cast<int64_t>(Scripts().state.BytesInUse()));
  TotalNonHeapAllocatedMemory = TotalAllocatedMemory - HeapUsedSize;
}

void MemoryStatus::InitMemoryStatus() {
  TakeFigures();
  memoryLine = LowMark(TotalUnusedReservedMemory);
  LogSystem::Debug("deviceMaxMb:{0} MB", TotalReservedMemory);
  LogSystem::Debug("initAvaliableMb:{0} MB", TotalUnusedReservedMemory);
  LogSystem::Debug("memoryLine:{0} MB", memoryLine);
}

void MemoryStatus::GetMemoryStatus() {
  const float free = Megabytes(Device::Memory().unused);
  LogSystem::Debug("FreeMemory:{0} MB", free);
  if (free >= memoryLine) return LogSystem::Debug("可以使用");
  LogSystem::Debug("内存不足！");
  GameEngine::Instance().unloadUnused.Emit();
  StarUpdataMemoryStatus();
}

void MemoryStatus::StarUpdataMemoryStatus() {
  polling_.End();
  polling_.Run(Poll());
}

Routine MemoryStatus::Poll() {
  co_await Seconds(8);
  while (true) {
    GetMemoryStatus();
    co_await Seconds(3);
  }
}

}  // namespace vextor
