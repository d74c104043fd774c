#include "game/sdk/ui/Sharing.h"

#include "engine/device/Device.h"
#include "framework/GameEngine.h"
#include "framework/tables/ConstantTables.h"
#include "game/sdk/ui/ShareManager.h"

namespace vextor {

void ShareButton::Init(Action share) {
  const SystemConfig& config = GameEngine::Instance().config;
  const bool jointOperation =
      config.useSdk && config.sdktype == SdkType::Veruriv && Device::Facts().platform == PlatformKind::Android;
  const auto* allowed = Table<ConstantDataSet>().GetConstantLocalDataByName("switch_share_button");
  ShowBtn(allowed && allowed->value == "1" && !jointOperation);
  ui.Click(std::move(share));
}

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
