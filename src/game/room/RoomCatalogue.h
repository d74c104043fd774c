// The instances for which there are team rooms, as the lobby and the room's settings offer them.
#pragma once

#include "game/room/RoomTables.h"

namespace vextor {

/// In the table's order, without those whose hours are over.
std::vector<const TeamIndexTableData*> OfferedInstances();

// Empty for null.
std::string NameOfInstance(const TeamIndexTableData* instance);
std::string NameOfDifficulty(const TeamRoomTableData* room);

/// 0 for null, and for a kind of room that is not known.
int CapacityOf(const TeamRoomTableData* room);

}  // namespace vextor
