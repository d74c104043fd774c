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
  if (!args.target.targetWin.empty()) whileShown.After(0, [this] { MarkTarget(); });
  player_->Play(Table<StoryDataSet>().GetStoryData(args.dialogId), [this] { Close(); });
}

void GuideDialogWindow::MarkTarget() {
  const Node target = FindGuideTarget(args.target);
  if (!target) return ReportMissing(args.target);
  if (!args.target.effect.empty())
    effect_.Position(ui.FromRoot(PointOf(target, GuideKind::Hard))).Effect(args.target.effect);
}

}  // namespace vextor
