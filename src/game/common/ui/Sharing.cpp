#include "game/common/ui/Sharing.h"

#include "engine/draw/Picture.h"
#include "engine/ui/Stage.h"
#include "framework/GameEngine.h"
#include "framework/windows/UIManager.h"
#include "game/common/ui/SmallWidgets.h"

namespace vextor {

void OfferSharing(const Node& button, Action share) {
  auto& shareButton = button.As<ShareButton>();
  shareButton.Init(std::move(share));
  if (!GameEngine::Instance().useShareService) shareButton.ShowBtn(false);
}

void ShareScreenWithout(std::vector<Node> controls) {
  std::erase_if(controls, [](const Node& control) { return !control.Shown(); });
  for (const Node& control : controls) control.Hide();
  const ShareWindowArg capture{std::make_shared<Picture>(Stage::Root().Photograph(Stage::PixelsPerUnit()))};
  for (const Node& control : controls) control.Show();
  Windows().OpenEnforceWindow(EnforceWindowPage::ShareWindow, capture);
}

}  // namespace vextor
