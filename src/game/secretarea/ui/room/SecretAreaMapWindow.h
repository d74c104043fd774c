// The map of a run: to look at, or to choose the next room on.
#pragma once

#include "engine/ui/Widget.h"
#include "framework/windows/EnforceWindow.h"
#include "game/secretarea/SecretAreaRoomData.h"
#include "game/secretarea/ui/room/SecondsLabel.h"

namespace vextor {

struct SecretareaMapResTableData;

/// A room on the map.
class SecretAreaRoomButton : public Widget {
 public:
  static constexpr std::string_view item = "ui://SecretAreaWindow/PlaceComponent";

  enum class State { Normal, Pass, Current, Next };

  /// `type` is a SecretAreaRoomType. `picked` is called for a tap while it is one of the next.
  void Init(int type, Action picked);
  void SetType(int type) const;
  void SetState(State state);

 private:
  State state_ = State::Normal;
};

class SecretAreaMapWindow : public EnforceWindowOf<SecretAreaMapWindowArgs> {
 public:
  bool IsOpaqueFullScreen() override { return true; }

 private:
  void OnInit() override;
  void OnHide() override;
  void Refresh() override;
  void BuildMap(const SecretareaMapResTableData& pictures);
  /// To the whole width of the screen.
  void FitMap() const;
  void ShowRooms();
  void ScrollToRoom(int roomId) const;
  void OnSelect(int roomId) const;
  void OnSelectRoadRET(int taken) const;
  void OnSelectTip() const;

  int RandomRoomRealId(int id) const;
  /// Null for a room that the tables or the map lack.
  SecretAreaRoomButton* ButtonOf(int roomId) const;
  void SetState(int roomId, SecretAreaRoomButton::State state) const;

  Node map_;
  int mapId_ = 0;
  SecondsLabel seconds_;
};

}  // namespace vextor
