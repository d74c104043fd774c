// What tutorials add to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "game/tutorial/TutorialMessages.h"
#include "game/tutorial/TutorialTables.h"
#include "game/tutorial/ui/GuideDialogWindow.h"

namespace vextor {

void AddTutorial(Client& client) {
  client.Table<GuideDataSet>();
  client.Table<HelpConfigDataSet>();

  client.Messages(TutorialMessages());

  client.On<GameMessage_GCNewbieRET>([](auto& reply) { Mirror().playerData->UpdateNewBie(reply.newbiecomplete); });

  client.Popup(EnforceWindowPage::GuideDialogWindow, Make<GuideDialogWindow>);
}

}  // namespace vextor
