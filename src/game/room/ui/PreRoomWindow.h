// The player's own team room while its members gather, and the menu for one of them.
#pragma once

#include "engine/ui/Widget.h"
#include "framework/windows/EnforceWindow.h"
#include "game/room/ServerPreRoomList.h"

namespace vextor {

class LeaderHero;

/// One place of the room, with its player.
class PreRoomMember : public Widget {
 public:
  static constexpr std::string_view item = "ui://PreRoom/PreRoomMember";

  /// `roomMaster`: the player is.
  void Init(const ServerPreRoomPlayerData& member, bool roomMaster);

 private:
  /// The room does not tell whom the others play.
  void ShowFigure(const std::shared_ptr<LeaderHero>& leader);

  std::pair<std::string, int> figure_;
};

class PreRoomWindow : public EnforceWindow {
 public:
  void SetData(const EventArgs&) override;

 private:
  void OnInit() override;
  void OnShown() override;

  void TakeRoom();
  void ShowTypeInfo() const;
  void ShowMembers() const;
  void ShowTimeLeft() const;
  Routine CountDown();

  void OnReadyButton();
  void OnStartButton();
  void OnOnAutoButton();
  /// The day and the bags; `goOn` runs if the player gets past them.
  void AfterCommonChecks(Action goOn);
  bool CanPayForRoom() const;
  void AskToLeave();

  void OnRoomUpdate();

  std::shared_ptr<ServerMyRoomData> myRoomData_;  // the room shown, to tell what an update has changed
};

class PreRoomPlayerMenuWindow : public EnforceWindow {
 public:
  void SetData(const EventArgs& args) override;

 private:
  void OnInit() override;

  int64_t playerGuid_ = 0;
};

}  // namespace vextor
