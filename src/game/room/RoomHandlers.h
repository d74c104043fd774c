// What the servers' words about rooms mean.
#pragma once

namespace vextor {

class Client;

/// The lobby, the player's own team room and the invitations into others.
void AddTeamRoomHandlers(Client& client);

/// The ways back into a team room, a choice of heroes or a battle, after a start or a reconnection.
void AddReturnHandlers(Client& client);

}  // namespace vextor
