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
#include "game/hero/HeroRequests.h"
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

void Request(ServerDataType step) {
  using enum ServerDataType;
  const int64_t self = Mirror().playerData->guid();
  switch (step) {
    case HeroData: RequireHeroData(); break;
    case SceneData: Send(GameMessage_FetchScene{.playerguid = self}); break;
    case ChapterData: Send(GameMessage_CGFetchChapter{}); break;
    case TeamData: Send(GameMessage_CGFetchTeam{.playerguid = self}); break;
    case BagData: Send(GameMessage_CGFetchBag{.playerguid = self}); break;
    case SecretAreaData: Send(GameMessage_CGSecretAreaInfo{}); break;
    case MissionData: Send(GameMessage_CGMissionData{}); break;
    case AnnouncementData: Send(GameMessage_CGReqAnnouncement{.version = 0}); break;
    case ActivityData: Send(GameMessage_CGActivityInfo{}); break;
    case HeroCollection:
      // The arena's two ride along; nobody waits for their replies.
      Send(GameMessage_CGPVCGetTrainInfo{.dummy = 0});
      Send(GameMessage_CGPVCGetRecord{.dummy = 0});
      RequireCollectData();
      break;
    case HeroSkinData: Send(GameMessage_CGGetFashionList{.heroid = 0, .herotype = 0}); break;
    case MounthCardData: Send(GameMessage_CGGetMonthCardInfo{}); break;
    case AccumulateRechargeData: Send(GameMessage_CGGetAccumulateRechargeInfo{}); break;
    case BuffData: Send(GameMessage_CGGetBuffList{}); break;
    case GiftShopData: Send(GameMessage_CGGiftShopInfo{}); break;
    case MonopolyData: Send(GameMessage_CGGetMonopolyData{}); break;
    case GachaBaodiData: Send(GameMessage_CGRequestGachaInfo{}); break;
    case SecretShopData: Send(GameMessage_CGSecretShopInfo{}); break;
    case InfiniteTowerData: Send(GameMessage_CGGetInfiniteTowerInfo{.playerguid = self}); break;
    case MailData: Send(GameMessage_CGRequireMailBox{.playerguid = self}); break;
    case GuildData: Send(GameMessage_CGGuildInfo{}); break;
    case ServerDataStart:
    case ServerDataMax: break;
  }
}

void ShowProgress(ServerDataType step) { InvokeEvent(MessageDefine::ChangeLoadingState, LoadingWindowArgs::At(step)); }

}  // namespace

const ProtocolType* FetchChain::ReplyOf(ServerDataType step) {
  using enum ServerDataType;
  switch (step) {
    case HeroData: return &TypeOf<GameMessage_GCFetchHeroInventoryRet>();
    case SceneData: return &TypeOf<GameMessage_GCFetchSceneRET>();
    case ChapterData: return &TypeOf<GameMessage_GCFetchChapterRET>();
    case TeamData: return &TypeOf<GameMessage_GCFetchTeamRet>();
    case BagData: return &TypeOf<GameMessage_GCFetchBagRET>();
    case SecretAreaData: return &TypeOf<GameMessage_GCSecretAreaInfoRET>();
    case MissionData: return &TypeOf<GameMessage_GCMissionDataRET>();
    case AnnouncementData: return &TypeOf<GameMessage_GCReqAnnouncementRET>();
    case ActivityData: return &TypeOf<GameMessage_GCActivityInfoRET>();
    case HeroCollection: return &TypeOf<GameMessage_GCFectchHeroCollectionRET>();
    case HeroSkinData: return &TypeOf<GameMessage_GCGetFashionListRET>();
    case MounthCardData: return &TypeOf<GameMessage_GCGetMonthCardInfoRET>();
    case AccumulateRechargeData: return &TypeOf<GameMessage_GCGetAccumulateRechargeInfoRET>();
    case BuffData: return &TypeOf<GameMessage_CGGetBuffListRET>();
    case GiftShopData: return &TypeOf<GameMessage_GCGiftShopInfoRET>();
    case MonopolyData: return &TypeOf<GameMessage_GCGetMonopolyDataRET>();
    case GachaBaodiData: return &TypeOf<GameMessage_GCRequestGachaInfoRET>();
    case SecretShopData: return &TypeOf<GameMessage_GCSecretShopInfoRET>();
    case InfiniteTowerData: return &TypeOf<GameMessage_GCGetInfiniteTowerInfoRET>();
    case MailData: return &TypeOf<GameMessage_GCRequireMailBoxRET>();
    case GuildData: return &TypeOf<GameMessage_GCGuildInfoRET>();
    case ServerDataStart:
    case ServerDataMax: break;
  }
  return nullptr;
}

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
