// What the search for the gods adds to the client.
#include "framework/Client.h"
#include "framework/windows/UIManager.h"
#include "game/Game.h"
#include "game/player/ServerDataManager.h"
#include "game/searchgods/SearchGodsData.h"
#include "game/searchgods/SearchGodsExports.h"
#include "game/searchgods/SearchGodsMessages.h"
#include "game/searchgods/SearchGodsTables.h"

namespace vextor {
namespace {

void OnGetSearchGodsInfoRET(const GameMessage_GCGetSearchGodsInfoRET& reply) {
  if (reply.result != 0) return;
  const bool searching = reply.mapid != 0;
  if (searching)
    Mirror().searchGodsData->InitSearchData(reply.mapid, reply.sglevelid, reply.passid, reply.restingheroes);
  Windows().GoToPage(searching ? WindowPage::SearchGodWindow : WindowPage::PrepositionWindow);
}

}  // namespace

void AddSearchGods(Client& client) {
  client.Table<SearchGodsDataSet>();

  client.Messages(SearchGodsMessages());

  client.OnAnyResult<GameMessage_GCGetSearchGodsInfoRET>(OnGetSearchGodsInfoRET);

  ExportSearchGods(client);
}

}  // namespace vextor
