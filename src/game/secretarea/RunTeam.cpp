#include "game/secretarea/RunTeam.h"

#include "framework/tables/ConstantDataTool.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "game/room/RoomTeam.h"
#include "game/secretarea/SecretAreaRequests.h"
#include "game/secretarea/ServerSecretData.h"
#include "game/team/StartingTeam.h"

namespace vextor {

int StaminaForRun() {
  return Mirror<ServerPlayerData>().playerData.secretareatimes > 0 ? 0
                                                                   : ConstantDataTool::GetIntVal("secretarea_physical");
}

void LeaveOutExplorers(TeamDraft& team) {
  for (int64_t& guid : team.heroes) {
    const HeroPtr hero = Mirror<ServerHeroData>().GetNormalHero(guid);
    if (hero && hero->GetSecretAreaHeroIsExplore()) guid = 0;
  }
}

TeamDraft RememberedRunTeam(int saveKey, TeamTag tag) {
  const auto namesAnybody = [](const std::vector<int64_t>& guids) {
    return std::ranges::any_of(guids, [](int64_t guid) { return guid > 0; });
  };
  const TeamInfo* untagged = Mirror<ServerTeamData>().GetTeamInfoByTag(TEAM_TAG_NONE);
  const bool remembered =
      namesAnybody(GetLocalTeam(std::to_string(saveKey))) || (untagged && namesAnybody(untagged->heroes));
  TeamDraft team = LocalDefaultTeam(TEAM_TAG_ONE, remembered ? std::optional(saveKey) : std::nullopt);
  team.tag = tag;
  team.Pad();
  LeaveOutExplorers(team);
  return team;
}

RestRoomTeamArgs RestRoomTeamArgs::Of(const GameMessage_RCStartSecretAreaRoomRET& room, int originsecretroomid) {
  return {.mapid = Mirror<ServerSecretData>().mapId,
          .roomGUID = room.roomguid,
          .originsecretroomid = originsecretroomid,
          .room_server_id = room.room_server_id,
          .allFighter = room.battlePlayers,
          .blessList = room.heroBless,
          .isLeader = room.leaderPlayerGuid == Mirror<ServerPlayerData>().guid(),
          .teamDetail = *room.team_detail,
          .allHeroHp = room.allHeroHp};
}

RestRoomTeam::RestRoomTeam(RestRoomTeamArgs given) : args(std::move(given)) {
  MultiTeamArgs party{.isLeader = args.isLeader};
  for (const BattlePlayerInfo& player : args.allFighter) party.fighters.push_back(player.guid);
  const RoomTeam room(party);
  playerCount = room.playerCount;
  // The run names its captain itself: the team room may have changed hands since.
  own = SlotRange::InRoom(playerCount, std::max(room.myPos, 0), args.isLeader);
  own.end = std::min(own.end, MAX_TEAMMATE);
}

TeamDraft RestRoomTeam::Whole(TeamTag tag) const {
  const TeamDetailInfo& detail = args.teamDetail;
  TeamDraft team{.tag = tag, .heroes = {detail.leader->guid, detail.godbeast->guid}, .own = own};
  for (const HeroInfo& hero : detail.heroes) team.heroes.push_back(hero.guid);
  team.heroes.resize(MAX_TEAMMATE);
  team.teammates = Lineup::Of(detail);
  return team;
}

TeamDraft RestRoomTeam::OwnShare(TeamTag tag) const {
  TeamDraft team = Whole(tag);
  for (int pos = 0; pos < MAX_TEAMMATE; ++pos) {
    if (!own.Has(pos)) team.heroes[pos] = 0;
  }
  return team;
}

void RestRoomTeam::TakeEdited(TeamDraft& team, const TeamInfo& edited) const {
  const TeamDraft from = TeamDraft::Of(edited);
  for (int pos = own.begin; pos < own.end; ++pos) team.Put(pos, from.GuidAt(pos));
}

CarriedHealth RestRoomTeam::HealthOf(int64_t guid, const HeroAttr& attr) const {
  const auto kept = std::ranges::find(args.allHeroHp, guid, [](const auto& entry) { return *entry.heroguid; });
  return CarriedHealth::Of(kept == args.allHeroHp.end() ? 0 : *kept->initHp, *attr.MaxHp->baseVal);
}

void RestRoomTeam::SendChange(const TeamDraft& team) const {
  SendSecretAreaChangeHero(args.room_server_id, args.roomGUID, args.originsecretroomid,
                           TeamInfo{.tag = team.tag, .heroes = team.heroes});
}

}  // namespace vextor
