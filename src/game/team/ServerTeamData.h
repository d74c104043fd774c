// The player's teams. A team is a list of guids by slot: the leader, the guardian beast, then the heroes; 0 is empty.
#pragma once

#include <map>
#include <optional>

#include "game/team/LentTeam.h"
#include "game/team/TeamEnums.h"
#include "game/team/TeamMessages.h"

namespace vextor {

class ServerTeamData {
 public:
  ServerTeamData() = default;

  void RequireData() const;

  /// Teams without a name get one. Teams two to four exist afterwards, if only on the client.
  void InitDataFromServer(const GameMessage_GCFetchTeamRet& reply);

  void CheckTeamMsg();

  /// A team that only the client has so far, with the leader and the beast of `teamOne`.
  void AddNull(const TeamInfo& teamOne, int tag);

  /// The team as the player sees it; null when there is none.
  const TeamInfo* GetTeamInfoByTag(int tag) const;

  /// The team as the server is known to hold it.
  const TeamInfo* GetServerTeamInfoByTag(int tag) const;

  void UpdateTeam(const TeamInfo& team) { teams_[team.tag] = team; }
  void UpdateServerTeam(const TeamInfo& team) { serverTeams_[team.tag] = team; }

  /// Unless there is one of that tag.
  void AddTeam(const TeamInfo& team) { teams_.emplace(team.tag, team); }
  void UpdateMainTeamTag(TeamTag tag) { curTeamTag = tag; }

  /// The main team's tag. Where the player has never chosen one, team one becomes it.
  TeamTag MainTag() { return curTeamTag == TEAM_TAG_NONE ? curTeamTag = TEAM_TAG_ONE : curTeamTag; }

  /// Tells whether the request is on its way.
  bool SendSubmitTeam(const TeamInfo& team);
  /// `team` is the one that was sent; it has no tag where the server speaks unasked.
  void OnSubmitTeamRET(int result, const TeamInfo& team);

  /// For a fight's request that does not name its team: sends it with `ask` so that `others` fight (LentTeam.h).
  void SendWithOthers(const std::vector<int64_t>& others, const Action& ask) { lent_.Lend(others, ask); }

  void SendSetMainTeamTag(TeamTag tag);
  void OnSetMainTeamTagRET(int result);

  /// Sends the team of that tag, unless the server has one or is about to.
  void SubMitTeam(TeamTag tag);

  /// 0 when team one has no leader.
  int GetOneTeamLeaderConfigID() const;

  /// Gives team one its proper name, here and on the server, if it still has the one that the server made up.
  void FirstTimeChangeOneTeamName();

  /// The team of the present run through the secret area.
  const std::optional<TeamInfo>& GetSecreAreaTeamInfo() const { return secretAreaTempTeam_; }
  bool IsNullSecretAreaTempTeam() const { return !secretAreaTempTeam_; }

  /// Who shares the run, for the choice of the heroes that a blessing is offered to.
  struct SecretAreaRoom {
    bool isLeader = true;
    int playerCount = 1;
  };

  /// Without a team: the main one. With a room, blessTeamInfo becomes the player's own share of the team.
  void SetSecreAreaTeamInfo(const TeamInfo* team, std::optional<SecretAreaRoom> blessed = {});

  TeamTag curTeamTag = TEAM_TAG_ONE;  ///< the main team
  std::optional<TeamInfo> blessTeamInfo;

 private:
  std::map<int, TeamInfo> teams_, serverTeams_;
  std::optional<TeamInfo> secretAreaTempTeam_;
  bool switching_ = false;  // to another main team, without an answer so far
  LentTeam lent_;
};

/// A reply's team goes into the mirror: its members one by one, and the team under its tag.
void UpdataTeamDetailInfo(const TeamDetailInfo& team);

}  // namespace vextor
