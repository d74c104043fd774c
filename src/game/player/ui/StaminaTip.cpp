/*
 * Places the stamina tip beside a given position and, once a second while it is shown, rewrites
 * the times until the next recovery and until stamina is full. A touch on the stage closes it.
 */
#include "game/player/ui/StaminaTip.h"

#include "engine/Capped.h"
#include "engine/ui/Stage.h"
#include "framework/time/TimeDataTool.h"
#include "game/common/CommonEnum.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"

namespace vextor {

void TipStrengthTimeWindow::OnShown() {
  whileShown.Keep(Stage::Instance().touched.Connect([this](const Node&) { Close(); }));
  whileShown.Run(CountDown());
}

void TipStrengthTimeWindow::Refresh() {
  const Node tip = ui["StrengthTip"];
  // Centred on the position, but pushed left where its right edge would leave the stage: on a
  // stage 1000 wide, a tip 200 wide asked for at 950 starts at 800, not 850.
  const float left = std::min(args.rootPos.x - tip.Size().x / 2, Stage::Size().x - tip.Size().x);
  tip.Position(ui.FromRoot({left, args.rootPos.y}));
}

Routine TipStrengthTimeWindow::CountDown() const {
  for (;; co_await Seconds(1)) RefreshTime();
}

void TipStrengthTimeWindow::RefreshTime() const {
  const ServerPlayerData& player = Mirror<ServerPlayerData>();
  const int64_t lacking = CappedDifference<int64_t>(player.maxStamina(), player.GetCurrenyCount(CommonEnum::StaminaId));
  const Node tip = ui["StrengthTip"].Page("full", lacking > 0 ? 0 : 1);
  if (lacking <= 0) return;

  const auto show = [&](const Node& text, int64_t steps) {
    const std::string left = TimeDataTool::GetRemainTimeShow(TimeDataTool::GetDateTime(
        CappedSum(*player.playerData.laststaminarecover, CappedProduct(steps, player.manual_overtime()))));
    if (!left.empty()) text.Text(left);  // else it is due, and the server has yet to say so
  };
  show(tip["NextTimeNum"], 1);
  // Rounds up to whole steps: 11 lacking at 5 a step gives 10 / 5 + 1 = 3. The max guards the
  // division against a step of 0.
  show(tip["AllTimeNum"], (lacking - 1) / std::max(player.manual_overtime_num(), 1) + 1);
}

}  // namespace vextor
