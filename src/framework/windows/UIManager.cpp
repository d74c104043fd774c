// The manager's own life, what concerns all kinds of windows, and the back key.
#include "framework/windows/UIManager.h"

#include "engine/LogSystem.h"
#include "engine/device/Device.h"
#include "engine/ui/Packages.h"
#include "engine/ui/Stage.h"
#include "framework/GameEngine.h"
#include "framework/windows/ScreenFit.h"

namespace vextor {
namespace {

size_t PoolCapacity() { return GameEngine::Instance().lowMemory ? 1 : 3; }

}  // namespace

UIManager::UIManager()
    : registry_(Client::Instance().windows),
      pagePool_(PoolCapacity()),
      popupPool_(PoolCapacity()),
      freePool_(PoolCapacity()) {
  for (const char* name : {"PublicUI", "CommonTools", "ModalWaiting", "GuildPic", "ChatEmoji", "PlayerUpgrade"}) {
    commonPackages_.push_back(UIPackages::Instance().AddPackage(std::string("UIRes/") + name));
  }
  for (const auto& [address, type] : registry_.components) Packages::Instance().Bind(address, type());

  life_.Keep(Loop::Instance().On(FrameStep::End, [this] { DestroyDisposed(); }));
  life_.Keep(Stage::Instance().resized.Connect([this] {
    for (const auto& window : windows_) CheckScreenWidth(window->ui);
  }));
  life_.Keep(Device::Instance().lowMemory.Connect([this] { FreeMemory(); }));
}

UIManager::~UIManager() { Release(); }

void UIManager::OpenWindow(std::shared_ptr<SmartResWindow> window) {
  plainWindows_.push_back(Adopt(window));
  window->Show();
}

void UIManager::ClearAllUI() {
  PostEvent(MessageDefine::OnEnterBattle);
  DisposeAllBut({backupPage_});
  textureManager.UnloadAll();
}

void UIManager::ClearPages() {
  std::vector<SmartResWindow*> spared = plainWindows_;
  spared.insert(spared.end(), {backupPage_, FindEnforceWindow(EnforceWindowPage::PopWarningWindow)});
  DisposeAllBut(std::move(spared));
  leftBehind_.Dispose();
}

void UIManager::Release() {
  StopGaussianBlurEffect();
  DisposeAllBut({});
  leftBehind_.Dispose();
  DestroyDisposed();
}

void UIManager::DisposeAllBut(std::vector<SmartResWindow*> spared) {
  const auto goes = [&](const SmartResWindow* window) { return std::ranges::count(spared, window) == 0; };
  std::erase_if(stack_, [&](const Stacked& entry) { return goes(entry.window); });  // first: they uncover nothing
  backPages_.clear();
  for (const auto& window : std::vector(windows_)) {
    if (goes(window.get())) window->Dispose();
  }
}

void UIManager::Forget(const SmartResWindow& window) {
  if (curPage_ == &window) curPage_ = nullptr;
  if (backupPage_ == &window) backupPage_ = nullptr;
  if (turningTo_ == &window) turningTo_ = nullptr;
  std::erase(backPages_, &window);
  std::erase(plainWindows_, &window);
  pagePool_.Forget(&window);
  popupPool_.Forget(&window);
  freePool_.Forget(&window);
  Uncover(TakeOffStack(window));
}

void UIManager::DestroyDisposed() {
  // Their destructors run when the list is whole again, for they may open windows.
  std::vector<std::shared_ptr<SmartResWindow>> disposed;
  for (auto& window : windows_) {
    if (window->IsDisposed()) disposed.push_back(std::move(window));
  }
  std::erase(windows_, nullptr);
}

void UIManager::FreeRecycle() {
  pagePool_.Clear();
  popupPool_.Clear();
  freePool_.Clear();
}

void UIManager::FreeMemory() {
  FreeRecycle();
  textureManager.FreeMemory();
}

std::weak_ptr<SmartResWindow> UIManager::Watch(const SmartResWindow* window) const {
  const auto found = std::ranges::find_if(windows_, [&](const auto& held) { return held.get() == window; });
  return found == windows_.end() ? nullptr : *found;
}

SmartResWindow* UIManager::GetCurTopWindow() const {
  SmartResWindow* top = nullptr;
  const auto consider = [&](SmartResWindow* window) {
    if (!window || !window->IsShowing()) return;
    // Where both have content, that decides first: a marquee, whose frame floats over all popups, never holds the key.
    const bool byContent = top && top->pane && window->pane;
    const auto order = [&](const SmartResWindow* of) {
      return std::pair(byContent ? of->pane.Order() : 0, of->frame.Order());
    };
    if (!top || order(window) >= order(top)) top = window;
  };
  consider(curPage_);
  for (SmartResWindow* window : plainWindows_) consider(window);
  for (const Stacked& entry : stack_) consider(entry.window);
  return top;
}

std::string_view UIManager::GetTopWindowName() const {
  const SmartResWindow* top = GetCurTopWindow();
  if (const auto* page = dynamic_cast<const PageWindow*>(top)) return NameOf(page->SelfPage());
  if (const auto* popup = dynamic_cast<const EnforceWindow*>(top)) return NameOf(popup->SelfPage());
  return {};
}

SmartResWindow* UIManager::GetWindowByName(std::string_view name) const {
  if (name.empty()) LogSystem::Error("GetWindowByName winName is null");
  if (curPage_ && NameOf(curPage_->SelfPage()) == name) return curPage_;
  for (EnforceWindow* popup : Opened<EnforceWindow>()) {
    if (NameOf(popup->SelfPage()) == name) return popup;
  }
  for (FreeWindow* window : Opened<FreeWindow>()) {
    if (window->Name() == name) return window;
  }
  return nullptr;
}

void UIManager::OnClickMachineBack() {
  if (!Stage::Instance().inputEnabled) return;
  for (const auto& dismiss : registry_.backKeyPanels) {
    if (dismiss()) return;
  }
  SmartResWindow* top = GetCurTopWindow();
  if (!top || top->isNonResponseWindow) return;
  // The key closes a question, also the one that it has put itself.
  const bool asked = IsEnforceWindowOpen(EnforceWindowPage::WarningWindow);
  if (top->isProtectWindow || (registry_.inHardTutorial() && !asked)) return AskToQuit();
  if (Stage::Instance().ClosePopup()) return;
  if (top->backActions_.empty()) return top->Close();
  const Action action = top->backActions_.back().action;  // a copy, for it mostly removes itself
  action();
}

void UIManager::OnAndroidBack() {
  using enum EnforceWindowPage;
  if (IsEnforceWindowOpen(TurningWaitWindow) || IsEnforceWindowOpen(WarningWindow)) return;
  if (!curPage_ || curPage_->SelfPage() != WindowPage::MainCityWindow) BackMainCity();
  CloseAllEnforceWindow();
  CloseAllLuaWindow();
}

void UIManager::EnableGaussianBlur(float size) {
  blur_.Kill();
  Stage::Instance().Blur(size);
}

void UIManager::StartGaussianBlurEffect(float size, float seconds) {
  EnableGaussianBlur(size);
  blur_ = Animate(size, 0.f, seconds, [](float now) { Stage::Instance().Blur(now); });
}

float UIManager::FixFieldOfView() {
  constexpr float squarish = 1.6f;
  return Stage::Size().x / Stage::Size().y < squarish ? 34 : 26;
}

}  // namespace vextor
