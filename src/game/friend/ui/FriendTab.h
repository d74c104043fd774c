// The social page's half for friends: those the player has, may find, is asked by, and has blocked.
#pragma once

#include "engine/ui/Widget.h"
#include "game/friend/FriendEvents.h"

namespace vextor {

class FriendTab : public Widget {
 public:
  /// Begins at the friends, and asks the server for them.
  void Init();

  // It hears the server between these two.
  void OnShow();
  void OnHide() { shown_.End(); }

 private:
  enum SubPage { friends, addFriends, applications, blocked };

  void OnInit() override;

  void RefreshCur();
  void RefreshFriends() const;
  void RefreshGifts() const;
  void RefreshSearchList() const;
  void RefreshApplications() const;
  void OnOperateFriendRet(const OperateFriendRetArgs& done);

  void Search();
  void ClearSearchText() const;
  void AskForRecommendations() const;

  double lastSendTime_ = 0;  // real time of the last recommendations
  Lifetime shown_;
};

}  // namespace vextor
