#include "framework/GameEngine.h"

#include <boost/json/value.hpp>

#include "engine/Json.h"
#include "engine/LogSystem.h"
#include "engine/device/Device.h"
#include "engine/device/Display.h"
#include "engine/draw/Fonts.h"
#include "engine/draw/Picture.h"
#include "engine/scene/Scene.h"
#include "engine/scene/SceneAssets.h"
#include "engine/time/Tween.h"
#include "engine/ui/Stage.h"
#include "framework/Handover.h"
#include "framework/audio/AudioManager.h"
#include "framework/network/Frame.h"
#include "framework/network/NetworkSystem.h"
#include "framework/tables/ConstantDataTool.h"
#include "framework/windows/UIManager.h"

namespace vextor {
namespace {

constexpr int lowMemoryBelowMb = 1100;

/// Layouts name two fonts, one for headings and one for the rest; each edition has its own pair.
void ChangeTTF(LocationType edition) {
  struct Faces {
    std::string_view heading, text;
    FontRegion region;
  };
  const Faces faces = edition == LocationType::China_TW
                          ? Faces{"PingFang Heavy", "SimHei", FontRegion::TraditionalChinese}
                      : edition == LocationType::Korea ? Faces{"KR_HSBB", "KR_aHAN", FontRegion::Korean}
                                                       : Faces{"FZCHY_GBK", "SimHei", FontRegion::SimplifiedChinese};
  Fonts& fonts = Fonts::Instance();
  fonts.Register("FZCuHuoYi-M25", faces.heading, FontWeight::Bold);
  fonts.Register("SimHei", faces.text);
  fonts.SetDefault("SimHei");
  fonts.SetRegion(faces.region);
}

}  // namespace

GameEngine::GameEngine(const Client& client, SystemConfig settings) : client_(client), settings_(std::move(settings)) {
  WakeUp();
}

GameEngine::~GameEngine() {
  ShutDown();
  LogSystem::SetSwitches({});
  SetScrambleMask(SystemConfig().scrambleMask);
}

void GameEngine::WakeUp() {
  static_cast<GameEngineState&>(*this) = {.isClosePayHoldUp = settings_.isClosePayHoldUp,
                                          .luaDebug = settings_.luaDebug,
                                          .lowMemory = Device::Facts().systemMemoryMb < lowMemoryBelowMb};
  LoadSystemConfig();
  RefixSystemConfig();
  secondStage_ = restartWanted_ = false;
  next_.reset();
  Loop::Instance().timeScale = 1;
  Display::Instance().NeverSleep();
  Scene::MainCamera().active = false;
  SetUIFps();
  ChangeTTF(config.languageType);
  eventSystem_.emplace();
  if (const Handover* before = Handover::Find())
    EventSystem::SetServerTime(static_cast<int64_t>(EventSystem::GetUTCNow()) + before->busLead);
  RegistEvents();

  for (const Phase phase : {Phase::PreInit, Phase::InitModule, Phase::Init}) StartManagers(phase);
  StartMod(ModType::ResourceUpdate, {});
  StartManagers(Phase::PostInit);
  mayTick_ = true;
}

void GameEngine::LoadSystemConfig() {
  config = settings_;
  loginURL = config.LoginUrl;
  loginIp = config.LoginIP;
  loginPort = config.LoginPort;
  serverlistTag = config.tag;
  ApplyLogSwitches();
  SetScrambleMask(config.scrambleMask);
}

void GameEngine::ApplyLogSwitches() const { LogSystem::SetSwitches({config.Debug, config.Warning, config.Error}); }

void GameEngine::RefixSystemConfig() {
  const auto file = ReadFile(Files::Persistent() / "extraLoginData.json");
  if (!file) return;
  const auto json = ParseJson(*file);
  const auto* overlay = json ? json->if_object() : nullptr;
  if (!overlay) return;

  const auto text = [&](std::string_view name, std::string& field) {
    const JsonValue* value = overlay->if_contains(name);
    if (!value || value->is_null()) return false;
    field = value->is_string() ? std::string(value->get_string()) : ToJson(*value);
    return true;
  };
  const auto number = [&](std::string_view name, int& field) {
    const JsonValue* value = overlay->if_contains(name);
    return value && value->is_int64() && ReadJsonValue(*value, field).empty();
  };

  if (!text("LoginIp", loginIp)) return;
  text("LoginUrl", loginURL);
  int debugConsole = 0;
  const bool whole = number("LoginPort", loginPort) && text("CdnUrl", extraCdnUrl) &&
                     number("serverListTag", serverlistTag) && number("AccountLevel", extraAccountLevel) &&
                     number("debugConsole", debugConsole);
  if (whole) useDebugConsole = debugConsole > 0;
}

void GameEngine::RegistEvents() {
  life_.Keep(RegisterEvent(MessageInternal::Transmit_Mod, {this, &GameEngine::Transmit}));
  life_.Keep(
      RegisterEvent(MessageDefine::TransmitMod, [this](const EventModTransmitArgs& request) { next_ = request; }));

  Loop& loop = Loop::Instance();
  life_.Keep(loop.On(FrameStep::Update, [this] { Tick(); }));
  life_.Keep(loop.On(FrameStep::Fixed, [this] {
    if (const auto mod = mod_) mod->PostTick();
  }));
  life_.Keep(loop.On(FrameStep::Late, [this] {
    if (const auto mod = mod_) mod->LateTick();
  }));
  life_.Keep(loop.On(FrameStep::End, [this] {
    if (!restartWanted_) return;
    Handover handover;
    handover.busLead = std::llround(EventSystem::GetServerTime() - EventSystem::GetUTCNow());
    ShutDown();
    WakeUp();
  }));

  life_.Keep(unloadUnused.Connect([] {
    SceneAssets::Instance().Sweep();
    Pictures::Sweep();
  }));

  Device& device = Device::Instance();
  life_.Keep(device.lowMemory.Connect([this] {
    AudioManager::Instance().FreeAudioClip();
    Fonts::Instance().Sweep();
    unloadUnused.Emit();
  }));
  life_.Keep(device.focusChanged.Connect([](bool) { PostEvent(MessageDefine::OnGameStateChange); }));
  life_.Keep(device.pauseChanged.Connect([this](bool paused) {
    if (!paused) SetDesignContentScale();
    PostEvent(MessageDefine::OnGameStateChange);
  }));
}

void GameEngine::InitOther() {
  if (std::exchange(secondStage_, true)) return;
  StartManagers(Phase::InitOther);
  StartManagers(Phase::PostInitOther);
  SetDesignContentScale();
  uiFps = ConstantDataTool::GetIntVal("ui_fps");
  battleFps = ConstantDataTool::GetIntVal("battle_fps");
  maincityFps = ConstantDataTool::GetIntVal("maincity_fps");
}

void GameEngine::SetDesignContentScale() {
  Display& display = Display::Instance();
  if (resolution_ != display.Size()) {  // at first, and when the window has been given another shape
    constexpr Vec2 designSize = Stage::designSize;
    const Vec2 screen = display.Size();
    const Vec2 fitted{std::max(designSize.x, std::floor(screen.x * designSize.y / screen.y)),
                      std::max(designSize.y, std::floor(screen.y * designSize.x / screen.x))};
    if (fitted.x >= screen.x) return;
    resolution_ = fitted;
  }
  // Phones forget the resolution while paused, yet ignore being told the same one again: each call differs by a pixel.
  resolution_->x += static_cast<int>(resolution_->x) % 2 == 0 ? 1 : -1;
  display.SetResolution(*resolution_);
}

void GameEngine::ShutDown() {
  mayTick_ = false;
  life_.End();
  Tweens::Instance().KillAll();
  ReleaseCurrentMod();
  Scene::Instance().Clear();
  while (!managers_.empty()) managers_.pop_back();
  life_.End();  // once more, for what was started in farewell
  Tweens::Instance().KillAll();
  eventSystem_.reset();
}

void GameEngine::StartManagers(Phase phase) {
  for (const auto& recipe : client_.managers) {
    if (recipe.phase == phase) managers_.push_back({recipe.make(), recipe.update});
  }
}

void GameEngine::Tick() {
  if (!std::exchange(mayTick_, false)) return;
  ApplyLogSwitches();
  eventSystem_->Update();
  NetworkSystem::Instance().Tick();
  if (const auto mod = mod_) mod->Tick();
  for (size_t i = 0; i < managers_.size(); ++i) {  // by position: the second stage may begin meanwhile
    if (managers_[i].update) managers_[i].update(managers_[i].object.get());
  }
  mayTick_ = true;
}

void GameEngine::Transmit(const EventArgs& args) {
  ReleaseCurrentMod();
  switch_.Restart(life_, TransmitLater(args));  // of two switches under way the later one counts
}

Routine GameEngine::TransmitLater(EventArgs args) {
  co_await NextFrame();  // windows that the old mode has closed are gone by then
  unloadUnused.Emit();
  const auto* request = args.As<EventModTransmitArgs>();
  if (!request) co_return;
  const bool showsScene = IsBattle(request->type) || request->type == ModType::MiniGame;
  Scene::MainCamera().active = showsScene;
  if (showsScene) {
    SetBattleFps();
  } else {
    SetUIFps();
  }
  if (showsScene) Windows().ClearPages();  // a late answer may have opened one under the cover
  StartMod(request->type, request->args);
}

void GameEngine::StartMod(ModType type, const EventArgs& args) {
  const auto make = client_.modes.find(type);
  if (make == client_.modes.end()) return;
  const std::shared_ptr<IMod> mod = mod_ = make->second();
  modType_ = type;
  if (next_ && next_->type == type) next_.reset();
  mod->Init(args);
}

void GameEngine::ReleaseCurrentMod() {
  modType_ = ModType::Null;
  mod_.reset();
}

const EventModTransmitArgs* GameEngine::Next() const {
  if (const EventArgs* asked = eventSystem_->Waiting(MessageDefine::TransmitMod))
    return asked->As<EventModTransmitArgs>();
  return next_ ? &*next_ : nullptr;
}

void GameEngine::TellMod(MessageDefine event) {
  if (!IsSwitching()) return PostEvent(event);
  life_.Run([this, event]() -> Routine {
    while (IsSwitching()) co_await NextFrame();
    PostEvent(event);
  });
}

void GameEngine::BattleFinish() {
  PostEvent(MessageDefine::TransmitMod, EventModTransmitArgs{.type = ModType::MainCity});
}

void GameEngine::SetUIFps() { Loop::Instance().targetFrameRate = Instance().uiFps; }
void GameEngine::SetBattleFps() { Loop::Instance().targetFrameRate = Instance().battleFps; }
void GameEngine::SetMaincityFps() { Loop::Instance().targetFrameRate = Instance().maincityFps; }

}  // namespace vextor
