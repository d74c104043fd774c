// The mailbox: the letters on the left, the chosen one with its attachments on the right.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/mail/ServerMailList.h"

namespace vextor {

class MailWindow : public EnforceWindow {
  void OnInit() override;
  void OnShown() override;
  void SetData(const EventArgs&) override;

  void ListFromTop();
  bool KeepLetter();
  void UpdateList();
  void Choose(int place);
  void ShowContext() const;
  void OnReward() const;
  void OnDelMail();

  std::vector<MailPtr> listed_;
  MailPtr chosen_;
  bool opening_ = false;  // until the fresh list has come, of which it then shows all, or the player filters it
};

}  // namespace vextor
