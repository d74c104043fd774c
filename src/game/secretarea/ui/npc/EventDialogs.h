// The dialogs of an event room and of a rest room. Both show a row of the event table; what an option brings is up to
// the server, whose reply closes them.
#pragma once

#include "game/secretarea/ui/npc/NpcDialog.h"

namespace vextor {

struct EventOption;

class DialogRoomWindow : public NpcDialog {
 public:
  DialogRoomWindow() : NpcDialog("DialogRoomWindow") {}

 private:
  void OnInit() override;
  void RunActive() override;

  void ShowEvent(int eventid);
  void SelectEvent(int index, const EventOption& option) const;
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
