#include "game/common/ui/PicExplainWindow.h"

#include "engine/Text.h"
#include "framework/tables/LocalizedDataTool.h"
#include "framework/windows/UIManager.h"

namespace vextor {

void PicExplainWindow::OnInit() {
  Content("GuideWindow", "PicExplainWindow");
  ui["picList"].Touchable(false);
  ui["btnClose"].Click([this] { Close(); });
  ui["BtnUp"].Click([this] { ShowPage(curPageNum_ - 1, Scrolling::Smoothly); });
  ui["BtnDown"].Click([this] { ShowPage(curPageNum_ + 1, Scrolling::Smoothly); });
}

void PicExplainWindow::OnHide() { Windows().textureManager.UnloadPath(UITextureManager::Guide); }

void PicExplainWindow::Refresh() {
  WhenClosed(args.closed);
  ui["picList"].Rows(args.contentString.size(), [this](int i, Node row) {
    const auto parts = Split(args.contentString[i], ',');
    const std::string_view picture = parts.size() > 1 ? parts[1] : "";
    row["icon"].Icon(Windows().textureManager.GetLocalizationTexture(UITextureManager::Guide, picture));
  });
  ShowPage(0, Scrolling::AtOnce);
}

void PicExplainWindow::ShowPage(int page, Scrolling how) {
  const int count = static_cast<int>(args.contentString.size());
  curPageNum_ = std::max(std::min(page, count - 1), 0);
  ui["picList"].ScrollTo(curPageNum_, how);
  ui.Page("state", curPageNum_ == 0 ? "first" : curPageNum_ == count - 1 ? "final" : "normal");
  ui["pageNum"].Text(Format("{0}/{1}", curPageNum_ + 1, count));
  const auto title = count > 0 ? ParseNumber<int>(Split(args.contentString[curPageNum_], ',').front()) : std::nullopt;
  ui["title"].Text(title ? LocalizedDataTool::GetString(*title) : "");
}

}  // namespace vextor
