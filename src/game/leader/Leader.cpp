// What the leader adds to the client.
#include "framework/Client.h"
#include "game/common/ParamJump.h"
#include "game/leader/LeaderDevelopWindowArgs.h"
#include "game/leader/LeaderExports.h"
#include "game/leader/LeaderHandlers.h"
#include "game/leader/LeaderMessages.h"
#include "game/leader/LeaderNotices.h"
#include "game/leader/LeaderTables.h"
#include "game/leader/ui/LeaderHead.h"
#include "game/leader/ui/LeaderInfoUI.h"
#include "game/leader/ui/develop/LeaderDevelopWindow.h"
#include "game/unlock/Unlocks.h"

namespace vextor {

void AddLeader(Client& client) {
  client.Table<LeaderMainDataSet>();

  client.Messages(LeaderMessages());

  client.Page(WindowPage::LeaderDevelopWindow, Make<LeaderDevelopWindow>);
  client.Component<LeaderHead>();
  client.Component<LeaderHead>("ui://CommonTools/LeaderHeadBigHead");
  client.Component<LeaderIcon>();
  client.Component<LeaderInfoUI>();
  client.Component<LeaderSkillInfoUI>();

  using enum WindowPage;
  using Tab = LeaderDevelopWindowArgs;
  AddJumps(client, {{"Leader", {}, ToPage(LeaderDevelopWindow), LockOf(LeaderDevelopWindow)},
                    {"Leader", "Develop", ToPage(LeaderDevelopWindow, Tab{Tab::OpenDeveloper})},
                    {"Leader", "Skill", ToPage(LeaderDevelopWindow, Tab{Tab::OpenSkill})},
                    {"Leader", "Fabao", ToPage(LeaderDevelopWindow, Tab{Tab::OpenFabao})}});

  AddLeaderHandlers(client);
  AddLeaderNotices(client);

  ExportLeader(client);
}

}  // namespace vextor
