// Inviting others into the player's team room, and being invited into theirs.
#pragma once

#include <set>

#include "framework/windows/EnforceWindow.h"
#include "game/friend/ServerFriendData.h"
#include "game/room/RoomEvents.h"

namespace vextor {

class PreRoomInvitationWindow : public EnforceWindow {
 public:
  void SetData(const EventArgs&) override { SelectPage(); }

 private:
  enum Page { Friends, Guild, Recent };

  struct Candidate {
    FriendInfo card;
    FriendPtr known;  ///< with it, a tap on the head opens the player's menu
  };

  void OnInit() override;
  void OnShown() override { OpenAnim(); }

  void SelectPage();
  void AskForList();
  void OnListArrived(Page page);
  void ShowCandidates(std::vector<Candidate> candidates);
  void DrawCandidate(const Node& row, const Candidate& candidate);
  InvitaState StateOf(int64_t guid) const;

  std::set<int64_t> inviteList_, rejectList_;  // while this list is shown
};

class ReceivePreRoomInvitationWindow : public EnforceWindowOf<ReceivePreRoomInvitationWindowArgs> {
  void OnInit() override;
  void OnShown() override { OpenAnim(); }
  void Refresh() override;

  void Answer(InviteReply reply);
  Routine AwaitAnswer();

  bool answered_ = false;  // others may lie below, whose inviters still wait
};

}  // namespace vextor
