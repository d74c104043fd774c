// One of the two lists of partners on the chat's private tab. They share a column, and either can be folded.
#pragma once

#include "engine/ui/Widget.h"
#include "game/chat/ChatPlayerData.h"

namespace vextor {

class ChatPlayerList : public Widget {
 public:
  static constexpr std::string_view item = "ui://ChatWindow/FriendList";

  enum class Of { Recent, Friends };

  /// `chosen` runs after a tap has made a row's player the partner.
  void Show(Of kind, const std::vector<ChatPlayerPtr>& partners, int limit, Action chosen);
  void Unfold();
  void ScrollToRow(int row) const { ui["itemlist"].ScrollTo(row); }

  /// The list below, which gets what room this one leaves.
  ChatPlayerList* NextList = nullptr;

 private:
  void OnInit() override;
  bool isFold() const { return !ui["foldBtn"].Selected(); }
  void Arrange();

  float takenAbove_ = 0;
  bool isLower_ = false;
};

}  // namespace vextor
