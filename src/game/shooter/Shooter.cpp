// What the shooter mini game adds to the client.
#include "framework/Client.h"
#include "game/shooter/ShooterExports.h"
#include "game/shooter/ShooterTables.h"
#include "game/shooter/scene/ModMiniGame.h"
#include "game/shooter/ui/MiniGameWindows.h"

namespace vextor {

void AddShooter(Client& client) {
  client.Table<MiniGameDataSet>();

  client.Mode(ModType::MiniGame, Make<ModMiniGame>);
  client.Page(WindowPage::MiniGameWindow, Make<MiniGameWindow>);
  client.Popup(EnforceWindowPage::MiniGameEnd, Make<MiniGameEndWindow>);

  ExportShooter(client);
}

}  // namespace vextor
