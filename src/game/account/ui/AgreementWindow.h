// The popup that shows the user agreement and, on the publisher's own channel, the privacy policy too.
#pragma once

#include "framework/windows/EnforceWindow.h"

namespace vextor {

struct AgreementWindowArgs {
  std::function<void(bool agreed)> answered;  ///< not called if the popup is just closed
};

class AgreementWindow : public EnforceWindowOf<AgreementWindowArgs> {
  void OnInit() override;
  void OnShown() override { OpenAnim(); }
  void Refresh() override;
  void Agree();
  void Answer(bool agreed);
  void ShowDocument() const;

  struct Document {
    const char *text, *titleKey;
  };
  std::vector<Document> unread_;  // the first is on the screen
};

}  // namespace vextor
