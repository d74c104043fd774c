// What the popups share in which a room's figure speaks: the figure, its words, the player's money and the options.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/secretarea/SecretAreaRoomData.h"

namespace vextor {

struct SecretareaEventTableData;

class NpcDialog : public EnforceWindow {
 public:
  /// Over the battlefield, and under all else that a room opens.
  static constexpr int order = 1;

  /// Without a record it goes on with the one that it has.
  void SetData(const EventArgs& args) override;

  void OnCloseButton() { EnforceWindow::Close(); }
  void RefreshRestTime(int seconds);

 protected:
  /// `item` names the content and the pane within it.
  explicit NpcDialog(std::string_view item) : item_(item) {}

  void OnInit() override;
  /// There is a record.
  virtual void RunActive() {}

  GameMessage_RCStartSecretAreaRoomRET& Room() const { return data->room->msgStartRoom; }

  /// Its text, its figure and the money. Null leaves the popup empty.
  void ShowSpeaker(const SecretareaEventTableData* event) const;
  /// Gives the holder, at the size that the constants want.
  Node ShowFigure(const std::string& animID) const;
  void ShowMoney(const Node& counter) const;

  std::optional<SecretAreaRoomData> data;

 private:
  std::string_view item_;
};

}  // namespace vextor
