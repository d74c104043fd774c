// What outlives a run through the secret area: the player's progress, relics ("halidoms") and curses.
#pragma once

#include <deque>
#include <optional>

#include "game/secretarea/RelicRecords.h"

namespace vextor {

struct GameMessage_GCSecretAreaInfoRET;
struct SecretareaMapResTableData;

/// What a banner still has to tell.
struct SecretGain {
  int itemId = 0;
  int64_t count = 0;
  int64_t moneyHeld = 0;  ///< before
};

class ServerSecretData {
 public:
  ServerSecretData() = default;

  void RequireData() const;
  void InitDataFromServer(const GameMessage_GCSecretAreaInfoRET& reply);

  // Relics.
  void UpdateEquipedHalidom(const std::vector<HalidomData>& slots);
  void UpdateHalidomBag(const std::vector<HalidomData>& relics);  ///< without those that are used up
  void AddHalidomToBag(const HalidomData& relic);

  /// Takes the successive states of relics that were bought. Tells of each relic once: first those that were owned.
  std::vector<HalidomProcessRes> UpdateLuckyDrawHaliDom(const std::vector<HalidomData>& gained);

  int GetEquipedHalidomCount() const;
  int GetEquipedHalidomIndex(int id) const;         ///< its slot from 1, or 0
  std::vector<HalidomData> GetEquipedList() const;  ///< only the ids, as a request wants them
  const ServerHalidomData* GetHalidomInBag(int id) const;
  bool halidomInBag(int id) const { return GetHalidomInBag(id) != nullptr; }
  bool HaveAllHalidom() const;

  /// The names of the equipped relics that the next run uses up.
  std::vector<std::string> GetWillDispearedHalidom() const;

  // Levels, and the races on them.
  bool LevelIsLock(int level) const { return level > int64_t{difficulty} + 1; }
  bool ChallengeIsLock(int level) const { return level > difficulty; }
  bool ChallengeTimeIsUp(int limitId) const;  ///< whether the race is open today

  // Here levels count from 0. Null for a map that is unknown.
  const SecretareaMapResTableData* GetMapId(int level) const;
  const SecretareaMapResTableData* GetMapIdByID(int id) const;
  std::vector<const SecretareaHalidomAndCurseTableData*> GetCurseList(int level) const;

  /// Notes the stamina that the result screen shows as returned after a lost run.
  void SetSecretAreaPhyReturn(bool isFree) const;

  // The run's money.
  static int secretarea_battle_moneyid();
  static int secretarea_battle_money_limit();

  std::vector<std::optional<ServerHalidomData>> equipedHalidomList;  ///< by slot
  std::vector<ServerHalidomData> halidomBag;
  int difficulty = 0;                                                ///< the highest level cleared
  std::vector<int> mapList;                                          ///< by level
  std::vector<const SecretareaHalidomAndCurseTableData*> curseList;  ///< null where the table lacks one
  int mapId = 0;                                                     ///< of the current run
  std::deque<SecretGain> untold;                                     ///< of the current run, also in its next room
  std::optional<int64_t> givenUp;                                    ///< the room of a run that the player has left
  bool rewardBox = false;                                            ///< the run's treasure has been received

 private:
  void RefreshEquipHalidom(const HalidomData& relic);
};

}  // namespace vextor
