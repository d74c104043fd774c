// What the challenge, awakening and activity instances add to the client.
#include "framework/Client.h"
#include "framework/network/Questions.h"
#include "framework/windows/UIManager.h"
#include "game/battle/BattleExits.h"
#include "game/city/CityEvents.h"
#include "game/common/ParamJump.h"
#include "game/instance/ChallengeHandlers.h"
#include "game/instance/InstanceArgs.h"
#include "game/instance/InstanceExports.h"
#include "game/instance/InstanceMessages.h"
#include "game/instance/InstanceTables.h"
#include "game/instance/InstanceTeams.h"
#include "game/instance/activity/ActivityInstances.h"
#include "game/instance/ui/AwakeWindow.h"
#include "game/instance/ui/ChallengeInstanceWindow.h"
#include "game/team/TeamSetup.h"
#include "game/unlock/Unlocks.h"

namespace vextor {
namespace {

void ToActivityInstance(const Jump& jump) {
  Windows().GoToPage(WindowPage::ActivityInstanceWindow, ActivityInstanceWindowArgs{jump.Number().value_or(0)});
}

WindowPage PageOfChallenge(const LevelInfoData* level) {
  const auto isItsAwakening = [level](const ChallengeInstanceTableData& instance) {
    return level && instance.levelgroup == level->groupId && instance.instancetype == SCENE_TYPE_AWAKE;
  };
  const auto& instances = Table<ChallengeInstanceDataSet>().ChallengeInstanceList;
  return std::ranges::any_of(instances, isItsAwakening) ? WindowPage::AwakeWindow : WindowPage::ChallengeInstanceWindow;
}

}  // namespace

void AddInstance(Client& client) {
  client.Table<ChallengeInstanceDataSet>();
  client.Table<ActivityInstanceDataSet>();

  client.Messages(InstanceMessages());
  AskAgain<GameMessage_CGAwakeInstanceInfo, GameMessage_CGGetActivityInstanceExpInfo>(client);

  AddChallengeHandlers(client);
  client.Page(WindowPage::ChallengeInstanceWindow, Make<ChallengeInstanceWindow>);
  client.Page(WindowPage::AwakeWindow, Make<AwakeWindow>);
  AddActivityInstances(client);

  LevelTeams& teams = client.Recipes<LevelTeams>();
  for (const SceneTypeEnum kind : {SCENE_TYPE_CHANLLENGE, SCENE_TYPE_AWAKE}) teams[kind] = SetUpChallenge;
  for (const SceneTypeEnum kind : {SCENE_TYPE_ACTIVITYEXP, SCENE_TYPE_ACTIVITYGOLD, SCENE_TYPE_ACTIVITYFASHIONHERO})
    teams[kind] = SetUpActivityInstance;

  InstancePages& pages = client.Recipes<InstancePages>();
  pages[ModType::Battle_PVEInstance] = PageOfChallenge;
  pages[ModType::Battle_PVEActivity] = [](auto*) { return WindowPage::ActivityInstanceWindow; };

  using enum WindowPage;
  AddJumps(client, {{"Play", "Challenge Level", ToPage(ChallengeInstanceWindow, ResumeInstanceArgs{}),
                     LockOf(ChallengeInstanceWindow)},
                    {"Play", "Awake Level", ToPage(AwakeWindow, ResumeInstanceArgs{}), LockOf(AwakeWindow)},
                    {"Play", "Benefits Level", ToActivityInstance, LockOf(ActivityInstanceWindow)}});

  ExportInstance(client);
}

}  // namespace vextor
