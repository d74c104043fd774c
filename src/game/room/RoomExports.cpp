#include "game/room/RoomExports.h"

#include "framework/script/MessageRecords.h"
#include "framework/tables/ScriptDictionary.h"
#include "framework/tables/ScriptTables.h"
#include "game/player/MirrorExports.h"
#include "game/room/MultiTeamArgs.h"
#include "game/room/RoomEvents.h"
#include "game/room/RoomLocks.h"
#include "game/room/RoomMessages.h"
#include "game/room/RoomRequests.h"
#include "game/room/RoomTables.h"
#include "game/room/RoomWay.h"
#include "game/room/ServerPreRoomList.h"
#include "game/room/ui/MultiTeamWindows.h"
#include "game/unlock/InstanceRules.h"

namespace vextor {
namespace {

void ExportRoomRecords(Client& client) {
  using Member = ServerPreRoomPlayerData;
  using Mine = ServerMyRoomData;
  using List = ServerPreRoomList;
  ExportRecord<ServerPreRoomList>(client, "preRoomList");
  client.Export<RoomRows>().Members<&RoomRows::roomData, &RoomRows::indexData>();
  client.Export<ServerPreRoomData>()
      .Members<&ServerPreRoomData::Order>()
      .Base<RoomRows>()
      .Constructor<PreRoomInfo>()
      .Property("preRoom", [](const ServerPreRoomData& room) { return room.preRoom; });
  client.Export<Member>().Members<&Member::preRoomPlayer>().Base<IPlayerInfo>().Property(
      "ready", &Member::ready, [](Member& member, bool ready) { member.preRoomPlayer.ready = ready; });
  client.Export<Mine>()
      .Members<&Mine::UpdatePlayerList, &Mine::AddPlayer, &Mine::RemovePlayer, &Mine::UpdatePlayerReady,
               &Mine::GetMemberName, &Mine::roomguid, &Mine::roomid, &Mine::limitinfo, &Mine::overtime,
               &Mine::playerList>()
      .Base<RoomRows>()
      .Constructor<int64_t, int, PreRoomLimitInfo>()
      .Property("leader", &Mine::leader)
      .Property("isLeader", &Mine::isLeader)
      .Property("isReady", &Mine::isReady);
  client.Export<List>()
      .Members<&List::UpdateRoomList, &List::AddRefuseList, &List::inRefuseList, &List::AddInviteList,
               &List::RemoveIntiveList, &List::myRoom>()
      .Static("team_invite_refuse_time", [] { return ConstantDataTool::GetIntVal("team_invite_refuse_time"); })
      .Property("refuseList", &List::refuseList)
      .Property("inviteList", &List::inviteList)
      .Property("roomList", [](const List& list) { return list.roomList; });
}

/// Scripts hold copies of rows; the record points at the table's own.
void ExportRoomSettings(Client& client) {
  using Args = CreatePreRoomArgs;
  client.Export<Args>()
      .Property(
          "roomData", [](const Args& args) { return args.roomData; },
          [](Args& args, std::optional<TeamRoomTableData> row) {
            args.roomData = row ? Table<TeamDataSet>().GetTeamRoomData(row->id) : nullptr;
          })
      .Property(
          "teamIndex", [](const Args& args) { return args.teamIndex; },
          [](Args& args, std::optional<TeamIndexTableData> row) {
            args.teamIndex = row ? Table<TeamDataSet>().GetTeamIndexData(row->id) : nullptr;
          });
}

/// The three kinds of row are all tables to a script; their columns tell them apart.
Refusal WhyRowLocked(const LuaTable& row) {
  if (!row.Get("unlocklv").IsNil()) return WhyLocked(FromLua<InstanceUnlockTableData>(row));
  if (!row.Get("instanceid").IsNil()) return WhyLocked(FromLua<TeamRoomTableData>(row));
  return WhyLocked(FromLua<TeamIndexTableData>(row));
}

/// Here true means that the player may enter.
void ExportRoomLocks(Client& client) {
  using Owner = ServerDataManager;
  client.Export<Owner>()
      .Function("CheckInstanceUnlock",
                [](Owner&, LuaTable row, bool show) { return row && !Refused(WhyRowLocked(row), show); })
      .Function("CheckInstanceFinish", [](Owner&, const TeamIndexTableData& instance,
                                          bool show) { return !Refused(WhyUnfinished(instance), show); })
      .Function("CheckInstanceUnlockByOddeven",
                [](Owner&, const TeamIndexTableData& instance, bool show, bool nameTheDays) {
                  const ClosedText text = nameTheDays ? ClosedText::NamesTheDays : ClosedText::Plain;
                  return !Refused(WhyNotToday(instance, text), show);
                });
}

/// Scripts narrow a search by the number of its arguments.
template <void (*send)(const RoomFilter&)>
void ExportRoomSearch(Client& client) {
  client.Export<ServerDataManager>()
      .Function(nameOf<send>, [](ServerDataManager&) { send({}); })
      .Function(nameOf<send>,
                [](ServerDataManager&, int instance, int type) {
                  send({type, instance});
                })
      .Function(nameOf<send>, [](ServerDataManager&, int row, int instance, int type) {
        send({type, instance, row});
      });
}

void ExportTeamRoomRequests(Client& client) {
  ExportRoomSearch<SendMsgPreRoomInfo>(client);
  ExportRoomSearch<SendMsgPreRoomOneKeyEnter>(client);
  ExportOnMirror<SendMsgPreRoomEnter, SendMsgPreRoomCreate, SendMsgPreRoomReplyInvite, SendMsgPreRoomInvitePlayer,
                 SendMsgPreRoomKickPlayer, SendMsgPreRoomChangeMaster, SendMsgPreRoomChangePreRoomType,
                 SendMsgPreRoomLeave, SendMsgPreRoomReady, SendMsgPreRoomStart, SendMsgPreRoomReqPreRoomID,
                 SendMsgPreRoomEnterGameCancel, SendReplayReEnterRoom>(client);
  client.Export<ServerDataManager>()
      .Function("SendMsgPreRoomOneMoreTime", [](ServerDataManager&, LuaArgs) { SendMsgPreRoomOneMoreTime(); })
      .Function("SendMsgPreRoomUpdate",
                [](ServerDataManager&, int64_t /*room*/, bool ready) { SendMsgPreRoomUpdate(ready); })
      // The forms that name the room.
      .Function(
          "SendMsgPreRoomInvitePlayer",
          [](ServerDataManager&, int64_t room, int64_t player, int row) {
            Send(GameMessage_CGPreRoomInvitePlayer{.preroomid = room, .playerguid = player, .preroomdataid = row});
          })
      .Function("SendMsgPreRoomKickPlayer",
                [](ServerDataManager&, int64_t room, int64_t player, int row) {
                  Send(GameMessage_CGPreRoomKickPlayer{.preroomid = room, .kickguid = player, .preroomdataid = row});
                })
      .Function("SendMsgPreRoomChangeMaster", [](ServerDataManager&, int64_t room, int64_t player) {
        Send(GameMessage_CGPreRoomChangeMaster{.preroomid = room, .targetguid = player});
      });
}

void ExportHeroChoice(Client& client) {
  using Popup = MultiTeamSelectionWindow;
  client.Export<Popup>().Base<TeamPopup>().Function(
      "InitShow", [](Popup& popup, int instanceId, int levelId, std::vector<int64_t> fighters, int64_t room, int server,
                     TeamTag tag, bool isLeader) {
        popup.SetData(MultiTeamArgs{.instanceId = instanceId,
                                    .levelId = levelId,
                                    .fighters = std::move(fighters),
                                    .roomGuid = room,
                                    .roomServerId = server,
                                    .isLeader = isLeader,
                                    .tag = tag});
      });
  ExportOnMirror<SendMsgSelectBattleHeroReady, SendMsgCancelSelectHeroReady>(client);
  client.Export<ServerDataManager>()
      .Function("SendMsgSecretSelectBattleHeroReady",
                [](ServerDataManager&, int server) { SendMsgSelectBattleHeroReady(server); })
      .Function("SendMsgSelectBattleHero", [](ServerDataManager&, int64_t hero, int slot, int64_t room,
                                              int server) { SendMsgSelectBattleHero(hero, slot, room, server); })
      .Function("SendMsgSelectBattleHero", [](ServerDataManager&, const TeamInfo& team, int64_t room,
                                              int server) { SendMsgSelectBattleHero(team, room, server); })
      .Function("SendMsgSelectBattleHero", [](ServerDataManager&, std::optional<std::vector<int64_t>> heroes,
                                              std::optional<std::vector<int>> slots, int64_t room, int server) {
        if (heroes && slots) SendMsgSelectBattleHero(*heroes, *slots, room, server);
      });
}

}  // namespace

void ExportRoom(Client& client) {
  client.exports->Records<PreRoomArgs, PreRoomRejectRefreshArgs, PreRoomPlatformWindowArgs, PreRoomPlayerMenuWindowArgs,
                          ReceivePreRoomInvitationWindowArgs, MultiTeamArgs, CreatePreRoomArgs>();
  ExportDictionary(client, "teamRoomInsDict", &TeamDataSet::GetTeamRoomList, &TeamDataSet::TeamRoomList,
                   &TeamRoomTableData::instanceid);
  ExportRoomSettings(client);
  client.Export<RoomInfoState>().Values<RoomInfoState::Change>();
  client.Export<ServerDataManager>().Function(
      "EnterBattle", [](ServerDataManager&, int64_t room, int server) { Way().EnterBattle(room, server); });
  ExportRoomRecords(client);
  ExportRoomLocks(client);
  ExportTeamRoomRequests(client);
  ExportHeroChoice(client);
  NameMessageRecords(client, {{"RCUpdateSelectHeroInfoRET", GameMessage_RCUpdateSelectHeroInfoRET::messageId}});
}

}  // namespace vextor
