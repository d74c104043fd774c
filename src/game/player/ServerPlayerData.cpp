#include "game/player/ServerPlayerData.h"

#include "framework/event/EventSystem.h"
#include "framework/network/Send.h"
#include "framework/tables/ConstantDataTool.h"
#include "framework/time/TimeDataTool.h"
#include "game/common/CommonEnum.h"
#include "game/player/PlayerAttributes.h"
#include "game/player/PlayerTables.h"
#include "game/tutorial/TutorialMessages.h"

namespace vextor {

void ServerPlayerData::InitDataFromServer(const summonerInfo& info) {
  playerData = info;
  known_ = true;
  if (info.timestamp.Has()) TimeDataTool::SetServerTime(info.timestamp);
}

void ServerPlayerData::OnDataRefresh(const attrRefresh& attr) {
  if (!known_) return;
  TakeChange(playerData, attr);
  if (attr.timestamp.Has()) TimeDataTool::SetServerTime(attr.timestamp);
}

void ServerPlayerData::Update() {
  if (playerData.stamina >= maxStamina()) return;
  const int period = manual_overtime();
  if (playerData.laststaminarecover >= TimeDataTool::GetCurrentTimeAsLong() - period) return;
  playerData.stamina += manual_overtime_num();
  playerData.laststaminarecover += period;
  PostEvent(MessageDefine::StaminaRecover);
}

int ServerPlayerData::maxStamina() const { return Table<StaminaDataSet>().GetMaxStamina(level()); }
int ServerPlayerData::manual_overtime() { return ConstantDataTool::GetIntVal("manual_overtime"); }
int ServerPlayerData::manual_overtime_num() { return ConstantDataTool::GetIntVal("manual_overtime_num"); }

int64_t ServerPlayerData::GetCurrenyCount(int id) const {
  switch (id) {
    case CommonEnum::ExpId: return playerData.exp;
    case CommonEnum::StaminaId: return playerData.stamina;
    case CommonEnum::Currency1Id: return playerData.currency_1;
    case CommonEnum::Currency2Id: return playerData.currency_2;
    case CommonEnum::GoldId: return playerData.gold;
    case CommonEnum::LightGoldId: return playerData.token_1;
    case CommonEnum::TowerGold: return playerData.token_2;
    case CommonEnum::missionPoint: return playerData.token_3;
    case CommonEnum::PVCPoint: return playerData.token_4;
    case CommonEnum::SecretAreaCurrency: return playerData.token_5;
    case CommonEnum::FriendPoint: return playerData.token_6;
    case CommonEnum::GodBeastExpCurrency: return playerData.token_7;
    case CommonEnum::PVPPoint: return playerData.token_8;
    case CommonEnum::FashionPoint: return playerData.token_9;
    case CommonEnum::GuildPoint: return playerData.token_10;
    default: return 0;
  }
}

int ServerPlayerData::GetCurrenyBuyTimes(int id) const {
  if (!playerData.buytimeslist.Has()) return -1;
  const auto& list = playerData.buytimeslist->list;
  const auto bought = std::ranges::find(list, id, &BuyTimeInfo::id);
  return bought == list.end() ? 0 : *bought->times;
}

void ServerPlayerData::AddFirstExchange(int chargeid) {
  if (std::ranges::count(playerData.currency_exchange, chargeid) == 0) playerData.currency_exchange.push_back(chargeid);
}

void ServerPlayerData::SetNewBie(int newBieId) {
  if (CheckNewBie(newBieId)) return;
  playerData.newbiecomplete.push_back(newBieId);
  Send(GameMessage_CGNewbie{.id = newBieId}, {.awaitReply = false});
}

bool ServerPlayerData::CheckNewBie(int newBieId) const {
  return std::ranges::count(playerData.newbiecomplete, newBieId) > 0;
}

void ServerPlayerData::SaveCheckpoint(int storyId) {
  if (storyId <= checkpoint()) return;
  playerData.checkpoint = storyId;
  Send(GameMessage_CGCheckPoint{.checkpoint = storyId}, {.awaitReply = false});
}

}  // namespace vextor
