// The search for the gods, always in the first region. A lost fight ends it.
#include "framework/tables/ConstantDataTool.h"
#include "game/common/CommonEnum.h"
#include "game/searchgods/SearchGodsData.h"
#include "game/searchgods/SearchGodsMessages.h"
#include "game/searchgods/SearchGodsTables.h"
#include "game/story/LevelTables.h"
#include "game/story/StoryEnums.h"
#include "game/team/TeamDraft.h"
#include "practice/server/Fighters.h"
#include "practice/server/PracticeServer.h"
#include "practice/server/Purse.h"
#include "practice/server/RoomBattle.h"
#include "practice/server/ServerErrors.h"
#include "practice/server/Spoils.h"
#include "practice/server/Workshop.h"

namespace vextor::practice {
namespace {

// Carries a player's search from grade to grade, with ServerSearchData as the one state that the
// functions share. CommandSearch opens it for a ticket or drops it, FightInSearch checks the
// wished level against the current grade and starts the fight, and SettleSearchFight moves the
// state on when that fight ends. GradeOf turns the state into a table row: the mark firstGrade
// stands for the region's firstlevel, other values are looked up as they are. Without a row for
// the region it gives null, and no fight can start.
const SearchGodsLevelTableData* GradeOf(const ServerSearchData& search) {
  const auto& table = Table<SearchGodsDataSet>();
  const auto* region = table.GetSearchGodsMainData(search.currentMapId);
  if (!region) return nullptr;
  return table.GetSearchGodsLevelData(search.searchLevelId == search.firstGrade ? region->firstlevel
                                                                                : search.searchLevelId);
}

GameMessage_GCSearchGodsCtrlRET CommandSearch(Player& player, const GameMessage_CGSearchGodsCtrl& request) {
  ServerSearchData& search = player.State<ServerSearchData>();
  // Giving up needs no running search and costs nothing. Any other command is taken as the wish to
  // start.
  if (SearchGodsData::Command{*request.cmd} == SearchGodsData::Command::GiveUp) {
    search = {};
    return {.result = 0, .data = -1};
  }
  const auto* region = RowAt(Table<SearchGodsDataSet>().SearchGodsMainList, 0);
  // Both refusals come before UseUp, so a search that is already running costs no second ticket.
  if (!region || search.currentMapId != 0) return {.result = failed};
  const Totals left = UseUp(player, {{ConstantDataTool::GetIntVal("searchgods_ticket"), 1}}, 0);
  if (!left) return {.result = failed};
  search = {region->id, search.firstGrade, search.noBattle};
  return {.result = 0, .data = region->id, .items = *left};
}

void SettleSearchFight(Player& player, const LevelInfoData& level, const TeamInfo& team,
                       const GameBattle_BattleEnd& end) {
  ServerSearchData& search = player.State<ServerSearchData>();
  const SearchGodsLevelTableData* grade = GradeOf(search);
  GameMessage_GCSearchGodsFightResultRET verdict{
      .succeed = BATTLE_FAIL, .curstate = *end.curStage, .maxstage = *end.maxStage};
  // The verdict was set up as a failure, so it can go out as it is. The state is emptied too when
  // its grade can't be found.
  if (!grade || end.winTeam != 1) {
    search = {};
    return player.Send(verdict);
  }

  rewardsInfo& won = verdict.rewards.Edit().normal.Edit();
  // A grade with a second level needs two wins. With levels 11 and 12, winning 11 notes 11 as
  // passed and brings no grade items; the next win pays them and moves on.
  if (grade->levelid2 != 0 && search.passedBattleLevelId == search.noBattle) {
    search = {search.currentMapId, grade->id, level.id};
    // The state was replaced just above, so the list holds the heroes of this fight alone. Slots
    // before firstHeroSlot are passed over, and so are empty ones.
    std::copy_if(team.heroes.begin() + firstHeroSlot, team.heroes.end(), std::back_inserter(search.restheros),
                 [](int64_t guid) { return guid > 0; });
  } else {
    GiveItem(player, grade->rewarditem1, grade->itemnum1, won);
    if (grade->rewarditem2 != 0) GiveItem(player, grade->rewarditem2, grade->itemnum2, won);
    // A grade without a next level ends the search, which lets CommandSearch open a new one.
    search = grade->nextlevel > 0 ? ServerSearchData{search.currentMapId, grade->nextlevel, search.noBattle}
                                  : ServerSearchData{};
  }
  verdict.succeed = BATTLE_SUCESS;
  verdict.heroattrinfo = GiveSpoils(player, team, level, won);
  // Read after the state has moved on, so the client hears where it stands now.
  verdict.nextsglevel = search.searchLevelId;
  verdict.restingheroes = search.restheros;
  player.Send(verdict);
}

GameMessage_GCFightSearchGodsRET FightInSearch(Player& player, const GameMessage_CGFightSearchGods& request) {
  const SearchGodsLevelTableData* grade = GradeOf(player.State<ServerSearchData>());
  const auto* level = Table<LevelDataSet>().GetLevelInfo(request.levelid);
  // Pay comes last in the chain: a level that does not belong to the grade takes no stamina.
  if (!grade || !level || (level->id != grade->levelid1 && level->id != grade->levelid2) ||
      !Pay(player, CommonEnum::StaminaId, level->physical))
    return {.result = failed};

  const TeamInfo team = MainTeamOf(player);
  const GameBattle_Init start = LevelFight(level->id, player, DetailOf(player, team));
  RoomBattle& room = RoomBattle::Grant(player, ROOMTYPE_PVESEARCHGODS);
  room.staminaPaid = level->physical;
  // The team and the level are copied in, as the fight outlasts this call. The grade is looked up
  // again at the end.
  room.Fight(start, [=, level = *level](Player& player, const GameBattle_BattleEnd& end) {
    SettleSearchFight(player, level, team, end);
  });
  return {.roomguid = room.guid, .room_server_id = room.serverId};
}

}  // namespace

void AddSearchReplies(PracticeServer& server) {
  server.On<GameMessage_CGGetSearchGodsInfo>([](Player& player, auto&) {
    const ServerSearchData& search = player.State<ServerSearchData>();
    return GameMessage_GCGetSearchGodsInfoRET{.mapid = search.currentMapId,
                                              .sglevelid = search.searchLevelId,
                                              .passid = search.passedBattleLevelId,
                                              .restingheroes = search.restheros};
  });
  server.On<GameMessage_CGSearchGodsCtrl>(CommandSearch);
  server.On<GameMessage_CGFightSearchGods>(FightInSearch);
}

}  // namespace vextor::practice
