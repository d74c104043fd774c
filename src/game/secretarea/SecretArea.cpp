// What the secret area adds to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/player/FetchChain.h"
#include "game/secretarea/Relics.h"
#include "game/secretarea/SecretAreaExports.h"
#include "game/secretarea/SecretAreaHandlers.h"
#include "game/secretarea/SecretAreaMessages.h"
#include "game/secretarea/SecretAreaTables.h"
#include "game/secretarea/SecretRoomMessages.h"
#include "game/secretarea/ServerSecretData.h"

namespace vextor {

void AddSecretArea(Client& client) {
  client.Table<SecretareaDataSet>();

  client.Messages(SecretAreaMessages());
  client.Messages(SecretRoomMessages());
  AddRelics(client);

  OnFetched<GameMessage_GCSecretAreaInfoRET>(client, ServerDataType::SecretAreaData, [](auto& reply) {
    Mirror().serverSecretData->InitDataFromServer(reply);
    PostEvent(MessageDefine::OnSecretAreaInfoRET);
  });

  AddSecretAreaHandlers(client);

  ExportSecretArea(client);
}

}  // namespace vextor
