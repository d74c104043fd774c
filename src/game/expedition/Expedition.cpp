// What the expedition adds to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/expedition/ExpeditionExports.h"
#include "game/expedition/ExpeditionMessages.h"
#include "game/expedition/ExpeditionTables.h"
#include "game/expedition/ui/BuffCards.h"
#include "game/expedition/ui/ExpeditionHeads.h"

namespace vextor {

void AddExpedition(Client& client) {
  client.Table<AnabasisInstanceDataSet>();

  client.Messages(ExpeditionMessages());

  client.Component<HeroHead_Expedition>();
  client.Component<HeroHead_Expedition>("ui://SecretAreaWindow/HeroHead_Expedition");
  client.Component<LeaderHead_Expedition>();
  client.Component<LeaderHead_Expedition>("ui://SecretAreaWindow/LeaderHead_Expedition");
  client.Component<GodbeastHead_Expedition>();
  client.Component<GodbeastHead_Expedition>("ui://SecretAreaWindow/GodbeastHead_Expedition");
  client.Component<MonsterHead_Expedition>();
  client.Component<BuffCardConmponent>();
  client.Component<BuffCardConmponent>("ui://SecretAreaWindow/BuffCardConmponent");
  client.Component<BuffListComponent>();

  ExportExpedition(client);
}

}  // namespace vextor
