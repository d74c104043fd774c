#include "game/common/ui/Sharing.h"

#include "framework/GameEngine.h"
#include "game/common/ui/SmallWidgets.h"
#include "game/sdk/ui/ShareManager.h"

namespace vextor {

void OfferSharing(const Node& button, Action share) {
  auto& shareButton = button.As<ShareButton>();
  shareButton.Init(std::move(share));
  if (!GameEngine::Instance().useShareService) shareButton.ShowBtn(false);
}

void ShareScreenWithout(std::vector<Node> controls) {
  std::erase_if(controls, [](const Node& control) { return !control.Shown(); });
  for (const Node& control : controls) control.Hide();
  ShareManager::Instance().OpenShareWindow([controls] {
    for (const Node& control : controls) control.Show();
  });
}

}  // namespace vextor
