#include "framework/windows/LoadingManager.h"

#include "framework/Client.h"
#include "framework/windows/UIManager.h"

namespace vextor {

CoverWindow::CoverWindow() {
  frame.Order(SortingOrder::cover).Opaque(true);
  isNonResponseWindow = true;
}

void CoverWindow::StartPlayTransmit(Action covered) {
  constexpr float startAlpha = 0.5f, loadingStartTime = 0.8f;
  frame.Alpha(startAlpha).Fade(1, loadingStartTime).Then(std::move(covered));
}

void WatchedWindow::FromScript(const std::shared_ptr<SmartResWindow>& given) { window = Windows().Watch(given.get()); }

LoadingManager::LoadingManager() {
  life_.Keep(RegisterEvent(MessageDefine::TransmitMod, {this, &LoadingManager::OnTransmitMod}));
  life_.Keep(RegisterEvent(MessageDefine::TransmitModEnd, {this, &LoadingManager::OnTransmitModEnd}));
}

void LoadingManager::OnTransmitMod(const EventModTransmitArgs& request) {
  covering_.Restart(life_, CoverAndSwitch(request));  // of two requests the later one counts
}

Routine LoadingManager::CoverAndSwitch(EventModTransmitArgs request) {
  const bool intro = request.transmitType == TransmitModType::Intro;
  const bool stillCovered = !intro && request.fromType == ModType::FetchData && request.type == ModType::MainCity;
  if (!stillCovered) {
    Windows().ClearAllUI();
    const auto covered = std::make_shared<bool>(false);
    OpenCover(request, [covered] { *covered = true; });
    if (intro) PostEvent(MessageDefine::OnEndBattleDialog);
    // A cover that somebody clears away must not hold the switch up.
    while (!*covered && Cover()) co_await NextFrame();
  }
  PostEvent(MessageInternal::Transmit_Mod, std::move(request));
}

void LoadingManager::OpenCover(const EventModTransmitArgs& request, Action covered) {
  everCovered_ = true;
  const auto& covers = Client::Instance().windows.covers;
  const auto make = covers.find(request.transmitType);
  if (make == covers.end()) return;
  const std::shared_ptr<CoverWindow> cover = make->second();
  cover_ = cover;
  cover->SetData(request);
  Windows().OpenWindow(cover);
  cover->StartPlayTransmit(std::move(covered));
}

void LoadingManager::OnTransmitModEnd() {
  if (covering_.Running()) return;  // the word of the mode that is being left
  if (!everCovered_) return Windows().ClearAllUI();
  if (const auto second = std::exchange(pvpLoadWin.window, {}).lock()) second->Dispose();
  if (CoverWindow* cover = Cover()) cover->Dispose();
}

CoverWindow* LoadingManager::Cover() const {
  const auto cover = cover_.lock();
  return cover && !cover->IsDisposed() ? cover.get() : nullptr;
}

}  // namespace vextor
