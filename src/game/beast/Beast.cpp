// What guardian beasts add to the client.
#include "framework/Client.h"
#include "game/beast/BeastExports.h"
#include "game/beast/BeastHandlers.h"
#include "game/beast/BeastMessages.h"
#include "game/beast/BeastNotices.h"
#include "game/beast/BeastTables.h"
#include "game/beast/SpiritAnimalMainDataManage.h"
#include "game/beast/ui/BeastCores.h"
#include "game/beast/ui/BeastSynthesisWindows.h"
#include "game/beast/ui/GodbeastHead.h"
#include "game/beast/ui/GodbeastInfoUI.h"
#include "game/beast/ui/SpiritAnimalNewMainWindow.h"
#include "game/player/ServerDataManager.h"

namespace vextor {

void AddBeast(Client& client) {
  client.Table<GodbeastDataSet>();
  client.Table<GodbeastCoreDataSet>();

  client.Messages(BeastMessages());

  client.Page(WindowPage::SpiritAnimalMainWindow, Make<SpiritAnimalNewMainWindow>);
  client.Popup(EnforceWindowPage::SpiritAnimalSynthesisWindow, Make<SpiritAnimalSynthesisWindow>);
  client.Popup(EnforceWindowPage::SpiritSynthesisWindow, Make<SpiritSynthesisWindow>);
  client.Popup(EnforceWindowPage::TipGodBeastWindow, Make<TipGodBeastWindow>);
  client.Component<GodbeastHead>();
  client.Component<GodbeastHead>("ui://CommonTools/GodbeastBigHead");
  client.Component<GodbeastHead>("ui://BattleUI/GodbeastBigHead");
  client.Component<GodbeastIconUI>();
  client.Component<CoreUnlock>();
  client.Component<CoreUnlock>("ui://SpiritAnimalMainWindow/CoreUnlock");
  client.Component<CoreUpgrading>();
  client.Component<CoreUpgrading>("ui://SpiritAnimalMainWindow/CoreUpgrading");
  client.Component<GodbeastInfoUI>();

  KeepPerRole<SpiritAnimalMainDataManage>(client);
  AddBeastHandlers(client);
  AddBeastNotices(client);

  ExportBeast(client);
}

}  // namespace vextor
