#include "game/sdk/ui/ShareWindow.h"

#include "engine/LogSystem.h"
#include "engine/draw/RichText.h"
#include "framework/GameEngine.h"
#include "framework/windows/UIManager.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "game/player/ui/IconPlayerHead.h"
#include "game/sdk/SDKUtil.h"
#include "game/sdk/ui/ShareManager.h"

namespace vextor {
namespace {

// The pages of the controllers "region", "state" and "logo".
enum class ShareRegion { Home, Overseas, Development, Other };
enum ShareState { posing, interactive };
enum ShareLogo { withoutLogo, withLogo };

ShareRegion RegionOfBuild() {
  const SdkType sdk = GameEngine::Instance().config.sdktype;
  if (!Sdk().IsDevelopment() && (sdk == SdkType::Varnel || sdk == SdkType::VarnelMyCard)) return ShareRegion::Overseas;
  if (sdk == SdkType::Tamsite) return ShareRegion::Home;
  return Sdk().IsDevelopment() ? ShareRegion::Development : ShareRegion::Other;
}

}  // namespace

void ShareWindow::OnInit() {
  AddPackage("UIRes/PlayerHeadIcon");
  Content("ShareWindow");
  ui["btnReturn"].Click([this] { Close(); });
  ui["keep"].Click([this] { SaveLocal(); });
  ui.Page("region", static_cast<int>(RegionOfBuild()));
}

void ShareWindow::Refresh() {
  const ServerPlayerData& player = Mirror<ServerPlayerData>();
  saveCashe_.reset();
  ui.Page("state", posing).Page("logo", withLogo).Skip("share");
  ui["pic"].Icon(args.texture);
  ui["playerName"].Text(EscapeTags(player.name()));
  ui["server"].Text(*Sdk().loginInfo.choosedServer.name);
  ui["palyHead"].As<IconPlayerHead>().Init(player.portrait(), player.level(), player.portraitFrame());
  ShareManager::Instance().CaptureScreenAsyn(whileOpen.Guard(std::bind_front(&ShareWindow::OnComposed, this)));
}

void ShareWindow::OnComposed(SharedPicture composed) {
  saveCashe_ = std::move(composed);
  ui.Play("share").Page("logo", withoutLogo).Page("state", interactive);
}

void ShareWindow::SaveLocal() const {
  if (!saveCashe_) return;
  const Result<> saved = ShareManager::Instance().Save(*saveCashe_);
  if (saved) return;
  LogSystem::Warn("the picture is not kept: {0}", saved.error().reason);
  Windows().ShowPopWarningByIndex("SHARE_SAVE_FAIL");
}

/// Two pictures of the screen are too large to wait in the pool.
void ShareWindow::Close() {
  args = {};
  saveCashe_.reset();
  ui["pic"].Icon("");
  ui.Page("state", posing);
  EnforceWindow::Close();
}

}  // namespace vextor
