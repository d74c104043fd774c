#include "game/mail/ui/GiftBagWindow.h"

#include "framework/network/Answered.h"
#include "framework/windows/UIManager.h"
#include "game/mail/MailEvents.h"
#include "game/player/PlayerMessages.h"

namespace vextor {

void GiftBagWindow::OnInit() {
  Content("PersonWindow", "Giftbag");
  ui["btnClose"].Click([this] { Close(); });
  ui["headChange"].Click([this] { Send(GameMessage_CGGiftCode{.activecode = accepted_}); });
  ui["text"].Input().On(NodeEvent::Change, [this] { OnTyped(); });
  Listen(MessageDefine::OnGetGiftBag, [this](const GiftBagArg& outcome) {
    if (accepted_ != *Answered<GameMessage_CGGiftCode>().activecode) return;  // the next one is being typed
    if (outcome.getSuccess) return Close();
    Empty();
  });
}

void GiftBagWindow::OnShown() {
  Empty();
  OpenAnim();
}

void GiftBagWindow::OnTyped() {
  const auto allowed = [](char c) {
    return (c >= '0' && c <= '9') || (c >= 'A' && c <= 'Z') || (c >= 'a' && c <= 'z');
  };
  if (std::string typed = ui["text"].Text(); std::ranges::all_of(typed, allowed)) {
    accepted_ = std::move(typed);
  } else {
    ui["text"].Text(accepted_);
    Windows().ShowPopWarningByIndex("CDK_INPUT_ONLY");
  }
}

void GiftBagWindow::Empty() {
  accepted_.clear();
  ui["text"].Text("");
}

}  // namespace vextor
