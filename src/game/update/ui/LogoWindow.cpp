#include "game/update/ui/LogoWindow.h"

#include "framework/movies/MovieVideoTool.h"

namespace vextor {

void LogoWindow::OnInit() {
  AddPackage("NoUpdate/ResUpdate");
  Window::Content("ResUpdate", "LogoWindow");
  pane.FullScreen();
  ui["btnSkip"].Click([] { MovieVideoTool::Instance().End(); });
}

void LogoWindow::OnShown() {
  const auto finish = [] { PostEvent(MessageDefine::LogoFinish); };
  MovieVideoTool::Instance().PlayVideo("logo", finish, MovieRelease::Delayed)->ShowIn(ui["logo"]);
}

void LogoWindow::OnHide() { MovieVideoTool::Instance().Stop(); }

}  // namespace vextor
