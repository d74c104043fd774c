// The popup with the login server's announcement.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/account/AccountEvents.h"

namespace vextor {

class AnnouncementWindow : public EnforceWindowOf<AnnouncementDataAgs> {
  void OnInit() override;
  void OnShown() override { OpenAnim(); }
  void Refresh() override;
};

}  // namespace vextor
