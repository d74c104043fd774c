#include "game/instance/InstanceTeams.h"

#include "framework/tables/LocalizedDataTool.h"
#include "game/instance/InstanceRequests.h"
#include "game/team/LevelTeamArgs.h"
#include "game/team/StartingTeam.h"
#include "game/team/TeamSetup.h"

namespace vextor {

void SetUpChallenge(TeamSetup& setup, const LevelTeamArgs& args) {
  setup.ShowGoals();
  setup.guests = GuestOffer::Friends;
  if (!setup.team.heroes.empty()) setup.team.Pad();
  if (setup.level && args.sceneType == SCENE_TYPE_CHANLLENGE) {
    setup.goals.title = LocalizedDataTool::GetString("CHALLENGE_THREESTAR_MISSION");
    setup.doubling = DoubleOffer::Challenge;
  }
  setup.enter = [args](const TeamDraft& team, StaminaCost stamina) {
    SendMsgEnterChallengeScene(args.instanceId, args.sceneId, stamina, AssistOf(team));
    UpDataLocalTeam(args.instanceId, team);
  };
}

void SetUpActivityInstance(TeamSetup& setup, const LevelTeamArgs& args) {
  setup.enter = [args](const TeamDraft& team, StaminaCost) {
    // That request names the onlookers, so it is up to the window that knows them.
    if (args.sceneType == SCENE_TYPE_ACTIVITYEXP) return UpDataLocalTeam(args.sceneId, team);
    UpDataLocalTeam(args.instanceId, team);
    SendMsgEnterActivityInstance(args.instanceId, args.sceneId, args.sceneType);
  };
}

}  // namespace vextor
