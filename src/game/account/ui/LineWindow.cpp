#include "game/account/ui/LineWindow.h"

#include "engine/Random.h"
#include "framework/network/NetworkSystem.h"
#include "framework/tables/LocalizedDataTool.h"

namespace vextor {
namespace {

// Seconds between two guesses. Uneven steps look like people leaving.
constexpr float shortestStep = 1, longestStep = 2.5;

}  // namespace

void LineWindow::OnInit() {
  Content("LoginWindow", "LineWindow");
  ui["btnOk"].Click([this] { Close(); });
}

void LineWindow::Refresh() {
  ui["textLineNum"].Text("");
  ui["textTime"].Text("");
  whileOpen.Run(CountDown(TimeDataTool::GetCurrentTime() + std::chrono::seconds(args.waitTime)));
}

void LineWindow::Close() {
  NetworkSystem::Instance().Disconnect();
  PostEvent(MessageDefine::OnGameServerLoginFail);
  EnforceWindow::Close();
}

Routine LineWindow::CountDown(DateTime end) {
  co_await NextFrame();
  while (TimeDataTool::GetCurrentTime() < end) {
    ui["textLineNum"].Text(LocalizedDataTool::GetStringWithFormat("LOGIN_LINEUP_RANK", PlayersAhead(end)));
    ui["textTime"].Text(TimeDataTool::RemainTimeShow(end));
    co_await Seconds(Random::Range(shortestStep, longestStep));
  }
  if (args.callback) args.callback();
  EnforceWindow::Close();
}

int LineWindow::PlayersAhead(DateTime end) const {
  const double secondsLeft = TimeDataTool::DiffSeconds(TimeDataTool::GetCurrentTime(), end) + Random::Range(-1.f, 1.f);
  const double guess = secondsLeft / std::max(args.waitTime, 1) * args.playerNum;
  return static_cast<int>(std::clamp<double>(guess, 0, std::numeric_limits<int>::max()));
}

}  // namespace vextor
