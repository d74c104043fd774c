#include "game/update/ui/LogoWindow.h"

namespace vextor {

void LogoWindow::OnInit() {
  AddPackage("NoUpdate/ResUpdate");
  Window::Content("ResUpdate", "LogoWindow");
  pane.FullScreen();
  ui["btnSkip"].Click([this] { Finish(); });
}

void LogoWindow::OnShown() {
  whileShown.After(0, [this] { Finish(); });  // no edition has such a movie, and a missing one reports its end
}

void LogoWindow::Finish() {
  whileShown.End();
  PostEvent(MessageDefine::LogoFinish);
}

}  // namespace vextor
