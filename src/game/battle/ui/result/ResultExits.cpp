#include "game/battle/ui/result/ResultExits.h"

#include "framework/Client.h"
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

WindowPage PageOfInstance() {
  const WindowPage named = BattleExits::Instance().backuPageWindows;
  if (named != WindowPage::Null) return named;
  // By the battle itself, for a new client that has only returned to it knows of no entry.
  const BattleRoom* battle = BattleRoom::Find();
  const InstancePages& pages = Client::Instance().Recipes<InstancePages>();
  const auto page = battle ? pages.find(battle->modType) : pages.end();
  return page == pages.end() ? WindowPage::Null : page->second(battle->levelData);
}

void FightInstanceAgain(int levelId) {
  LeaveForCity(FightEndToSystemArgs{.end = FightEndParam::AGAIN, .windowPage = PageOfInstance(), .levelId = levelId});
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
