// What the secret area adds to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/player/FetchChain.h"
#include "game/secretarea/SecretAreaMessages.h"
#include "game/secretarea/SecretAreaTables.h"
#include "game/secretarea/SecretRoomMessages.h"

namespace vextor {

void AddSecretArea(Client& client) {
  client.Table<SecretareaDataSet>();

  client.Messages(SecretAreaMessages());
  client.Messages(SecretRoomMessages());

  KeepFetched<GameMessage_GCSecretAreaInfoRET>(client, ServerDataType::SecretAreaData,
                                               MessageDefine::OnSecretAreaInfoRET);
}

}  // namespace vextor
