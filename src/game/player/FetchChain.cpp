#include "game/player/FetchChain.h"

#include "framework/network/Send.h"
#include "framework/tables/TextTables.h"
#include "framework/windows/NoticeCenter.h"
#include "game/account/AccountMessages.h"
#include "game/account/LoginManager.h"
#include "game/account/ReconnectManager.h"
#include "game/activity/ActivityMessages.h"
#include "game/arena/ArenaMessages.h"
#include "game/bag/BagMessages.h"
#include "game/boardgame/BoardGameMessages.h"
#include "game/gacha/GachaMessages.h"
#include "game/guild/GuildMessages.h"
#include "game/hero/HeroMessages.h"
#include "game/mail/MailMessages.h"
#include "game/mission/MissionMessages.h"
#include "game/pay/PayMessages.h"
#include "game/player/ServerPlayerData.h"
#include "game/secretarea/SecretAreaMessages.h"
#include "game/shop/ShopMessages.h"
#include "game/story/StoryMessages.h"
#include "game/team/TeamMessages.h"
#include "game/tower/TowerMessages.h"

namespace vextor {
namespace {

bool Request(ServerDataType step) {
  using enum ServerDataType;
  const int64_t self = Mirror().playerData->guid();
  switch (step) {
    case HeroData: return Send(GameMessage_CGFetchHeroInventory{.playerguid = self});
    case SceneData: return Send(GameMessage_FetchScene{.playerguid = self});
    case ChapterData: return Send(GameMessage_CGFetchChapter{});
    case TeamData: return Send(GameMessage_CGFetchTeam{.playerguid = self});
    case BagData: return Send(GameMessage_CGFetchBag{.playerguid = self});
    case SecretAreaData: return Send(GameMessage_CGSecretAreaInfo{});
    case MissionData: return Send(GameMessage_CGMissionData{});
    case AnnouncementData: return Send(GameMessage_CGReqAnnouncement{.version = 0});
    case ActivityData: return Send(GameMessage_CGActivityInfo{});
    case HeroCollection:
      // The arena's two ride along; nobody waits for their replies.
      Send(GameMessage_CGPVCGetTrainInfo{.dummy = 0});
      Send(GameMessage_CGPVCGetRecord{.dummy = 0});
      return Send(GameMessage_CGFectchHeroCollection{});
    case HeroSkinData: return Send(GameMessage_CGGetFashionList{.heroid = 0, .herotype = 0});
    case MounthCardData: return Send(GameMessage_CGGetMonthCardInfo{});
    case AccumulateRechargeData: return Send(GameMessage_CGGetAccumulateRechargeInfo{});
    case BuffData: return Send(GameMessage_CGGetBuffList{});
    case GiftShopData: return Send(GameMessage_CGGiftShopInfo{});
    case MonopolyData: return Send(GameMessage_CGGetMonopolyData{});
    case GachaBaodiData: return Send(GameMessage_CGRequestGachaInfo{});
    case SecretShopData: return Send(GameMessage_CGSecretShopInfo{});
    case InfiniteTowerData: return Send(GameMessage_CGGetInfiniteTowerInfo{.playerguid = self});
    case MailData: return Send(GameMessage_CGRequireMailBox{.playerguid = self});
    case GuildData: return Send(GameMessage_CGGuildInfo{});
    case ServerDataStart:
    case ServerDataMax: break;
  }
  return false;
}

void ShowProgress(ServerDataType step) { InvokeEvent(MessageDefine::ChangeLoadingState, LoadingWindowArgs::At(step)); }

}  // namespace

void FetchChain::Start() {
  finished_ = false;
  awaited_ = ServerDataType::ServerDataStart;
  OnFetchData(ServerDataType::ServerDataStart);
}

void FetchChain::OnFetchData(ServerDataType step) {
  ShowProgress(step);
  if (step != awaited_) return;
  if (step == ServerDataType::GuildData) return Finish();
  awaited_ = ServerDataType{static_cast<int>(step) + 1};
  Request(*awaited_);
}

void FetchChain::OnRefused(ServerDataType step, int result) {
  if (step == awaited_ && step <= ServerDataType::BagData && !everFinished_) {
    awaited_.reset();
    return ReconnectManager::Instance().EnquireRestart(Table<ServerErrorDataSet>().GetServerErrorMsg(result));
  }
  ShowError(result);
  OnFetchData(step);
}

void FetchChain::Finish() {
  awaited_.reset();
  finished_ = everFinished_ = true;
  NoticeCenter::Instance().Init();
  ShowProgress(ServerDataType::ServerDataMax);
  PostEvent(MessageDefine::OnFetchDataEnd);
  if (LoginManager::InGame()) PostEvent(MessageDefine::OnReconnectFinish);
}

}  // namespace vextor
