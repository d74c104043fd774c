#include "game/battle/ui/result/ResultExits.h"

#include "framework/GameEngine.h"
#include "framework/windows/UIManager.h"
#include "game/battle/BattleExits.h"
#include "game/battle/BattleManager.h"
#include "game/battle/BattleRoom.h"
#include "game/city/CityArgs.h"
#include "game/instance/InstanceTables.h"
#include "game/story/LevelTables.h"
#include "game/story/StoryEnums.h"

namespace vextor {

void LeaveForCity(EventArgs way) {
  PostEvent(MessageDefine::TransmitMod, EventModTransmitArgs{.type = ModType::MainCity, .args = std::move(way)});
}

WindowPage PageOfInstance() {
  const WindowPage named = BattleExits::Instance().backuPageWindows;
  if (named != WindowPage::Null) return named;
  // By the battle itself, for a new client that has only returned to it knows of no entry.
  const BattleRoom* battle = BattleRoom::Find();
  if (battle && battle->modType == ModType::Battle_PVEActivity) return WindowPage::ActivityInstanceWindow;
  const LevelInfoData* level = battle ? battle->levelData : nullptr;
  const auto isAwakening = [level](const ChallengeInstanceTableData& instance) {
    return level && instance.levelgroup == level->groupId && instance.instancetype == SCENE_TYPE_AWAKE;
  };
  const auto& instances = Table<ChallengeInstanceDataSet>().ChallengeInstanceList;
  return std::ranges::any_of(instances, isAwakening) ? WindowPage::AwakeWindow : WindowPage::ChallengeInstanceWindow;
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
