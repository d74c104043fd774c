#include "game/room/ui/PreRoomPlatformWindow.h"

#include "framework/windows/UIManager.h"
#include "game/bag/ui/PriceLabels.h"
#include "game/bag/ui/ResourceBar.h"
#include "game/common/CommonEnum.h"
#include "game/common/ShownLine.h"
#include "game/player/ServerDataManager.h"
#include "game/room/RoomCatalogue.h"
#include "game/room/RoomEvents.h"
#include "game/room/RoomLocks.h"
#include "game/room/ui/PreRoomPlayerIcon.h"

namespace vextor {
namespace {

enum TeamNumPage { RoomsListed, NoRooms };

void DrawPreRoomItem(const Node& item, const ServerPreRoomData& room) {
  constexpr int places = 4;
  const PreRoomInfo& info = room.preRoom;
  item.Page("state", *info.preroomstate).Page("num", room.roomData->grouptype);
  item["roomType"].Text(NameOfInstance(room.indexData));
  item["dificulty"].Text(NameOfDifficulty(room.roomData));
  item["level"].Text(Format("{0}-{1}", *info.lvllimitdown, *info.lvllimitup));
  for (int place = 0; place < places; ++place) {
    const FriendInfo* member = RowAt(info.teaminfo, place);
    const Node icon = item[Format("playerIcon{0}", place + 1)].Show(member != nullptr);
    item[Format("playerName0{0}", place + 1)].Text(member ? ShownLine(member->friendname)
                                                          : LocalizedDataTool::GetString("TEAM_NO_PLAYER"));
    if (!member) continue;
    icon.As<PreRoomPlayerIcon>().Init(*member);
    icon.As<PreRoomPlayerIcon>().MarkAsLeader(member->guid == *info.masterguid);
  }
  item["joinButton"].Click([id = *info.preroomid] { SendMsgPreRoomEnter(id); });
}

}  // namespace

void PreRoomPlatformWindow::OnInit() {
  Content("PreRoom", "PreRoomPlatformWindow");
  ui["closeButton"].Click([this] { Close(); });
  ui["refreshButton"].Click([this] { SendMsgPreRoomInfo(Filter()); });
  ui["fastJoinButton"].Click([this] { FastJoin(); });
  ui["createButton"].Click([this] {
    const Kind kind = chosen_.value_or(Kind{});
    Windows().OpenEnforceWindow(EnforceWindowPage::CreatePreRoomWindow,
                                CreatePreRoomArgs{kind.room, kind.room ? nullptr : kind.instance});
  });
  ui["ResourceBar"].As<ResourceBar>().AddStamina();

  Listen(MessageDefine::OnPreRoomInfoRET, &PreRoomPlatformWindow::ShowRooms);
}

void PreRoomPlatformWindow::SetData(const EventArgs& args) {
  chosen_.reset();
  expanded_.clear();
  ui.Page("teamNum", NoRooms)["roomList"].Clear();
  ui["title"].Text("");

  const auto* wanted = args.As<PreRoomPlatformWindowArgs>();
  const RoomRows rows(wanted ? wanted->roomid : 0);
  if (!rows.roomData) return Choose({});
  if (std::ranges::count(OfferedInstances(), rows.indexData) == 0) return DrawTree();
  expanded_.insert(rows.indexData);
  Choose({rows.indexData, rows.roomData});
}

// The tree

void PreRoomPlatformWindow::DrawTree() {
  const Vec2 scrolled = ui["typeList"].ScrollOffset();
  const Node all = ui["typeList"].Clear().Add("ui://PreRoom/PreRoomType");
  all.Text(LocalizedDataTool::GetString("TEAM_ALL")).Page("state", 0).Select(chosen_ == Kind{});
  all.Click([this] { Choose({}); });
  for (const TeamIndexTableData* instance : OfferedInstances()) AddFolder(*instance);
  ui["typeList"].ScrollOffset(scrolled);
}

void PreRoomPlatformWindow::AddFolder(const TeamIndexTableData& instance) {
  const Node tree = ui["typeList"], folder = tree.Add("ui://PreRoom/PreRoomType");
  folder.Text(NameOfInstance(&instance)).Page("state", WhyNotEnter(instance) ? 1 : 0);
  folder.Select(chosen_ && chosen_->instance == &instance).Click([this, &instance] { OnFolder(instance); });
  if (!expanded_.contains(&instance)) return;

  const auto addLeaf = [&](std::string_view address, Kind kind) -> Node {
    return tree.Add(address).Select(chosen_ == kind).Click([this, kind] { Choose(kind); });
  };
  addLeaf("ui://PreRoom/PreRoomInstanceAll", {&instance});
  for (const TeamRoomTableData* room : Table<TeamDataSet>().GetTeamRoomList(instance.id)) {
    const Node leaf = addLeaf("ui://PreRoom/PreRoomInstance", {&instance, room});
    leaf.Text(NameOfDifficulty(room)).Page("state", WhyLocked(*room) ? 1 : 0);
    leaf["physical"].As<ResourcesComponent>().Init(CommonEnum::StaminaId, StaminaFor(*room));
  }
}

void PreRoomPlatformWindow::OnFolder(const TeamIndexTableData& instance) {
  if (Refused(WhyNotEnter(instance)) || expanded_.erase(&instance) > 0) return DrawTree();
  expanded_.insert(&instance);
  Choose({&instance});
}

void PreRoomPlatformWindow::Choose(Kind kind) {
  const bool refused = kind.room ? Refused(WhyLocked(*kind.room)) : kind.instance && Refused(WhyLocked(*kind.instance));
  if (!refused) chosen_ = kind;
  DrawTree();
  if (refused) return;

  ui["title"].Text(kind.room       ? Format("{0}-{1}", NameOfInstance(kind.instance), NameOfDifficulty(kind.room))
                   : kind.instance ? NameOfInstance(kind.instance)
                                   : LocalizedDataTool::GetString("TEAM_ALL"));
  SendMsgPreRoomInfo(Filter());

  const TeamRoomTableData* priced = kind.room;
  if (!priced && kind.instance) {
    const auto rooms = Table<TeamDataSet>().GetTeamRoomList(kind.instance->id);
    if (!rooms.empty()) priced = rooms.front();
  }
  auto& bar = ui["ResourceBar"].As<ResourceBar>();
  bar.ClearExceptStamina();
  if (priced && priced->consumeitem != 0) bar.Add(priced->consumeitem);
}

RoomFilter PreRoomPlatformWindow::Filter() const {
  const auto [instance, room] = chosen_.value_or(Kind{});
  if (room) return {room->preroomtype, room->instanceid, room->id};
  return instance ? RoomFilter{instance->preroomtype, instance->id} : RoomFilter{};
}

// The rooms

void PreRoomPlatformWindow::ShowRooms() {
  std::vector<ServerPreRoomData> rooms = Mirror<ServerPreRoomList>().roomList;
  std::erase_if(rooms, [](const auto& room) { return !room.indexData || WhyNotEnter(*room.indexData); });
  ui.Page("teamNum", rooms.empty() ? NoRooms : RoomsListed);
  ui["roomList"].VirtualRows(rooms.size(), [rooms](int index, Node row) { DrawPreRoomItem(row, rooms[index]); });
  ui["roomList"].ScrollTo(0);
}

void PreRoomPlatformWindow::FastJoin() const {
  if (Mirror<ServerPreRoomList>().roomList.empty()) return Windows().ShowPopWarningByIndex("TEAM_FASTJOIN_NOROOM");
  SendMsgPreRoomOneKeyEnter(Filter());
}

}  // namespace vextor
