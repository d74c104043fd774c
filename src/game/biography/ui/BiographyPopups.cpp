#include "game/biography/ui/BiographyPopups.h"

#include "framework/windows/UIManager.h"
#include "game/common/NetLoadManager.h"

namespace vextor {

void PlotWarningWindow::OnInit() {
  Content("WarningWindowA", "PlotWarning");
  ui["OKButton2"].Click([this] { CloseWith(args.confirmCall); });
  ui["CancelButton"].Click([this] { CloseWith(args.cancelCall); });
  ui["btnClose"].Click([this] { Close(); });
}

void BiographyStartWindow::Refresh() {
  WhenClosed(args.end);
  ui["open"].Text(args.title);
  ui.Play("open", whileOpen.Guard([this] { Close(); }));
}

void BiographyEndindWindow::OnInit() {
  Content("PlotWindow", "EndPicWindow");
  ui["btnClose"].Click([this] { Close(); });
}

void BiographyEndindWindow::OnHide() { Windows().textureManager.UnloadPath(UITextureManager::Plot); }

void BiographyEndindWindow::Refresh() {
  ui["text"].Text(args.title);
  const Node picture = ui["endPic"].Icon("");
  if (args.pic.starts_with("http")) {
    NetLoadManager::Instance().LoadTexture(args.pic, whileOpen.Guard([picture](auto loaded) { picture.Icon(loaded); }),
                                           NetLoadManager::Keep::OnDevice);
  } else if (!args.pic.empty()) {
    picture.Icon(Windows().textureManager.GetTexture(UITextureManager::Plot, args.pic));
  }
}

}  // namespace vextor
