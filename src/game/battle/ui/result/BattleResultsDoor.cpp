#include "game/battle/ui/result/BattleResultsDoor.h"

#include "framework/Client.h"
#include "game/battle/ui/result/ResultWindows.h"

namespace vextor {

void AddBattleResults(Client& client) {
  client.Popup(EnforceWindowPage::BattleEndNewWindow, Make<BattleEndNewWindow>);
  client.Popup(EnforceWindowPage::GoldCoinBattleEndWindow, Make<GoldCoinBattleEndWindow>);
  client.Popup(EnforceWindowPage::PlayerUpgrade, Make<LeaderLvUpWindow>);
  client.Page(WindowPage::BattleEndWindow, Make<BattleEndWindow>);
}

}  // namespace vextor
