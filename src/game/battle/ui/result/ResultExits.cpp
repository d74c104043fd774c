#include "game/battle/ui/result/ResultExits.h"

#include "framework/GameEngine.h"
#include "framework/windows/UIManager.h"
#include "game/battle/BattleExits.h"
#include "game/battle/BattleManager.h"
#include "game/battle/BattleRoom.h"
#include "game/city/CityArgs.h"

namespace vextor {

void LeaveForCity(EventArgs way) {
  PostEvent(MessageDefine::TransmitMod, EventModTransmitArgs{.type = ModType::MainCity, .args = std::move(way)});
}

void FightInstanceAgain(int levelId) {
  LeaveForCity(FightEndToSystemArgs{
      .end = FightEndParam::AGAIN, .windowPage = BattleExits::Instance().backuPageWindows, .levelId = levelId});
}

void OnBattleTest() {
  const BattleRoom* room = BattleRoom::Find();
  const auto& trial = BattleManager::Instance().curHeroMsg;
  if (!room || !room->IsTest() || !trial) return GameEngine::Instance().BattleFinish();
  LeaveForCity(FightEndToSystemArgs{.end = FightEndParam::AGAIN, .windowPage = trial->Form, .stagegMsg = *trial});
}

void SetOfUIProcess(const TestStagegMsg& trial, PageWindow& page) {
  for (const std::string& name : trial.btnsCall) page.ui[name].Press();
}

}  // namespace vextor
