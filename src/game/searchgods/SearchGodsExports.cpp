#include "game/searchgods/SearchGodsExports.h"

#include "game/player/MirrorExports.h"
#include "game/room/RoomRequests.h"
#include "game/searchgods/SearchGodsData.h"
#include "game/searchgods/SearchGodsEvents.h"
#include "game/searchgods/SearchWindowArgs.h"

namespace vextor {

void ExportSearchGods(Client& client) {
  using Search = SearchGodsData;
  client.exports->Records<SearchNewRegionData, SearchEndData>();
  client.exports->Records<SearchGodsBothLevelEventArg, IntelligenceWndArgs>();
  ExportRecord<SearchGodsData>(client, "searchGodsData");
  client.Export<Search>()
      .Members<&Search::RequireData, &Search::RequireCtrlGods, &Search::InitSearchData, &Search::UpdateSearchData,
               &Search::ResetCache, &Search::ClearData, &Search::searchData, &Search::fightingBattleLevelId,
               &Search::currPassedPersent, &Search::lastSearchLevelId>()
      .Function("RequireFightGods",
                [](Search& search, int level, LuaValue /*team*/) { search.RequireFightGods(level); })
      .Function("RequireFightResult", [](Search&, int64_t room, int server) { EnterBattle(room, server); });
}

}  // namespace vextor
