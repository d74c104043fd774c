// The dialogs of an event room and of a rest room. Both show a row of the event table; what an option brings is up to
// the server, whose reply closes them.
#pragma once

#include "game/secretarea/RoomChoices.h"
#include "game/secretarea/ui/npc/NpcDialog.h"

namespace vextor {

class DialogRoomWindow : public NpcDialog {
 public:
  DialogRoomWindow() : NpcDialog("DialogRoomWindow") {}

 private:
  void OnInit() override;
  void RunActive() override;

  void ShowEvent(int eventid);
  void SelectEvent(int index, const EventOption& option);
  void AnnounceChoice();

  struct Taken {
    EventOption option;
    int64_t held;  ///< the new amount arrives before the server's answer
  };
  std::optional<Taken> taken_;
};

class RestRoomWindow : public NpcDialog {
 public:
  RestRoomWindow() : NpcDialog("RestRoomWindow") {}

 private:
  void RunActive() override;

  void SelectEvent(int index);
  void OpenTeamPage() const;
};

}  // namespace vextor
