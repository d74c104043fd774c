// The two popups of the draws that only list something.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/gacha/GachaMessages.h"
#include "game/gacha/GachaResultArgs.h"

namespace vextor {

/// The past draws, a line for each hero. It is opened with the server's reply.
class GachaRecordWindow : public EnforceWindowOf<GameMessage_GCRequestGachaRecordRET> {
  void OnInit() override;
  void OnShown() override { OpenAnim(); }
  void Refresh() override;
};

/// The portraits and frames that came with a draw. Touches pass through it to the result, which closes it.
class GachaPortraitRewardWindow : public EnforceWindowOf<GachaPortraitRewardWindowArg> {
  void OnInit() override;
  void Refresh() override { whileOpen.Run(Reveal()); }

  Routine Reveal();
};

}  // namespace vextor
