#include "game/battle/ui/BattleScreenDoor.h"

#include "framework/Client.h"
#include "game/battle/BattleDiaLogCtrl.h"
#include "game/battle/mode/ModBattle.h"
#include "game/battle/ui/BattleBanners.h"
#include "game/battle/ui/BattleBuffInfoWindow.h"
#include "game/battle/ui/BattleItemBox.h"
#include "game/battle/ui/BattleScreenHooks.h"
#include "game/battle/ui/BattleUIWindow.h"
#include "game/battle/ui/BattleWarningWindow.h"
#include "game/battle/ui/BossMessageBar.h"

namespace vextor {
namespace {

struct ScreenWindows final : BattleWindows {
  std::shared_ptr<BattleScreen> Screen(ModBattle& mode) const override {
    return std::make_shared<BattleUIWindow>(mode);
  }
  std::shared_ptr<SmartResWindow> StartBanner() const override { return std::make_shared<CountDownWindow>(); }
  std::shared_ptr<SmartResWindow> WaveBanner(int waves, int wave) const override {
    return std::make_shared<RoundWindow>(waves, wave);
  }
};

}  // namespace

void AddBattleScreen(Client& client) {
  client.Manager<ScreenWindows>(Phase::InitOther);
  client.Manager<BattleDiaLogCtrl>(Phase::InitOther);
  client.Manager<BattleScreenHooks>(Phase::InitOther);
  client.Popup(EnforceWindowPage::BattleBuffInfoWindow, Make<BattleBuffInfoWindow>);
  client.Popup(EnforceWindowPage::BattleWarningWindow, Make<BattleWarningWindow>);
  client.Component<BossMessageBar>();
  client.Component<BattleItemBox>();
  client.Component<BattleItemBox>("ui://SecretAreaWindow/BattleItemBox");
}

}  // namespace vextor
