#include "game/secretarea/ui/room/SecretAreaMapWindow.h"

#include "engine/ui/Stage.h"
#include "framework/windows/UIManager.h"
#include "game/bag/ui/PriceLabels.h"
#include "game/common/ui/UITool.h"
#include "game/secretarea/ModBattle_SecretArea.h"
#include "game/secretarea/SecretAreaEvents.h"
#include "game/secretarea/SecretAreaRequests.h"
#include "game/secretarea/SecretAreaTables.h"
#include "game/secretarea/ServerSecretData.h"

namespace vextor {
namespace {

using RoomState = SecretAreaRoomButton::State;

const SecretareaMapInfoTableData* RoomRow(int id) { return Table<SecretareaDataSet>().GetSecretMapInfo(id); }

}  // namespace

void SecretAreaRoomButton::Init(int type, Action picked) {
  SetType(type);
  SetState(State::Normal);
  if (type == SECRETAREA_TYPE_ENEMY_BOSS) ui.Play("boss");
  ui.Click([this, picked = std::move(picked)] {
    if (state_ != State::Next) return;
    picked();
    ui.Skip("icon").Play("Fight");
  });
}

void SecretAreaRoomButton::SetType(int type) const {
  const auto* symbol = Table<SecretareaDataSet>().GetSecretareaMapSymbolData(type);
  ui.Icon(symbol ? UITool::GetHalidomIcon(symbol->backid) : "");
}

void SecretAreaRoomButton::SetState(State state) {
  state_ = state;
  ui.Page("state", static_cast<int>(state));
  if (state == State::Next) {
    ui.Play("icon", {}, Tween::endless);
  } else {
    ui.Skip("icon");
  }
}

void SecretAreaMapWindow::OnInit() {
  Content("SecretAreaWindow", "MapWindow", "MapWindow");
  ui.OnPage("Button", [this] { OnSelectTip(); });
  ListenWhileOpen(MessageDefine::OnSelectRoadRET,
                  [this](const SecretSelectRoad& road) { OnSelectRoadRET(road.select); });
  life.Keep(Stage::Instance().resized.Connect([this] { FitMap(); }));
}

void SecretAreaMapWindow::OnHide() { Windows().textureManager.UnloadPath(UITextureManager::SecretAreaPath); }

void SecretAreaMapWindow::Refresh() {
  frame.Order(SortingOrder::popup);
  InitBackwardCallEventStack();
  ui.Page("Button", 0);
  ui["resourcesComponent"].As<ResourcesComponent>().InitLimit(ServerSecretData::secretarea_battle_moneyid(),
                                                              ServerSecretData::secretarea_battle_money_limit());
  if (auto* mode = ModBattle_SecretArea::Find()) mode->SetFree(mode->isFree());

  const auto* pictures = Table<SecretareaDataSet>().GetMapRes(args.msg.mapid);
  ui["title"].Text(pictures ? LocalizedDataTool::GetDescriptById(pictures->mapname) : "");
  if (mapId_ != args.msg.mapid) map_.Dispose();
  if (pictures && !map_) BuildMap(*pictures);
  ShowRooms();

  const bool choosing = args.nextList && !Table<SecretareaDataSet>().GetSecretMapRoomList(args.msg.mapid).empty();
  ui["des"].Show(choosing);
  if (choosing) return seconds_.Start(ui["countDown"], args.remainTime);
  seconds_.Stop(ui["countDown"]);
}

void SecretAreaMapWindow::BuildMap(const SecretareaMapResTableData& pictures) {
  mapId_ = pictures.id;
  map_ = ui.Put(Node::Create("SecretAreaWindow", pictures.lineid).Rename("map"), ui["pos"].Place());
  FitMap();

  UITextureManager& textures = Windows().textureManager;
  map_["map"].Icon(textures.GetTexture(UITextureManager::SecretAreaPath, pictures.backid));
  map_["line"].Icon(textures.GetTexture(UITextureManager::SecretAreaRoadPath, pictures.roadid));
  map_["line"].Click([this] { ui.Page("Button", 0); });
}

void SecretAreaMapWindow::FitMap() const {
  const float width = Stage::Size().x, height = map_.Size().y;
  const float narrowing = (1 - Windows().curFixRate) * width / 2;
  map_.Size({width, height}).Position({ui["pos"].Position().x - narrowing, (ui.Size().y - height) / 2});
}

void SecretAreaMapWindow::ShowRooms() {
  constexpr int firstPosition = 1;
  for (const auto& [position, row] : Table<SecretareaDataSet>().GetSecretMapRoomList(args.msg.mapid)) {
    const auto* drawn = row->roomtype == SECRETAREA_TYPE_INITRANDOM ? RoomRow(RandomRoomRealId(row->id)) : nullptr;
    if (auto* button = ButtonOf(row->id))
      button->Init((drawn ? drawn : row)->roomtype, [this, id = row->id] { OnSelect(id); });
  }
  for (const int passed : args.msg.secretroomsteps) SetState(passed, RoomState::Pass);

  const int here = args.msg.originsecretroomid;
  SetState(here, RoomState::Current);
  if (RoomRow(here) && RoomRow(here)->positionid == firstPosition) map_.Play("show");
  if (!args.nextList) return ScrollToRoom(here);

  for (const int next : *args.nextList) SetState(next, RoomState::Next);
  if (const int* first = FirstRow(*args.nextList, [this](int next) { return ButtonOf(next) != nullptr; }))
    ScrollToRoom(*first);
}

int SecretAreaMapWindow::RandomRoomRealId(int id) const {
  const auto* drawn = FirstRow(args.msg.randomRooms, [id](const auto& room) { return room.originId == id; });
  return drawn ? *drawn->realId : id;
}

SecretAreaRoomButton* SecretAreaMapWindow::ButtonOf(int roomId) const {
  const auto* row = RoomRow(roomId);
  if (!row || !map_) return nullptr;
  const std::string name = Format("place{0}", row->positionid);
  if (!map_.Supplied()) return &map_[name].As<SecretAreaRoomButton>();
  const Node place = map_.Find(name);
  return place && place.Kind() == NodeKind::Button ? &place.As<SecretAreaRoomButton>() : nullptr;
}

void SecretAreaMapWindow::SetState(int roomId, RoomState state) const {
  if (SecretAreaRoomButton* button = ButtonOf(roomId)) button->SetState(state);
}

void SecretAreaMapWindow::ScrollToRoom(int roomId) const {
  const SecretAreaRoomButton* button = ButtonOf(roomId);
  const float view = map_.Size().x, way = map_.ContentSize().x - view;
  if (button && way > 0) map_.Scroll({std::clamp((button->ui.Position().x - view / 2) / way, 0.f, 1.f), 0});
}

void SecretAreaMapWindow::OnSelect(int roomId) const {
  if (!args.show) SendSelectRoad(args.msg.room_server_id, args.msg.roomguid, args.msg.originsecretroomid, roomId);
}

void SecretAreaMapWindow::OnSelectRoadRET(int taken) const {
  if (!args.nextList) return;
  SetState(args.msg.originsecretroomid, RoomState::Pass);
  for (const int next : *args.nextList) SetState(next, next == taken ? RoomState::Current : RoomState::Normal);
}

/// The legend's pages are numbered as the symbols are.
void SecretAreaMapWindow::OnSelectTip() const {
  const auto* symbol = Table<SecretareaDataSet>().GetSecretareaMapSymbolData(ui.Page("Button"));
  const Node tips = ui["tips"].Show(symbol != nullptr);
  if (!symbol) return;
  tips["title"].Text(LocalizedDataTool::GetDescriptById(symbol->symbolid));
  tips["icon"].Icon(UITool::GetHalidomIcon(symbol->backid));
  tips["text"].Text(LocalizedDataTool::GetDescriptById(symbol->description));
}

}  // namespace vextor
