#include "game/battle/ui/BattleClocks.h"

#include "framework/tables/ConstantDataTool.h"
#include "game/battle/mode/ModBattle.h"

namespace vextor {

BattleClocks::BattleClocks(Node screen, ModBattle& battle, Action runningOut)
    : ScreenPart(std::move(screen), battle), runningOut_(std::move(runningOut)) {
  CloseCutTime();
}

void BattleClocks::UpdataCountTime() {
  CloseCutTime();
  const auto* round = mode.GetCurRoundInfo();
  if (!round || round->countDown < 1 || mode.isAuto) return;
  const double left = *round->countDown - static_cast<double>(std::trunc(*round->queTime));
  if (!(left >= 1)) return;
  const double most = ConstantDataTool::GetIntVal("battle_pvp_countdown");
  counting_.Restart(ui.Life(), CountDown(static_cast<int>(std::min(left, most))));
}

Routine BattleClocks::CountDown(int seconds) {
  const int redFrom = ConstantDataTool::GetIntVal("battle_pvp_countdown_red");
  ui["groupTimes"].Show();
  for (; seconds >= 1; --seconds) {
    ui.Page("CountDown", seconds <= redFrom ? "red" : "normal")["countDown"].Show().Text(seconds);
    if (seconds == 1) runningOut_();
    co_await Seconds(1, TimeBase::Real);
  }
  CloseCutTime();
}

void BattleClocks::CloseCutTime() {
  counting_.Stop();
  ui["countDown"].Hide();
  ui["groupTimes"].Hide();
}

void BattleClocks::UpdataCreazyTime() const {
  const auto* round = mode.GetCurRoundInfo();
  if (!round) return;
  const int rounds = round->bossCreazyRemainingRounds;
  const bool close = rounds <= ConstantDataTool::GetIntVal("battle_pve_rage_alarm_red");
  ui["rage"].Show(rounds > 0).Page("state", rounds < 1 ? "none" : close ? "red" : "normal")["num"].Text(rounds);
}

}  // namespace vextor
