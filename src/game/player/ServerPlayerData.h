// The player's own record: name, level, currencies, stamina, progress.
#pragma once

#include "game/player/IPlayerInfo.h"
#include "game/player/PlayerRecords.h"

namespace vextor {

class ServerPlayerData : public IPlayerInfo {
 public:
  /// The record of a login or a reconnection; it also sets the game clock.
  void InitDataFromServer(const summonerInfo& info);

  /// Takes the fields that the push has.
  void OnDataRefresh(const attrRefresh& attr);

  /// Recovers stamina as the server does, one step a frame at most.
  void Update();

  /// False until the game server has let the player in; the record is empty till then.
  bool Known() const { return known_; }

  std::string name() const override { return playerData.charname; }
  int64_t guid() const override { return playerData.guid; }
  int portrait() const override { return playerData.portrait; }
  int portraitFrame() const override { return playerData.portraitframe; }
  int level() const override { return playerData.level; }
  int status() const override { return 1; }
  int64_t guildid() const override { return playerData.guildid; }

  bool IsInGuild() const { return guildid() != 0; }

  /// While a store reviews the game, parts of it are hidden.
  bool isReviewSwitch() const { return playerData.reviewswitch > 0; }

  int maxStamina() const;
  static int manual_overtime();      ///< seconds from one stamina step to the next
  static int manual_overtime_num();  ///< stamina of one step

  /// By item id; 0 for what is no currency.
  int64_t GetCurrenyCount(int id) const;

  /// How often it has been bought today; -1 when the server has not said.
  int GetCurrenyBuyTimes(int id) const;
  void AddFirstExchange(int chargeid);
  void UpdateToken6(int token) { playerData.token_6 = token; }

  // Tutorials and story. The server is told of each step forward, and the client does not wait for it.
  void SetNewBie(int newBieId);
  bool CheckNewBie(int newBieId) const;
  void UpdateNewBie(const std::vector<int>& finished) { playerData.newbiecomplete = finished; }
  void SaveCheckpoint(int storyId);
  bool AchieveCheckpoint(int storyId) const { return known_ && checkpoint() >= storyId; }
  int checkpoint() const { return playerData.checkpoint; }

  summonerInfo playerData;

 private:
  bool known_ = false;
};

}  // namespace vextor
