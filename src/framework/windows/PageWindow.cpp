#include "framework/windows/PageWindow.h"

#include "framework/Client.h"
#include "framework/windows/UIManager.h"
#include "framework/windows/WindowEvents.h"

namespace vextor {

void PageWindow::Close() {
  if (Windows().GetCurPageWindow() == this) Windows().OpenBackWindowPage();
}

void PageWindow::ShowAgain() {
  Show();
  if (!IsDisposed()) Refresh();
}

void PageWindow::Announce() {
  if (!Client::Instance().windows.loggedIn()) return;
  PostEvent(MessageDefine::GuideOpenWindow, GuideOpenWindowArgs{selfPage_});
  PostEvent(MessageDefine::SoftGuideOpenWindow, SoftGuideOpenWindowArgs{selfPage_});
}

}  // namespace vextor
