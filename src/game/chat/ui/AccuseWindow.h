// Reporting or blocking whoever wrote a line, and the thanks for a report.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/chat/AccuseWindowArgs.h"
#include "game/friend/FriendEnums.h"

namespace vextor {

class AccuseWindow : public EnforceWindow {
  void OnInit() override;
  void OnShown() override { OpenAnim(); }
  void SetData(const EventArgs& args) override;

  void Accuse(AccusationType type);

  PlayerChatInfo accused_;
};

class ReportSuccessWindow : public EnforceWindow {
  void OnInit() override;
  void OnShown() override { OpenAnim(); }
};

}  // namespace vextor
