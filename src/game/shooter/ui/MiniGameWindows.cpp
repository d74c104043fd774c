#include "game/shooter/ui/MiniGameWindows.h"

#include "framework/GameEngine.h"
#include "framework/tables/LocalizedDataTool.h"
#include "game/shooter/scene/ModMiniGame.h"

namespace vextor {

void MiniGameWindow::OnInit() {
  Content("GameWindow");
  ui["btnUp"].Click([] { PostEvent(MessageDefine::OnMiniGameButtonUp); });
  ui["btnDown"].Click([] { PostEvent(MessageDefine::OnMiniGameButtonDown); });
  AddBackwardCallEventStackByBtn(ui["btnQuit"].Click([this] {
    PostEvent(MessageDefine::OnMiniGameQuit);
    if (GameEngine::Instance().IsInMainCity()) Close();  // a script has opened the page without its game
  }));
  Listen(MessageDefine::OnMiniGameScoreUpdate, &MiniGameWindow::SetScore);
}

void MiniGameWindow::InitData(const EventArgs&) {
  countingUp_.Kill();
  ShowScore(0);
}

void MiniGameWindow::SetScore(const IntArg& total) {
  constexpr float seconds = 0.4f;
  countingUp_.Kill();
  countingUp_ = Animate<double>(shownScore_, total.intValue, seconds, [this](double score) { ShowScore(score); });
  countingUp_.While(life.Token());
}

void MiniGameWindow::ShowScore(int score) {
  shownScore_ = score;
  ui["title"].Text(score);
}

void MiniGameEndWindow::OnInit() {
  Content("GameWindow", "WarningWindowA");
  AddBackwardCallEventStackByBtn(ui["OKButton1"].Click(ModMiniGame::Quit));
}

void MiniGameEndWindow::Refresh() {
  ui["Des01"].Text(LocalizedDataTool::GetString(args.boolValue ? "MINIGAME_WIN" : "MINIGAME_LOSS"));
  ui["Des02"].Text(LocalizedDataTool::GetString("MINIGAME_SCORE") + std::to_string(args.intValue));
}

}  // namespace vextor
