#include "game/account/ui/LoadingWindow.h"

#include "engine/Random.h"
#include "engine/scene/Figure.h"
#include "framework/resources/AssetPath.h"
#include "framework/tables/ConstantDataTool.h"
#include "framework/tables/InterfaceTables.h"
#include "framework/tables/LocalizedDataTool.h"
#include "framework/windows/UIManager.h"
#include "game/battle/BattleMessages.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "game/story/LevelTables.h"

namespace vextor {
namespace {

constexpr int full = 100;
constexpr int sparklesAbove = 30;
constexpr float glideSeconds = 0.3f;

/// The bar's value for a step: a little off the even share, so that it does not look counted.
int BarAt(const LoadingWindowArgs& progress) {
  const bool login = progress.processType == LoadinProcessType::ProcessType_Login;
  const int step = login ? static_cast<int>(progress.fetchServerDataState) : static_cast<int>(progress.loadingState);
  const int steps =
      login ? static_cast<int>(ServerDataType::ServerDataMax) : static_cast<int>(LoadingBattleStateEnum::LoadEnd);
  const int even = (step * full + steps - 1) / steps;
  const int spread = full / steps / 2;
  return even > 0 && even < full ? even + Random::Range(-spread, spread) : even;
}

const LevelInfoData* LevelOf(const EventModTransmitArgs& request) {
  const auto* battle = request.args.As<GameBattle_Init>();
  return battle ? Table<LevelDataSet>().GetLevelInfo(battle->configId) : nullptr;
}

}  // namespace

void LoadingWindow::OnInit() {
  Content("LoadingWindow", "LoadingWindow", "LoadingWindow_Fit");
  pane.FullScreen();
  ui.FullScreen();
  ui["progress"].Value(0, full);
  ui["state"].Text("");
  ui["teamLoading"].Hide();
  isProtectWindow = true;
  isNonResponseWindow = false;
  Listen(MessageDefine::ChangeLoadingState, &LoadingWindow::OnChangeLoadingState);
}

void LoadingWindow::OnShown() {
  const ServerPlayerData& player = Mirror<ServerPlayerData>();
  const bool login = request_.type == ModType::FetchData;
  const bool door = login && player.AchieveCheckpoint(ConstantDataTool::GetIntVal("initial_novice_end"));

  ui.Page("type", door ? "begin" : login || IsBattle(request_.type) ? "battle" : "normal");
  ui["progress"].Show(request_.type != ModType::MainCity && !player.isReviewSwitch());
  if (door) ShowDoor();
  ShowPictureAndTip(door);
}

void LoadingWindow::OnHide() { Windows().textureManager.UnloadPath(UITextureManager::Loading); }

/// The city gate, still shut; the city page opens the same gate.
void LoadingWindow::ShowDoor() {
  const auto door = std::make_shared<Figure>(AssetPath::UISpine("MainCityDoor"));
  door->Pose("a", 0);
  ui["LoadingdoorSpine"].Host(door);
}

void LoadingWindow::ShowPictureAndTip(bool behindDoor) {
  const auto& table = Table<LoadingDataSet>();
  const LevelInfoData* level = LevelOf(request_);
  const std::string occasion = request_.type == ModType::FetchData ? "login" : "common";

  std::string picture = level ? table.RandLoadingPicStr(level->loadingpic) : "";
  if (picture.empty()) picture = table.RandLoadingPicStr(ConstantDataTool::GetListInt(occasion + "_loadingpic"));
  if (!behindDoor && !picture.empty()) {
    ui["LoadingBack"].Icon(Windows().textureManager.GetLocalizationTexture(UITextureManager::Loading, picture));
  }

  int tip = level ? table.RandLoadingTipsDes(level->loadingtips) : 0;
  if (tip == 0) tip = table.RandLoadingTipsDes(ConstantDataTool::GetListInt(occasion + "_loadingtips"));
  ui["groupTips"].Show(tip > 0);
  if (tip > 0) ui["textTips"].Text(LocalizedDataTool::GetString(tip));
}

void LoadingWindow::OnChangeLoadingState(const LoadingWindowArgs& progress) {
  const Node bar = ui["progress"];
  const int target = BarAt(progress);
  ui["state"].Hide();
  const Tween glide = bar.ValueTo(target, glideSeconds);
  if (target > sparklesAbove) bar["holder"].Effect("ui_jindutiao_texiao");
  if (target < full || !progress.othersLoading || !bar.Shown()) return;
  glide.Then([this, bar] {
    bar.Hide();
    ui["teamLoading"].Show();
  });
}

}  // namespace vextor
