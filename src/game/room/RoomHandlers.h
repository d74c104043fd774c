// What the servers' words about rooms mean.
#pragma once

namespace vextor {

class Client;
struct GameMessage_GCReEnterSelectHeroRET;

/// The lobby, the player's own team room and the invitations into others.
void AddTeamRoomHandlers(Client& client);

/// The ways back into a team room, a choice of heroes or a battle, after a start or a reconnection.
void AddReturnHandlers(Client& client);

/// Back to the page on which the players of an instance's room choose their heroes together.
void ReturnToHeroChoice(const GameMessage_GCReEnterSelectHeroRET& push);

}  // namespace vextor
