// Shows for a moment which battle items the room server has drawn, and where in the bag the new one has gone.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/secretarea/SecretRoomMessages.h"

namespace vextor {

class DrawBattleItemWindow : public EnforceWindowOf<GameMessage_RCSecretAreaStartItemRET> {
 public:
  // For a script that lets the player choose among the cards. The popup itself sends nothing.

  /// The card counts from 0. With a full bag, the slot to give up is tapped next.
  void OnSelectBuffItem(int card);
  /// The choice has been accepted; with seconds left, the count-down begins anew.
  void SecretStartAreaSelectItemGet(int countdown);

  int curSelect = 0;
  bool startDelItem = false;  ///< the bag waits for that tap

 private:
  void OnInit() override;
  void Refresh() override;
  void InitSelectBuffList() const;
  void InitBuffList();
  void StartCountDown();
  void AwaitSlot(bool waiting);
  std::vector<Node> Cards() const { return ui.Family("BuffCard{0}", 3); }

  RoutineHandle countDown_;
};

}  // namespace vextor
