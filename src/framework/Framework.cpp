// What the framework adds to the client, in the order in which it starts.
#include "framework/Framework.h"

#include "framework/Client.h"
#include "framework/GameEngine.h"
#include "framework/audio/AudioManager.h"
#include "framework/network/NetworkSystem.h"
#include "framework/resources/ResourceLoader.h"
#include "framework/tables/Tables.h"
#include "framework/windows/NoticeCenter.h"

namespace vextor {

void AddFramework(Client& client) {
  // PreInit: bundles, the device's settings, sound.
  client.Manager<ResourceLoader>(Phase::PreInit);
  client.Step(Phase::PreInit, [] { GameEngine::Instance().clientData = ClientData::Load(); });
  client.Manager<AudioManager>(Phase::PreInit);

  // InitModule: network, scripts.
  client.Manager<NetworkSystem>(Phase::InitModule);

  // Init: what the update screen needs.

  // PostInit: the script "Main".

  // InitOther: tables, then windows.
  AddTables(client);
  client.Manager<NoticeCenter>(Phase::InitOther);

  // PostInitOther: the hot fixes.
}

}  // namespace vextor
