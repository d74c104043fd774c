// The popup that shows the user agreement and, on the publisher's own channel, then the privacy policy.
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
  void ShowDocument(std::string_view name, std::string_view titleKey);

  bool privacyFollows_ = false;
};

}  // namespace vextor
