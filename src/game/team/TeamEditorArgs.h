// What the team editor is opened with.
#pragma once

#include "game/instance/OnlookerEvents.h"
#include "game/secretarea/SecretRoomMessages.h"
#include "game/story/StoryEnums.h"
#include "game/team/TeamEnums.h"
#include "game/team/TeamEvents.h"

namespace vextor {

/// The slots that the player may fill.
struct SlotRange {
  /// In a room, by the player's place in it. Only its leader chooses the team's leader and beast.
  static constexpr SlotRange InRoom(int playerCount, int myPos, bool isLeader) {
    if (playerCount <= 1) return {};
    const int first = NORMAL_HERO_POS + myPos;
    if (playerCount == 2) return isLeader ? SlotRange{0, first + 2} : SlotRange{first + 1, MAX_TEAMMATE};
    return {isLeader ? 0 : first, first + 1};
  }

  bool Has(int pos) const { return pos >= begin && pos < end; }
  bool operator==(const SlotRange&) const = default;

  int begin = 0, end = MAX_TEAMMATE;
};

/// In a rest room of the secret area the editor works on the run's team, and stores nothing.
struct SecretAreaRestRoomData {
  std::vector<SecretAreaHeroHp> secretAreaAllHeroHp;
  std::optional<TeamInfo> secretAreaTempTeam;
  SlotRange own;              ///< the slots that may be changed
  TeamDetailInfo teamDetail;  ///< who stands in the rest
};

struct TeamToEditorMsgArgs {
  TeamTag tag = TEAM_TAG_NONE;
  OpenType openType = OpenType::Null;
  SceneTypeEnum sceneType = SCENE_TYPE_ALL;

  // The guests that the opener has already, and their slots.
  std::shared_ptr<ServerFriendData> selectFriend;
  int friendHeroPos = -1;
  int selectHired = 0;  ///< an InfiniteTowerHeroData row
  int selectHiredPos = -1;
  int fixPos = -1;  ///< the story hero's

  // A team that is shared in a room.
  bool isMultiTeam = false;
  int playerCount = 0;
  bool isLeader = false;
  int64_t roomGUID = 0;
  int room_server_id = 0;

  // The onlookers.
  std::string obTeamKey;  ///< of their local save
  std::vector<ExpHeroPosInfo> ExpHeroInfos;

  std::optional<SecretAreaRestRoomData> secretAreaRestRoomData;

  // For scripts. The editor itself asks the mirror who rests, and the local save who watches.
  std::vector<int64_t> mRestingHeros;
  std::optional<TeamInfo> mExpObHeroTeam;
};

}  // namespace vextor
