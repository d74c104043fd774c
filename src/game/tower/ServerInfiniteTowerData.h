// The player's way up the endless tower, and what its page remembers across a battle. A "stage" is a floor.
#pragma once

#include "framework/network/Send.h"
#include "game/tower/TowerMessages.h"

namespace vextor {

struct InfiniteTowerLevelData;
struct LevelInfoData;

class ServerInfiniteTowerData {
 public:
  // The replies, each of which posts the event for the page.
  void OnGetInfiniteTowerMsg(const GameMessage_GCGetInfiniteTowerInfoRET& reply);
  void OnGetInfiniteTowerStrategy(const GameMessage_GCGetInfiniteTowerStatisticsRET& reply);
  void OnGetInfiniteTowerRewards(const GameMessage_GCIRequireInfiniteTowerVipRewardRet& reply);

  /// Leaves the page for the battle's room.
  void OnInfiniteTowerFight(const GameMessage_GCFightInfiniteTowerRET& reply);

  void SendGetInfiniteTower() const;

  /// A hire counts for the one attempt that follows, whether or not that leads to a fight.
  void SetSelectHireHeroesIdAndPos(int id, int pos) { hire_ = {id, pos}; }
  void ClearSelectHireHeroesIdAndPos() { hire_ = {}; }
  int curHireHeroId() const { return hire_.id; }    ///< 0 for none
  int curHireHeroPos() const { return hire_.pos; }  ///< -1 for none

  /// At CurSelectStageDif, if the stamina suffices for the selected floor. Tells whether the request has been made.
  bool SendFightInfiniteTowerMsg();

  // Null for what the tables lack.
  const InfiniteTowerLevelData* GetTowerLevelData(int stage) const;
  const LevelInfoData* GetTowerLevelInfoData(int stage, InfiniteTowerDifficulty difficulty) const;
  const InfiniteTowerLevelData* GetCurTowerLevelData() const { return GetTowerLevelData(CurSelectStage); }
  const LevelInfoData* GetCurTowerLevelInfoData(InfiniteTowerDifficulty difficulty) const {
    return GetTowerLevelInfoData(CurSelectStage, difficulty);
  }
  static int MaxStageCount();

  // The answers are pages of the tower's controllers.
  std::string_view GetTowerStageState(int stage) const;
  std::string_view GetTowerContinueStageState(int stage) const;  ///< the ways back to where the climb goes on
  std::string_view GetTowerStageRewardStatus(int stage) const;

  /// Whether the player has left a floor behind whose reward is still to be claimed.
  bool IsHaveRed() const;

  // From the server.
  int EasyStage = 0, HardStage = 0;  ///< the first floors not yet passed; 0 before they have been fetched
  std::vector<hireHero> Hirelist;
  std::vector<VipReward> vipRewards;      ///< those claimed
  std::vector<useHero> StatisticsHeroes;  ///< of the floor last asked about
  int TotalUseNum = 0;

  // The page's.
  int CurSelectStage = 0;
  InfiniteTowerDifficulty CurSelectStageDif = ITD_EASY;
  bool IsHardTab = false;

  // News for the page, which takes them back when it has shown them.
  bool IsUseNewStage = true;       ///< false after progress
  bool IsShowStageUnlock = false;  ///< the progress was an easy floor
  bool IsAfterBattleBack = false;

 private:
  struct Hire {
    int id = 0, pos = -1;
  };

  void NoteProgress(int easy, int hard);
  bool Claimed(int stage) const;

  Hire hire_;
};

inline void SendMsgGetTowerMsg(int64_t playerGuid) {
  Send(GameMessage_CGGetInfiniteTowerInfo{.playerguid = playerGuid});
}
inline void SendMsgStrategyFightingTower(int stage) { Send(GameMessage_CGGetInfiniteTowerStatistics{.stage = stage}); }
inline void SendMsgGetFightingTowerReward(int stage) {
  Send(GameMessage_CGRequireInfiniteTowerVipReward{.stage = stage});
}
inline void SendMsgFightingTower(int difficulty, int hireId, int hirePos) {
  Send(GameMessage_CGFightInfiniteTower{.difficulty = difficulty,
                                        .teamherodata = TeamHeroData{.hireheroid = hireId, .hireheropos = hirePos}});
}

}  // namespace vextor
