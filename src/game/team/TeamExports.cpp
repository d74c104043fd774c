/*
 * Registers the team records, the three team windows and ServerTeamData with the scripts, all in
 * one call of ExportTeam. Most members are bound directly. Lambdas adapt the calls where a script
 * passes loose values, a missing id or a table of two possible shapes, while C++ wants a struct,
 * an optional or one type.
 */
#include "game/team/TeamExports.h"

#include "game/friend/ServerFriendData.h"
#include "game/player/MirrorExports.h"
#include "game/team/LevelTeamArgs.h"
#include "game/team/ServerTeamData.h"
#include "game/team/TeamEditorArgs.h"
#include "game/team/TeamEvents.h"
#include "game/team/ui/EditNameWindow.h"
#include "game/team/ui/TeamPage.h"
#include "game/team/ui/TeamPopup.h"

namespace vextor {
namespace {

// The lookup is a template argument, so one body serves both dictionaries of teams. Each call
// builds a new map of copies: a script that changes an entry changes no team in the mirror.
template <auto find>
std::map<int, TeamInfo> TeamsByTag(const ServerTeamData& teams) {
  std::map<int, TeamInfo> byTag;
  // Starts at TEAM_TAG_ONE, as TEAM_TAG_NONE is no team of its own. A tag without a team gets no
  // entry rather than an empty one.
  for (int tag = TEAM_TAG_ONE; tag <= TEAM_TAG_PVC_DEFENSE; ++tag) {
    if (const TeamInfo* team = (teams.*find)(tag)) byTag[tag] = *team;
  }
  return byTag;
}

}  // namespace

void ExportTeam(Client& client) {
  client.exports
      ->Records<EditNameArgs, ExitEditorMsgArgs, LevelTeamArgs, TeamEditorChangeHeroArgs, TeamToEditorMsgArgs>();
  // Getter and setter both go to selectFriend, so the property holds no state of its own.
  client.Export<TeamEditorChangeHeroArgs>().Property(  // a word that C++ keeps for itself
      "friend", [](const TeamEditorChangeHeroArgs& change) { return change.selectFriend; },
      [](TeamEditorChangeHeroArgs& change, std::shared_ptr<ServerFriendData> lender) { change.selectFriend = lender; });
  client.Export<EditNameWindow>().Base<SmartResWindow>().Members<&EditNameWindow::IsMatch>();
  client.Export<TeamPopup>()
      .Base<SmartResWindow>()
      .Members<&TeamPopup::DoSpecialEffect, &TeamPopup::OnClickShowHelpHeroMsg, &TeamPopup::OnEndShowHelpHeroMsg>()
      .Function("InitShow", [](TeamPopup& popup, int sceneId, TeamTag tag, std::optional<int> instanceId,
                               SceneTypeEnum sceneType, bool storyLevel) {
        // The values go in by position, in another order than the script passes them. A missing
        // instance id becomes 0, for which SaveKeyOf in TeamSetup.cpp gives no key, except in the
        // search for the gods.
        popup.SetData(LevelTeamArgs{sceneId, sceneType, storyLevel, instanceId.value_or(0), tag});
      });
  client.Export<TeamPage>().Base<SmartResWindow>().Members<&TeamPage::AsynShowHero, &TeamPage::ChangeSotryHero>();
  using Teams = ServerTeamData;
  client.Export<Teams>()
      .Members<&Teams::RequireData, &Teams::InitDataFromServer, &Teams::CheckTeamMsg, &Teams::AddNull,
               &Teams::GetTeamInfoByTag, &Teams::GetServerTeamInfoByTag, &Teams::UpdateServerTeam, &Teams::AddTeam,
               &Teams::UpdateMainTeamTag, &Teams::GetOneTeamLeaderConfigID, &Teams::FirstTimeChangeOneTeamName,
               &Teams::GetSecreAreaTeamInfo, &Teams::IsNullSecretAreaTempTeam, &Teams::SubMitTeam, &Teams::curTeamTag,
               &Teams::blessTeamInfo>()
      .Function("UpdateTeam",
                [](Teams& teams, const LuaValue& teamOrList) {
                  // A table with a "tag" is one team; without it, it is read as a list of teams.
                  // An empty list therefore updates nothing.
                  if (!teamOrList.Table().Get("tag").IsNil()) return teams.UpdateTeam(FromLua<TeamInfo>(teamOrList));
                  for (const TeamInfo& team : FromLua<std::vector<TeamInfo>>(teamOrList)) teams.UpdateTeam(team);
                })
      .Function("SetSecreAreaTeamInfo",
                [](Teams& teams, const TeamInfo* team, bool isLeader, int playerCount, bool isSetBless) {
                  // Without isSetBless, isLeader and playerCount are dropped and the call gets no
                  // room at all.
                  teams.SetSecreAreaTeamInfo(
                      team, isSetBless ? std::optional(Teams::SecretAreaRoom{isLeader, playerCount}) : std::nullopt);
                });
  client.Export<Teams>()
      .Property("dicTeam", TeamsByTag<&Teams::GetTeamInfoByTag>)
      .Property("serverTeamInfos", TeamsByTag<&Teams::GetServerTeamInfoByTag>)
      .Property("secretAreaTempTeam", &Teams::GetSecreAreaTeamInfo);
  ExportRecord<ServerTeamData>(client, "teamData");
  // Scripts call these two on the manager, but the manager itself is not used: both go to the
  // mirror's ServerTeamData.
  client.Export<ServerDataManager>()
      .Function("SendSetMainTeamTag",
                [](ServerDataManager&, int tag) { Mirror<ServerTeamData>().SendSetMainTeamTag(TeamTag{tag}); })
      .Function("SendSubmitTeam",
                [](ServerDataManager&, const TeamInfo& team) { Mirror<ServerTeamData>().SendSubmitTeam(team); });
}

}  // namespace vextor
