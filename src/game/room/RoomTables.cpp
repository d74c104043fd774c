#include "game/room/RoomTables.h"

#include "framework/tables/ScriptTables.h"
#include "framework/tables/TableLoader.h"

namespace vextor {

template <>
constexpr LookUps lookUpsOf<TeamDataSet> = [](LuaExports& exports) {
  Offer<&TeamDataSet::GetTeamRoomData, &TeamDataSet::GetTeamIndexData>(exports);
  OfferIfAny<&TeamDataSet::GetTeamRoomList>(exports);
};
template struct TableLoader<TeamDataSet>;

}  // namespace vextor
