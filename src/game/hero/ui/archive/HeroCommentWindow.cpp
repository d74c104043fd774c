#include "game/hero/ui/archive/HeroCommentWindow.h"

#include "game/comment/ui/CommentWindow.h"
#include "game/hero/ui/archive/HeroStrategyWindow.h"

namespace vextor {

void HeroCommentWindow::OnInit() {
  Content("CommentWindow", "HeroCommentWindow");
  ui["btnClose"].Click([this] { Close(); });
  CommentWindow* comments = &ui["comment"].As<CommentWindow>();
  Listen(MessageDefine::CommentLoadFish, [comments] { comments->OnLoadingFin(); });
  Listen(MessageDefine::SendSucceed, [comments] { comments->SendSucceed(); });
  Listen(MessageDefine::TumpResult, [comments] { comments->TumpResult(); });
}

void HeroCommentWindow::Refresh() {
  ui.Page("type", "strategy");
  ui["strategy"].As<HeroStrategyWindow>().Init(args);
  ui["comment"].As<CommentWindow>().Init(args);
}

}  // namespace vextor
