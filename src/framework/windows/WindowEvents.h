// The records of the events that the window manager and the waiting screen post.
#pragma once

#include "framework/windows/WindowPage.h"

namespace vextor {

struct GuideOpenWindowArgs {
  WindowPage window = WindowPage::Null;
};
struct SoftGuideOpenWindowArgs {
  WindowPage window = WindowPage::Null;
};
struct GuideOpenEnforceWindowArgs {
  EnforceWindowPage window = EnforceWindowPage::Null;
};

/// Of SoftGuideOpenEnforceWindow and SoftGuideBackWindow.
struct SoftGuideEnforceWindowArgs {
  EnforceWindowPage window = EnforceWindowPage::Null;
};

enum class TurningStyle {
  SendTurning,       ///< a reply is awaited
  ReconnectTurning,  ///< the connection is being rebuilt
  SignInTurning,     ///< the publisher's own sign-in screen is open; the player may take their time
};

/// Opens the waiting screen, and comes back with TurningWaitOverTime.
struct TurningWaitWindowArg {
  TurningStyle style = TurningStyle::SendTurning;
};

}  // namespace vextor
