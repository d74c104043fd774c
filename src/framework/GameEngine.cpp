#include "framework/GameEngine.h"

#include "engine/time/Tween.h"
#include "framework/network/NetworkSystem.h"

namespace vextor {

GameEngine::GameEngine(const Client& client, SystemConfig settings) : client_(client), settings_(std::move(settings)) {
  WakeUp();
}

GameEngine::~GameEngine() { ShutDown(); }

void GameEngine::WakeUp() {
  static_cast<GameEngineState&>(*this) = {.config = settings_,
                                          .loginURL = settings_.LoginUrl,
                                          .loginIp = settings_.LoginIP,
                                          .loginPort = settings_.LoginPort,
                                          .serverlistTag = settings_.tag};
  RefixSystemConfig();
  secondStage_ = restartWanted_ = false;
  Loop& loop = Loop::Instance();
  loop.timeScale = 1;
  SetUIFps();

  eventSystem_.emplace();
  life_.Keep(RegisterEvent(MessageInternal::Transmit_Mod, {this, &GameEngine::Transmit}));
  life_.Keep(loop.On(FrameStep::Update, [this] { Tick(); }));
  life_.Keep(loop.On(FrameStep::Fixed, [this] {
    if (mod_) mod_->PostTick();
  }));
  life_.Keep(loop.On(FrameStep::Late, [this] {
    if (mod_) mod_->LateTick();
  }));
  life_.Keep(loop.On(FrameStep::End, [this] {
    if (!restartWanted_) return;
    ShutDown();
    WakeUp();
  }));

  for (const Phase phase : {Phase::PreInit, Phase::InitModule, Phase::Init}) StartManagers(phase);
  StartMod(ModType::ResourceUpdate, {});
  StartManagers(Phase::PostInit);
}

void GameEngine::InitOther() {
  if (std::exchange(secondStage_, true)) return;
  StartManagers(Phase::InitOther);
  StartManagers(Phase::PostInitOther);
}

void GameEngine::ShutDown() {
  life_.End();
  Tweens::Instance().KillAll();
  ReleaseCurrentMod();
  while (!managers_.empty()) managers_.pop_back();
  life_.End();  // once more, for what was started in farewell
  Tweens::Instance().KillAll();
  eventSystem_.reset();
}

void GameEngine::StartManagers(Phase phase) {
  for (const auto& recipe : client_.managers) {
    if (recipe.phase == phase) managers_.push_back(recipe.make());
  }
}

void GameEngine::RefixSystemConfig() {}

void GameEngine::Tick() {
  eventSystem_->Update();
  NetworkSystem::Instance().Tick();
  if (mod_) mod_->Tick();
  for (size_t i = 0; i < managers_.size(); ++i) {  // by position: the second stage may begin meanwhile
    if (managers_[i].update) managers_[i].update();
  }
}

void GameEngine::Transmit(const EventArgs& args) {
  switch_.Stop();  // of two switches under way the later one counts
  ReleaseCurrentMod();
  switch_ = life_.Run(TransmitLater(args));
}

Routine GameEngine::TransmitLater(EventArgs args) {
  co_await NextFrame();  // windows that the old mode has closed are gone by then
  unloadUnused.Emit();
  const auto* request = args.As<EventModTransmitArgs>();
  if (!request) co_return;
  IsBattle(request->type) || request->type == ModType::MiniGame ? SetBattleFps() : SetUIFps();
  StartMod(request->type, request->args);
}

void GameEngine::StartMod(ModType type, const EventArgs& args) {
  const auto make = client_.modes.find(type);
  if (make == client_.modes.end()) return;
  mod_ = make->second();
  modType_ = type;
  mod_->Init(args);
}

void GameEngine::ReleaseCurrentMod() {
  modType_ = ModType::Null;
  mod_.reset();
}

void GameEngine::BattleFinish() {
  PostEvent(MessageDefine::TransmitMod, EventModTransmitArgs{.type = ModType::MainCity});
}

void GameEngine::SetUIFps() { Loop::Instance().targetFrameRate = Instance().uiFps; }
void GameEngine::SetBattleFps() { Loop::Instance().targetFrameRate = Instance().battleFps; }
void GameEngine::SetMaincityFps() { Loop::Instance().targetFrameRate = Instance().maincityFps; }

}  // namespace vextor
