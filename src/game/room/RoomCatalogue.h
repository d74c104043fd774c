// The instances for which there are team rooms, as the lobby and the room's settings offer them.
#pragma once

#include "game/room/RoomTables.h"

namespace vextor {

/// In the table's order, without those whose hours are over.
std::vector<const TeamIndexTableData*> OfferedInstances();

// Empty for null.
std::string NameOfInstance(const TeamIndexTableData* instance);
std::string NameOfDifficulty(const TeamRoomTableData* room);

/// The stamina that the room's run costs the player now. Free entries are for the secret area's levels, not its races.
int StaminaFor(const TeamRoomTableData& room);

/// 0 for null, and for a kind of room that is not known.
int CapacityOf(const TeamRoomTableData* room);

}  // namespace vextor
