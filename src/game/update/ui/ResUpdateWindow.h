// The first screen of every start: asks the login server for the current version and shows how the update gets on.
// It needs nothing from the bundles, ends with UpdateFinish, and leaves the connection open for the login page.
// Whatever goes wrong ends in a question whose button leads on.
#pragma once

#include "framework/resources/ResourceUpdateManager.h"
#include "framework/tables/TextTables.h"
#include "framework/windows/SmartResWindow.h"

namespace vextor {

struct GameMessage_LCCheckUpdateRET;

class ResUpdateWindow : public SmartResWindow {
 public:
  /// "1,023.00B", "1.00KB", "1.50MB"
  static std::string ConvertByte(uint64_t bytes);

 private:
  using Process = ResourceUpdateManager::Process;

  void OnInit() override;
  void OnShown() override;

  void SendConnect();
  void AwaitLoginServer();
  void OnConnect();
  void OnCheckUpdateRet(const GameMessage_LCCheckUpdateRET& reply);
  void TakeVersion(const GameMessage_LCCheckUpdateRET& reply);
  bool Redirect(const std::string& ip);
  void OnConnectionLost();

  void OnProcess(Process step, const Result<>& outcome);
  void ShowProgress(Process step);
  void ShowFailure(Process step, const std::string& reason);
  void InitResources();
  void Finish();

  void Tip(std::string_view key, const auto&... values) {
    ui["textLogin"].Text(Format(texts_.GetDescript(key), values...));
  }
  void Bar(uint64_t done, uint64_t total);
  void ShowWarning(std::string_view key, Action confirm);
  void ShowUpdate();
  void OpenDialog(std::string_view item);

  const NoUpdateDescriptionDataSet texts_ = NoUpdateDescriptionDataSet::Load();
  ResourceUpdateManager manager_{std::bind_front(&ResUpdateWindow::OnProcess, this)};
  Node dialog_;
  bool asked_ = false;        // for the version; only the first answer counts
  int redirects_ = 0;         // how often it has been sent on to another login server
  bool versionTold_ = false;  // from then on the connection idles, and may break, until the end
  Lifetime waitingForServer_;
};

}  // namespace vextor
