/*
 * Shows a confirm-or-cancel dialog unless one with the same text still waits for its answer. The
 * dialog's three callbacks share ownership of the text while the list only watches it, so an entry
 * expires by itself once those callbacks are gone.
 */
#include "game/common/OpenQuestions.h"

#include "framework/windows/UIManager.h"

namespace vextor {

void OpenQuestions::Ask(std::string text, Action confirm, Action cancel, Action close) {
  const bool anyOpen = Windows().IsEnforceWindowOpen(EnforceWindowPage::WarningWindow);
  std::erase_if(texts_, [=](const auto& asked) { return !anyOpen || asked.expired() || asked.lock()->empty(); });
  if (std::ranges::any_of(texts_, [&](const auto& asked) { return *asked.lock() == text; })) return;

  const auto asked = std::make_shared<std::string>(text);
  texts_.push_back(asked);
  // The text is cleared before the answer runs, so that the answer itself may ask the same
  // question again.
  const auto answered = [&](Action answer) {
    return [asked, answer = std::move(answer)] {
      asked->clear();
      if (answer) answer();
    };
  };
  Windows().ShowWarning({.text = std::move(text),
                         .style = WarningStyle::ConfirmCancel,
                         .confirmCall = answered(std::move(confirm)),
                         .cancelCall = answered(std::move(cancel)),
                         .closeCall = answered(std::move(close))});
}

}  // namespace vextor
