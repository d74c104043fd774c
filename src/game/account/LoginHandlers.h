// What the client does with the servers' answers on the way into the game, and with their notices after it.
#pragma once

#include "game/account/AccountMessages.h"
#include "game/account/LoginMessages.h"

namespace vextor {

void OnAnnouncementRET(const GameMessage_LCAnnouncementRET& reply);
void OnLCLoginRET(const GameMessage_LCLoginRET& reply);
void OnLCServerListRET(const GameMessage_LCServerListRET& reply);

/// It also comes unasked: after the creation of a role, and when the player is thrown out.
void OnGCLoginRET(const GameMessage_GCLoginRET& reply);
void OnCreateSummonerRET(const GameMessage_GCCreateSummonerRET& reply);
void OnGCMaintenanceRET();
void OnNotificationRet(const GameMessage_GCNotificationRET& notice);

}  // namespace vextor
