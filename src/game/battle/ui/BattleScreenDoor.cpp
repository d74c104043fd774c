#include "game/battle/ui/BattleScreenDoor.h"

#include "game/battle/BattleChoices.h"
#include "game/battle/BattleDiaLogCtrl.h"
#include "game/battle/BattleEvents.h"
#include "game/battle/ui/BattleBuffInfoWindow.h"
#include "game/battle/ui/BattleItemBox.h"
#include "game/battle/ui/BattleUIWindow.h"
#include "game/battle/ui/BattleWarningWindow.h"
#include "game/battle/ui/BossMessageBar.h"
#include "game/player/ServerDataManager.h"

namespace vextor {

void AddBattleScreen(Client& client) {
  KeepPerRole<BattleChoices>(client);
  client.Manager<BattleDiaLogCtrl>(Phase::InitOther);
  client.Name(OnWaveBegun, "OnWaveBegun");
  client.Name(OnGuideDialogsEnded, "OnGuideDialogsEnded");
  client.Name(OnBattleChatShown, "OnBattleChatShown");
  client.Name(OnBattleChatHidden, "OnBattleChatHidden");
  client.Name(OnItemsWanted, "OnItemsWanted");
  client.Name(OnAvatarInfo, "OnAvatarInfo");
  client.Popup(EnforceWindowPage::BattleBuffInfoWindow, Make<BattleBuffInfoWindow>);
  client.Popup(EnforceWindowPage::BattleWarningWindow, Make<BattleWarningWindow>);
  client.Component<BossMessageBar>();
  client.Component<BattleItemBox>();
  client.Component<BattleItemBox>("ui://SecretAreaWindow/BattleItemBox");

  // Beside GetChildGObj and GetChildPos, and with their arguments: here any window means the battle screen.
  using Text = std::string_view;
  client.Export<UIManager>()
      .Function("GetBattleChildGObj", [](UIManager&, Text /*window*/, Text path) { return GetBattleChildGObj(path); })
      .Function("GetBattleChildPos", [](UIManager&, Text /*window*/, Text path) { return GetBattleChildPos(path); });
}

}  // namespace vextor
