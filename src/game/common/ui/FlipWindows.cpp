/*
 * Shows two page pictures in a layout and plays its transition from one to the other. The side
 * picks both: "R" loads "RFastFlipWindow" and plays "R_FastFlip", whose end calls OnShown.
 */
#include "game/common/ui/FlipWindows.h"

#include "framework/windows/UIManager.h"

namespace vextor {

void FlipWindow::OnInit() {
  Content(side_ + "FastFlipWindow");
  frame.Order(SortingOrder::cover);
}

void FlipWindow::Play(WindowPage neighbour, const Photograph& curTex, const Photograph& nexTex) {
  neighbour_ = neighbour;
  Show();
  ui["BookBackA01"].Icon(curTex);
  for (const char* ofNeighbour : {"BookBackA07B", "BookBackA00B"}) ui[ofNeighbour].Icon(nexTex);
}

void FlipWindow::DoShowAnimation() {
  ui.Play(side_ + "_FastFlip", [this] { OnShown(); });
}

void FlipWindow::OnShown() {
  // Another page may have become current during the transition; then none is told.
  if (PageWindow* page = Windows().GetCurPageWindow(); page && page->SelfPage() == neighbour_) page->OnCurrent();
  if (IsShowing()) Hide();
}

}  // namespace vextor
