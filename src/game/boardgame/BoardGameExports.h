// What scripts may use of the dice game.
#pragma once

namespace vextor {

class Client;

void ExportBoardGame(Client& client);

}  // namespace vextor
