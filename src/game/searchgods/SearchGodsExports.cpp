#include "game/searchgods/SearchGodsExports.h"

#include "framework/script/MessageRecords.h"
#include "framework/tables/ScriptNames.h"
#include "game/player/MirrorExports.h"
#include "game/room/RoomWay.h"
#include "game/searchgods/SearchGodsData.h"
#include "game/searchgods/SearchGodsEvents.h"
#include "game/searchgods/SearchGodsMessages.h"
#include "game/searchgods/SearchWindowArgs.h"

namespace vextor {

void ExportSearchGods(Client& client) {
  using Search = SearchGodsData;
  client.exports->Records<SearchNewRegionData, SearchEndData>();
  client.exports->Records<SearchGodsBothLevelEventArg, IntelligenceWndArgs>();
  ExportRecord<SearchGodsData>(client, "searchGodsData");
  NameDictionaries(client, "SearchGodsDataSet",
                   {{"pageDict", "SearchGodsMainList"}, {"enforceDict", "SearchGodsLevelList"}});
  client.Export<Search>()
      .Members<&Search::RequireData, &Search::RequireCtrlGods, &Search::InitSearchData, &Search::UpdateSearchData,
               &Search::ResetCache, &Search::ClearData, &Search::searchData, &Search::fightingBattleLevelId,
               &Search::currPassedPersent, &Search::lastSearchLevelId>()
      .Property("currentMapId", [](const Search& search) { return search.searchData.currentMapId; })
      .Property("searchLevelId", [](const Search& search) { return search.searchData.searchLevelId; })
      .Property("passedBattleLevelId", [](const Search& search) { return search.searchData.passedBattleLevelId; })
      .Property("restheros", [](const Search& search) { return search.searchData.restheros; })
      .Property("progressState", [](const Search& search) { return search.searchData.progressState; })
      .Function("RequireFightGods",
                [](Search& search, int level, LuaValue /*team*/) { search.RequireFightGods(level); })
      .Function("RequireFightResult", [](Search&, int64_t room, int server) { Way().EnterBattle(room, server); });
  NameMessageRecords(client, {{"SearchFightResultArgs", GameMessage_GCSearchGodsFightResultRET::messageId}});
}

}  // namespace vextor
