#include "game/room/RoomTables.h"

#include "framework/tables/LoadedTable.h"

namespace vextor {

template <>
constexpr LookUps lookUpsOf<TeamDataSet> =
    Offer<&TeamDataSet::GetTeamRoomData, &TeamDataSet::GetTeamRoomList, &TeamDataSet::GetTeamIndexData>;
template struct TableLoader<TeamDataSet>;

}  // namespace vextor
