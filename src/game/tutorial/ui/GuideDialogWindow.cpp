#include "game/tutorial/ui/GuideDialogWindow.h"

#include "framework/windows/WindowTargets.h"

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
  effect_.Clear();
  ui["mask"].Show(args.targetWin.empty());
  if (!args.targetWin.empty()) whileShown.After(0, [this] { MarkTarget(); });
  player_->Play(Table<StoryDataSet>().GetStoryData(args.dialogId), [this] { Close(); });
}

void GuideDialogWindow::MarkTarget() {
  const Node target = GetChildGObj(args.targetWin, args.targetChild);
  if (!target) return LogSystem::Error("guide: no node {0} in {1}", args.targetChild, args.targetWin);
  if (!args.effect.empty()) effect_.Position(ui.FromRoot(GetChildPos(target, GuideKind::Hard))).Effect(args.effect);
}

}  // namespace vextor
