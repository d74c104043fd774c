#include "game/shooter/scene/ModMiniGame.h"

#include "engine/device/Display.h"
#include "engine/device/Input.h"
#include "engine/scene/Scene.h"
#include "engine/scene/SceneAssets.h"
#include "framework/audio/AudioManager.h"
#include "framework/network/DispatchPause.h"
#include "framework/windows/BackKey.h"
#include "framework/windows/UIManager.h"
#include "game/battle/BattleConst.h"
#include "game/battle/field/BackGroundManager.h"
#include "game/battle/field/CameraZ.h"
#include "game/common/LoadingWindowArgs.h"
#include "game/shooter/scene/ShooterLooks.h"

namespace vextor {
namespace {

/// So that no frame of the game waits for a newcomer's pictures.
Routine PreloadShooterFigures() {
  std::set<std::string> paths{FighterInScene::FigurePath(MiniAvatar_Main::avatarName)};
  for (const MiniGameEnemyData& enemy : Table<MiniGameDataSet>().enemyDatas)
    paths.insert(FighterInScene::FigurePath(enemy.avatarname));
  paths.erase("");
  for (const std::string& path : paths) co_await SceneAssets::Instance().figures.Preload(path);
}

}  // namespace

ModMiniGame::~ModMiniGame() {
  life.End();
  CameraZ::Instance().ReturnToRest();
}

void ModMiniGame::Init(const EventArgs&) {
  Listen(MessageDefine::OnMiniGameQuit, [] { Quit(); });
  Listen(MessageDefine::TransmitMod, &ModMiniGame::OnLeaving);
  life.Run(LoadResAsync());
}

Routine ModMiniGame::LoadResAsync() {
  const auto announce = [](LoadingBattleStateEnum step) {
    InvokeEvent(MessageDefine::ChangeLoadingState, LoadingWindowArgs::At(step));
  };
  const DispatchPause pause;
  announce(LoadingBattleStateEnum::LoadingStart);
  co_await NextFrame();

  announce(LoadingBattleStateEnum::LoadBackground);
  Wait leastTime = Seconds(BattleConst::LOADING_PROGRESS_TIME);
  co_await PreloadShooterFigures();
  co_await leastTime;

  BackGroundManager::Instance().Init(Table<MiniGameDataSet>().GetIntVal("background"));
  FrameLanes();
  life.Keep(Display::Instance().resized.Connect([this] { FrameLanes(); }));
  bars_ = UIPackages::Instance().AddPackage("UIRes/BattleUI");
  announce(LoadingBattleStateEnum::LoadUI);
  co_await Seconds(BattleConst::LOADING_PROGRESS_TIME);

  Start();
}

void ModMiniGame::Start() {
  const MiniGameDataSet& tables = Table<MiniGameDataSet>();
  PostEvent(MessageDefine::TransmitModEnd);
  game_.emplace(tables, static_cast<ShooterView&>(*this));
  ticking_ = true;
  Listen(MessageDefine::OnMiniGameButtonUp, [this] { game_->TryMoveUp(); });
  Listen(MessageDefine::OnMiniGameButtonDown, [this] { game_->TryMoveDown(); });
  life.Keep(Input::Instance().key.Connect([this](const KeyEvent& event) { OnKey(event); }));
  life.Keep(BackKeyToWindows());
  AudioManager::Instance().PlayMusic(tables.GetStrVal("bgm"));
  Windows().OpenWindow(WindowPage::MiniGameWindow);
}

void ModMiniGame::OnKey(const KeyEvent& event) {
  if (event.repeated) return;
  if (event.key == Key{'w'}) (event.down ? keys_.upPressed : keys_.upReleased) = true;
  if (event.key == Key{'s'} && event.down) keys_.downPressed = true;
}

void ModMiniGame::Tick() {
  if (!ticking_) return;
  const Keys keys = std::exchange(keys_, {});
  if (keys.upPressed) {
    game_->TryMoveUp();
  } else if (keys.downPressed && !keys.upReleased) {
    game_->TryMoveDown();
  }
  game_->Tick(Time::Delta());
}

void ModMiniGame::Quit() {
  PostEvent(MessageDefine::TransmitMod, EventModTransmitArgs{.type = ModType::MainCity, .fromType = ModType::MiniGame});
}

/// The mode lasts until the loading screen covers it. Meanwhile its game must neither begin nor end.
void ModMiniGame::OnLeaving() {
  ticking_ = false;
  life.End();
}

void ModMiniGame::FrameLanes() {
  if (MiniAvatar* hero = game_ ? &game_->mainAvatar : nullptr)  // its place depends on the screen's shape
    hero->MoveTo(CurrentLanes().MainAvatarPos(hero->CurIndex()), hero->CurIndex());

  const Rect lanes = CurrentLanes().InView();
  CameraZ& rig = CameraZ::Instance();
  rig.bounds.reset();
  rig.Focus({lanes.Center().x, lanes.Center().y, 0});
  rig.Snap();

  Camera& camera = Scene::MainCamera();
  const Vec2 screen = Display::Instance().Size();
  const float height = std::max(lanes.height, lanes.width * screen.y / screen.x);
  camera.fieldOfView = 2 * std::atan(height / 2 / -camera.position.z) / radiansPerDegree;
}

Lanes ModMiniGame::CurrentLanes() const { return Lanes::For(Display::Instance().Size()); }

std::unique_ptr<FighterLook> ModMiniGame::NewFighter(const std::string& avatarName) {
  return std::make_unique<FighterInScene>(avatarName);
}

std::unique_ptr<MissileLook> ModMiniGame::NewMissile(const std::string& asset, Vec2 scale) {
  return std::make_unique<MissileInScene>(asset, scale);
}

void ModMiniGame::ShowWave(const std::string& description) { Windows().ShowPopWarning(description); }

void ModMiniGame::ShowScore(int total) { PostEvent(MessageDefine::OnMiniGameScoreUpdate, IntArg{total}); }

void ModMiniGame::ShowEnd(int total, bool won) {
  const IntBoolArg outcome{total, won};
  PostEvent(MessageDefine::OnMiniGameEnd, outcome);
  Windows().OpenEnforceWindow(EnforceWindowPage::MiniGameEnd, outcome);
}

}  // namespace vextor
