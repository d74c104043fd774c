#include "framework/windows/WindowsDoor.h"

#include "engine/ui/Stage.h"
#include "framework/Client.h"
#include "framework/windows/CountDowns.h"
#include "framework/windows/LoadingManager.h"
#include "framework/windows/NoticeCenter.h"
#include "framework/windows/UIManager.h"

namespace vextor {
namespace {

/// Windows use the mirror and the managers of every subject as they close, so they end before any of those.
struct WindowsEndFirst {
  ~WindowsEndFirst() {
    Windows().Release();
    Stage::Instance().Clear();
  }
};

}  // namespace

void AddWindows(Client& client) {
  client.Manager<UIPackages>(Phase::Init);
  client.Manager<CountDowns>(Phase::InitOther);
  client.Manager<NoticeCenter>(Phase::InitOther);
  client.Manager<UIManager>(Phase::InitOther);
  client.Manager<LoadingManager>(Phase::InitOther);
  client.Manager<WindowsEndFirst>(Phase::PostInitOther);

  client.dispatcher.showWarning = [](std::string text) {
    if (UIManager* manager = UIManager::Find()) manager->ShowPopWarning(std::move(text));
  };
}

}  // namespace vextor
