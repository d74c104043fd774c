#include "game/searchgods/SearchGodsData.h"

#include "framework/network/Send.h"
#include "framework/windows/UIManager.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "game/searchgods/SearchGodsMessages.h"
#include "game/searchgods/SearchGodsTables.h"

namespace vextor {

void SearchGodsData::RequireData() {
  const PageWindow* page = Windows().GetCurPageWindow();
  askedOn = page ? page->SelfPage() : WindowPage::MainCityWindow;  // on the way out of a battle the city comes next
  Send(GameMessage_CGGetSearchGodsInfo{.playerguid = Mirror<ServerPlayerData>().guid()});
}

void SearchGodsData::RequireCtrlGods(Command command) const {
  Send(GameMessage_CGSearchGodsCtrl{.cmd = static_cast<int>(command)});
}

void SearchGodsData::RequireFightGods(int battleLevelId) {
  fightingBattleLevelId = battleLevelId;
  Send(GameMessage_CGFightSearchGods{.levelid = battleLevelId});
}

void SearchGodsData::InitSearchData(int mapId, int grade, int passedBattle, std::vector<int64_t> resting) {
  ResetCache();
  searchData = {mapId, grade, passedBattle, std::move(resting)};
  lastSearchLevelId = grade;
}

void SearchGodsData::UpdateSearchData(int grade, float progress, bool won, std::vector<int64_t> resting) {
  if (won) {
    searchData.restheros = std::move(resting);
    searchData.passedBattleLevelId = fightingBattleLevelId;
    ResetCache();
  } else {
    currPassedPersent = progress;
  }

  if (grade == 0) {
    searchData.progressState = won ? ESearchState::Complete : ESearchState::Lose;
    return;
  }
  if (Resolved(grade) != Resolved(searchData.searchLevelId)) {
    searchData.passedBattleLevelId = ServerSearchData::noBattle;
    searchData.restheros.clear();
  }
  searchData.searchLevelId = grade;
}

void SearchGodsData::ResetCache() {
  fightingBattleLevelId = 0;
  currPassedPersent = 0;
}

int SearchGodsData::Resolved(int grade) const {
  const auto* region = Table<SearchGodsDataSet>().GetSearchGodsMainData(searchData.currentMapId);
  return grade == ServerSearchData::firstGrade && region ? region->firstlevel : grade;
}

}  // namespace vextor
