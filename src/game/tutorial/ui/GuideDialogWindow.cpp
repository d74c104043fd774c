#include "game/tutorial/ui/GuideDialogWindow.h"

#include "game/tutorial/ui/PointerWindows.h"

namespace vextor {

void GuideDialogWindow::OnInit() {
  Content("GuideWindow", "DialogWindow");
  player_.emplace(ui, DialogManner::Guide());
  effect_ = ui.Put(Node::Create(), 0).Touchable(false);
}

void GuideDialogWindow::OnHide() { player_->Release(); }

/// What had covered it has ended the dialog; it begins anew.
void GuideDialogWindow::ShowAgain() {
  Show();
  Refresh();
}

void GuideDialogWindow::Refresh() {
  WhenClosed(args.end);
  args.opened.Tell(whileOpen.Token());
  effect_.Clear();
  ui["mask"].Show(args.target.targetWin.empty());
  if (!args.target.targetWin.empty()) whileShown.Run(MarkTarget());
  player_->Play(Table<StoryDataSet>().GetStoryData(args.dialogId), [this] { Close(); });
}

Routine GuideDialogWindow::MarkTarget() {
  constexpr double patience = 3;
  const auto target = [this] { return FindGuideTarget(args.target); };
  co_await NextFrame();
  for (double waited = 0; !target().OnScreen() && waited < patience; waited += Time::Delta(TimeBase::Real))
    co_await NextFrame();
  if (!target().OnScreen()) co_return ReportMissing(args.target);

  if (args.target.effect.empty()) co_return;
  effect_.Effect(args.target.effect);
  for (;; co_await EndOfFrame()) effect_.Position(ui.FromRoot(PointOf(target(), GuideKind::Hard)));
}

}  // namespace vextor
