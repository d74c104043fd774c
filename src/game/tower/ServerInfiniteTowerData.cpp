#include "game/tower/ServerInfiniteTowerData.h"

#include "engine/LogSystem.h"
#include "game/battle/BattleExits.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "game/rewards/Gains.h"
#include "game/rewards/RewardPopups.h"
#include "game/room/RoomWay.h"
#include "game/story/LevelTables.h"
#include "game/tower/TowerRules.h"
#include "game/tower/TowerTables.h"

namespace vextor {
namespace {

bool HasHardFight(int stage) { return stage >= FirstHardStage(); }

}  // namespace

void ServerInfiniteTowerData::NoteProgress(int easy, int hard) {
  if (easy > EasyStage || hard > HardStage) IsUseNewStage = false;
  if (easy > EasyStage) IsShowStageUnlock = true;
}

void ServerInfiniteTowerData::OnGetInfiniteTowerMsg(const GameMessage_GCGetInfiniteTowerInfoRET& reply) {
  if (EasyStage != 0) NoteProgress(reply.easy_stage, reply.hard_stage);
  EasyStage = reply.easy_stage;
  HardStage = reply.hard_stage;
  Hirelist = reply.hirelist;
  vipRewards = reply.viprewardlist->rewardlist;
  PostEvent(MessageDefine::Refresh_Infinite_Tower);
}

void ServerInfiniteTowerData::OnGetInfiniteTowerStrategy(const GameMessage_GCGetInfiniteTowerStatisticsRET& reply) {
  StatisticsHeroes = reply.statistics;
  TotalUseNum = reply.totalusenum;
  PostEvent(MessageDefine::Refresh_Infinite_Tower_Strategy);
}

void ServerInfiniteTowerData::OnGetInfiniteTowerRewards(const GameMessage_GCIRequireInfiniteTowerVipRewardRet& reply) {
  vipRewards = reply.viprewardlist->rewardlist;
  ShowRewardWarning(reply.rewards);
  AddReward(reply.rewards);
  PostEvent(MessageDefine::Refresh_Infinite_Tower_Reward);
}

void ServerInfiniteTowerData::OnInfiniteTowerFight(const GameMessage_GCFightInfiniteTowerRET& reply) {
  NoteProgress(reply.easy_stage, reply.hard_stage);
  IsAfterBattleBack = true;
  EasyStage = reply.easy_stage;
  HardStage = reply.hard_stage;
  CurSelectStageDif = InfiniteTowerDifficulty{*reply.difficulty};
  ClearSelectHireHeroesIdAndPos();
  Way().EnterBattle(reply.roomguid, reply.room_server_id);
}

void ServerInfiniteTowerData::SendGetInfiniteTower() const { SendMsgGetTowerMsg(Mirror<ServerPlayerData>().guid()); }

bool ServerInfiniteTowerData::SendFightInfiniteTowerMsg() {
  const Hire hire = std::exchange(hire_, {});
  const LevelInfoData* level = GetCurTowerLevelInfoData(CurSelectStageDif);
  if (!level) {
    LogSystem::Error("The tower's floor {0} has no level at difficulty {1}", CurSelectStage, CurSelectStageDif);
    return false;
  }
  SetInBattleCost(level->physical, 0);
  if (Refused(Mirror<ServerPlayerData>().playerData.stamina < level->physical ? "PHYSICAL_SHORT" : "")) return false;
  SendMsgFightingTower(CurSelectStageDif, hire.id, hire.pos);
  return true;
}

const InfiniteTowerLevelData* ServerInfiniteTowerData::GetTowerLevelData(int stage) const {
  return Table<InfiniteTowerDataSet>().GetInfiniteTowerInfo(stage);
}

const LevelInfoData* ServerInfiniteTowerData::GetTowerLevelInfoData(int stage,
                                                                    InfiniteTowerDifficulty difficulty) const {
  if (difficulty != ITD_EASY && difficulty != ITD_HARD) return nullptr;
  return Table<InfiniteTowerDataSet>().GetInfiniteTowerLevelInfoDataByLayer(stage, difficulty);
}

int ServerInfiniteTowerData::MaxStageCount() {
  return static_cast<int>(Table<InfiniteTowerDataSet>().InfiniteTowerLevelList.size());
}

std::string_view ServerInfiniteTowerData::GetTowerStageState(int stage) const {
  if (!HasHardFight(stage)) return stage < EasyStage ? "allpass" : stage == EasyStage ? "notpass" : "lock";
  if (stage < HardStage) return "allpass";
  if (stage > HardStage) return stage < EasyStage ? "passLock" : stage == EasyStage ? "onlySimple" : "lock";
  if (stage <= EasyStage) return stage < EasyStage ? "pass" : "notpass";
  LogSystem::Warn("HardStage is large than EasyStage: {0} > {1}", HardStage, EasyStage);
  return "";
}

std::string_view ServerInfiniteTowerData::GetTowerContinueStageState(int stage) const {
  const bool easyDone = EasyStage > MaxStageCount(), hardDone = HardStage > MaxStageCount();
  if (!HasHardFight(stage)) return stage == EasyStage || easyDone ? "neither" : "onlynormal";
  if (stage == EasyStage) return stage == HardStage || hardDone ? "neither" : "hard";
  if (stage == HardStage) return easyDone ? "neither" : "normal";
  return hardDone ? "neither" : easyDone ? "hard" : "both";
}

std::string_view ServerInfiniteTowerData::GetTowerStageRewardStatus(int stage) const {
  return Claimed(stage) ? "yes" : stage < EasyStage ? "click" : "no";
}

bool ServerInfiniteTowerData::Claimed(int stage) const {
  return std::ranges::find(vipRewards, stage, &VipReward::stage) != vipRewards.end();
}

bool ServerInfiniteTowerData::IsHaveRed() const {
  return std::ranges::any_of(Table<InfiniteTowerDataSet>().InfiniteTowerLevelList, [this](const auto& floor) {
    return floor.viplevel == 1 && floor.storey < EasyStage && !Claimed(floor.storey);
  });
}

}  // namespace vextor
