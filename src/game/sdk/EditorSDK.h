// The bridge of builds without a publisher: the login page signs in with any name, and nothing can be paid.
#pragma once

#include "engine/LogSystem.h"
#include "framework/GameEngine.h"
#include "game/sdk/SDKUtil.h"

namespace vextor {

class EditorSDK : public SDKUtil {
 public:
  int GetChannelID() const override { return 10'000; }
  void Logout() override { GameEngine::Instance().Restart(); }
  void SwitchAccount() override { GameEngine::Instance().Restart(); }
  bool IsSDKLogin() const override { return true; }
  bool IsDevelopment() const override { return true; }
  void GetSecondSR() override { LogSystem::Debug("Test"); }
  void Accrualrecharge(int) override { LogSystem::Debug("Test"); }
};

}  // namespace vextor
