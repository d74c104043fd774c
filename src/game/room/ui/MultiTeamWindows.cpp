#include "game/room/ui/MultiTeamWindows.h"

#include "game/player/ServerDataManager.h"
#include "game/room/RoomCatalogue.h"
#include "game/room/ui/RoomTeamAddOn.h"
#include "game/team/StartingTeam.h"
#include "game/team/TeamSetup.h"

namespace vextor {
namespace {

/// The level's name, cost and enemies, without its stars.
TeamSetup SetupOfRoom(const RoomTeam& room, TeamDraft team) {
  TeamSetup setup = TeamSetup::ForPage({.sceneId = room.args.levelId, .sceneType = room.args.sceneType});
  setup.goals = {};
  setup.team = std::move(team);
  return setup;
}

}  // namespace

void MultiPVETeamSelectionWindow::InitData(const EventArgs& args) {
  const auto* choice = args.As<MultiTeamArgs>();
  if (!choice) return TeamPage::InitData(args);

  ServerTeamData& teams = Mirror<ServerTeamData>();
  const RoomTeam room(*choice);
  TeamSetup setup = SetupOfRoom(room, room.MovedShareOf(LocalDefaultTeam(teams.MainTag())));
  if (choice->sceneType == SCENE_TYPE_SECRETAREA) {
    if (const auto& myRoom = Mirror<ServerPreRoomList>().myRoom; myRoom && myRoom->roomData) {
      setup.name = NameOfInstance(myRoom->indexData);
      setup.physical = StaminaFor(*myRoom->roomData);
    }
    setup.onMainTeam = [share =
                            ServerTeamData::SecretAreaRoom{room.isLeader, room.playerCount}](const TeamDraft& team) {
      ServerTeamData& teams = Mirror<ServerTeamData>();
      teams.SetSecreAreaTeamInfo(teams.GetTeamInfoByTag(team.tag), share);
    };
  }
  setup.addOn = [room](TeamSelection& selection) { return std::make_shared<RoomPageAddOn>(selection, room); };
  TeamPage::InitData(setup);
}

void MultiTeamSelectionWindow::SetData(const EventArgs& args) {
  const auto* choice = args.As<MultiTeamArgs>();
  if (!choice) return TeamPopup::SetData(args);

  const RoomTeam room(*choice);
  TeamSetup setup = SetupOfRoom(room, room.OwnShareOf(LocalDefaultTeam(choice->tag, room.SaveKey())));
  setup.guests = GuestOffer::None;
  setup.addOn = [room](TeamSelection& selection) { return std::make_shared<RoomPopupAddOn>(selection, room); };
  TeamPopup::SetData(setup);
}

}  // namespace vextor
