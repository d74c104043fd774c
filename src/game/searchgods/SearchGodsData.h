// The search for the gods that is under way: a region ("map") with a chain of grades ("search levels"), each of one
// or two battles. It is asked for when the player opens the mode.
#pragma once

#include <cstdint>
#include <vector>

#include "framework/windows/WindowPage.h"

namespace vextor {

enum class ESearchState { Normal, Complete, Lose };

struct ServerSearchData {
  static constexpr int firstGrade = -1, noBattle = -1;

  bool operator==(const ServerSearchData&) const = default;

  int currentMapId = 0;            ///< 0: there is no search
  int searchLevelId = 0;           ///< or firstGrade, which stands for the region's `firstlevel`
  int passedBattleLevelId = 0;     ///< the battle of this grade that is won already, or noBattle
  std::vector<int64_t> restheros;  ///< who fought it
  ESearchState progressState = ESearchState::Normal;
};

class SearchGodsData {
 public:
  SearchGodsData() = default;

  enum class Command { Start = 1, GiveUp = 2 };

  /// The reply opens the search's page, or the one on which a search is started, unless the player has gone elsewhere.
  void RequireData();
  void RequireCtrlGods(Command command) const;
  void RequireFightGods(int battleLevelId);

  void InitSearchData(int mapId, int grade, int passedBattle, std::vector<int64_t> resting);

  /// After a fight. `grade` is where the search stands now, 0 if it is over; `progress` how far a lost fight got.
  void UpdateSearchData(int grade, float progress, bool won, std::vector<int64_t> resting);

  /// Forgets the last fight.
  void ResetCache();
  void ClearData() { searchData = {}; }

  ServerSearchData searchData;
  WindowPage askedOn = WindowPage::Null;  ///< the page from which the player wants to enter the search
  int fightingBattleLevelId = 0;
  float currPassedPersent = 0;  ///< of the last lost fight, from 0 to 1
  int lastSearchLevelId = 0;    ///< the grade that the page has shown

 private:
  int Resolved(int grade) const;
};

}  // namespace vextor
