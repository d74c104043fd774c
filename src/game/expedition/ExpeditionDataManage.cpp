#include "game/expedition/ExpeditionDataManage.h"

#include "game/expedition/ExpeditionRequests.h"
#include "game/rewards/Gains.h"
#include "game/rewards/RewardPopups.h"
#include "game/story/LevelTables.h"
#include "game/unit/ServerHeroData.h"

namespace vextor {

void ExpeditionDataManage::TakeRun(const auto& reply) {
  BuffList = reply.bufflist;
  SceneList = reply.levellist;
  AwardList = reply.awardlist;
  AnabasisInstanceMonsterBloodList = reply.monsterbloodlist;
}

void ExpeditionDataManage::RefreshExpditionMsg(const GameMessage_GCGetAnabasisInstanceInfoRET& reply) {
  TakeRun(reply);
  PostEvent(MessageDefine::OnGetAnabasisInstanceInfoRefresh, BoolArg{true});
}

void ExpeditionDataManage::RefreshExpditionBuy(const GameMessage_GCAnabasisInstanceBuyRET& reply) {
  AddReward(reply.rewards);
  PostEvent(MessageDefine::OnAnabasisInstanceBuyRefresh);
}

void ExpeditionDataManage::RefreshAnabasisInstanceGetBuff(const GameMessage_GCAnabasisInstanceGetBuffRET& reply) {
  if (reply.result != 0) {
    ShowError(reply.result);
    return InvokeEvent(OnOfferRefused);
  }
  SelectBuffList = reply.buffstatuslist;
  PostEvent(MessageDefine::OnAnabasisInstanceGetBuff, reply);
  PostEvent(MessageDefine::OnAnabasisInstanceGetBuffRefresh);
}

void ExpeditionDataManage::RefreshAnabasisInstanceGetAward(const GameMessage_GCAnabasisInstanceGetAwardRET& reply) {
  AddReward(reply.rewards);
  ShowRewardWarning(reply.rewards);
  AwardList = reply.awardlist;
  PostEvent(MessageDefine::OnAnabasisInstanceGetAwardRefresh);
}

void ExpeditionDataManage::RefreshAnabasisInstanceReset(const GameMessage_GCAnabasisInstanceResetRET& reply) {
  TakeRun(reply);
  for (auto& monster : AnabasisInstanceMonsterBloodList) monster.blood = ABSTATUS_MAX;
  UpdataItem(reply.items);
  Mirror<ServerHeroData>().ResetAnabasisAllHeroBlood();
  PostEvent(MessageDefine::OnAnabasisInstanceResetRefresh);
}

void ExpeditionDataManage::OnAnabasisInstanceAddBuff(const GameMessage_GCAnabasisInstanceAddBuffRET& reply) {
  curLand = reply.islandid;
  BuffList = reply.bufflist;
  SelectBuffList = reply.buffstatuslist;
  PostEvent(MessageDefine::OnAnabasisInstanceAddBuffRefresh);
}

void ExpeditionDataManage::OnEndOfAnabasisInstanceFight(const GameMessage_GCAnabasisInstanceFightResultRET& verdict) {
  TakeRun(verdict);
  Mirror<ServerHeroData>().UpdataAnabasisInstanceHeroBlood(verdict.herobloodlist);
  PostEvent(MessageDefine::OnGetAnabasisInstanceInfoRefresh, BoolArg{false});
}

void ExpeditionDataManage::VisitIsland(int islandId) {
  curLand = islandId;
  SelectBuffList.clear();
  SendMsgAnabasisInstanceGetBuff(islandId);
}

bool ExpeditionDataManage::PrerequisitePassed(int levelId) const {
  const auto& rows = Table<AnabasisInstanceDataSet>().AnabasisLevelList;
  const auto row = std::ranges::find(rows, levelId, &AnabasisLevelDataTable::levelid);
  return row != rows.end() && Passed(row->id);
}

bool ExpeditionDataManage::IsOpen(const AnabasisInstanceDataTable& island) const {
  const auto rows = Table<AnabasisInstanceDataSet>().GetAnabasisLevelDataTableListById(island.level_team);
  const auto first = std::ranges::find(rows, 1, &AnabasisLevelDataTable::order);
  const LevelInfoData* level = first == rows.end() ? nullptr : Table<LevelDataSet>().GetLevelInfo((*first)->levelid);
  return level && (level->Unlock == 0 || PrerequisitePassed(level->Unlock));
}

CurLevelState ExpeditionDataManage::StateOf(const AnabasisLevelDataTable& row) const {
  if (Passed(row.id)) return CurLevelState::UNLOCK;
  const LevelInfoData* level = Table<LevelDataSet>().GetLevelInfo(row.levelid);
  const bool open = level && (level->Unlock == 0 ? SceneList.empty() : PrerequisitePassed(level->Unlock));
  return open ? CurLevelState::CURLEVEL : CurLevelState::LOCK;
}

BoxStatus ExpeditionDataManage::ChestOf(const AnabasisInstanceDataTable& island) const {
  if (!Passed(island.unlock)) return BOX_STATUS_NONE;
  return std::ranges::count(AwardList, island.chest1) > 0 ? BOX_STATUS_ALREADY : BOX_STATUS_MAY;
}

bool ExpeditionDataManage::BuffTaken() const {
  return std::ranges::any_of(SelectBuffList, [](const AnabasisInstanceBuffStaus& offer) { return *offer.status; });
}

int ExpeditionDataManage::MonsterBlood(int place) const {
  constexpr int firstPos = 2;
  for (const auto& monster : AnabasisInstanceMonsterBloodList) {
    if (monster.pos == place + firstPos) return monster.blood;
  }
  return ABSTATUS_MAX;
}

}  // namespace vextor
