#include "game/tutorial/TutorialExports.h"

#include "engine/lua/LuaClass.h"
#include "framework/Client.h"
#include "framework/GameEngine.h"
#include "game/tutorial/GuideManager.h"
#include "game/tutorial/GuideWindowArgs.h"
#include "game/tutorial/SoftGuideManager.h"
#include "game/tutorial/battle/BattleGuideManager.h"

namespace vextor {

void ExportTutorial(Client& client) {
  client.Export<GameEngine>()
      .Static("guideMgr", [] { return static_cast<GuideManager*>(GuideState::Find()); })
      .Static("softGuideMgr", SoftGuideManager::Find)
      .Static("battleGuideManager", BattleGuideManager::Find);
  client.Export<GuideConditionEnum>().Values<GuideConditionEnum::SYSTEM_OPEN, 1>();
  client.Export<GuideManager>()
      .Members<&GuideManager::CheckGuide, &GuideManager::ForceStartGuide, &GuideManager::ClearGuide,
               &GuideManager::isCur, &GuideManager::DoContent, &GuideManager::DoGoMainCity>()
      .Property("isGuideState", [](const GuideManager& guides) { return guides.isGuideState; });
  client.Export<SoftGuideManager>().Members<&SoftGuideManager::DoMainCity, &SoftGuideManager::CheckGuide>();
  client.Export<BattleGuideManager>().Members<&BattleGuideManager::CheckBattleGuide>();
  client.Export<EntranceUnlockWindowArgs>();
}

}  // namespace vextor
