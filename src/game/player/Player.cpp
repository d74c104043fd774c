// What the player's own state adds to the client.
#include "engine/lua/LuaClass.h"
#include "framework/Client.h"
#include "framework/GameEngine.h"
#include "framework/network/Send.h"
#include "framework/time/TimeDataTool.h"
#include "game/Game.h"
#include "game/account/AccountMessages.h"
#include "game/account/LoginMessages.h"
#include "game/bag/Rewards.h"
#include "game/bag/ServerBagData.h"
#include "game/hero/ServerHeroData.h"
#include "game/hero/UnitUpdates.h"
#include "game/player/FetchChain.h"
#include "game/player/ModFetchData.h"
#include "game/player/PlayerMessages.h"
#include "game/player/PlayerTables.h"
#include "game/player/ServerPlayerData.h"
#include "game/player/UnlockTables.h"
#include "game/player/Unlocks.h"
#include "game/player/UserClientData.h"
#include "game/sdk/SDKUtil.h"
#include "game/shop/ShopTables.h"
#include "game/story/PlotTables.h"

namespace vextor {
namespace {

void OnAttrRefresh(const GameMessage_GCAttrRefresh& push) {
  ServerPlayerData& player = *Mirror().playerData;
  if (player.Known() && push.attr->level > player.level()) {
    Sdk().ReportRole(player.playerData);
    Sdk().RoleLevelUp(push.attr->level, TimeDataTool::GetCurrentTimeAsLongInt64());
  }
  player.OnDataRefresh(push.attr);
}

/// The player's whole state. It is applied at once, so that it cannot undo a push that arrives in the same frame.
void OnGCPlayerInfoRET(const GameMessage_GCPlayerInfoRET& reply) {
  UpdataAllNormalHeroList(reply.heroes);
  if (reply.summonerinfo.Has()) Mirror().playerData->playerData = reply.summonerinfo;
  UpdataGodBeastInfoList(reply.godbeasts);
  UpdataLeaderHeroListOneByOne(reply.leaders);
  Mirror().bagData->RefreshDataFromServerByDebugTools(reply.itemList);
  Mirror().heroData->BuildAllHeroEquip();
  PostEvent(MessageDefine::Synchronization_Data, reply);
  PostEvent(MessageDefine::Synchronization_UI);
}

/// Portraits and frames whose time has run out.
void OnGCSyncSummonerFrameRET(const GameMessage_GCSyncSummonerFrameRET& push) {
  for (const int id : push.portrait) Mirror().bagData->RemoveItem(id, 1);
}

void ExportMirror(Client& client) {
  client.Export<GameEngine>().Static("serverDataMgr", ServerDataManager::Find);
  client.Export<ServerDataManager>()
      .Members<&ServerDataManager::playerData, &ServerDataManager::entranceOpenData, &ServerDataManager::IsSelf,
               &ServerDataManager::StartLoadData, &ServerDataManager::SaveUserClientData>()
      .Property("bLoadFinish", [](const ServerDataManager& mirror) { return mirror.fetchChain->Finished(); });
  client.Export<LoadingWindowArgs>();
  client.Export<IPlayerInfo>()
      .Property("name", &IPlayerInfo::name)
      .Property("guid", &IPlayerInfo::guid)
      .Property("portrait", &IPlayerInfo::portrait)
      .Property("portraitFrame", &IPlayerInfo::portraitFrame)
      .Property("level", &IPlayerInfo::level)
      .Property("status", &IPlayerInfo::status)
      .Property("guildid", &IPlayerInfo::guildid);
  client.Export<ServerPlayerData>()
      .Members<&ServerPlayerData::playerData, &ServerPlayerData::FightSpeed, &ServerPlayerData::IsAuto,
               &ServerPlayerData::IsInGuild, &ServerPlayerData::GetCurrenyCount, &ServerPlayerData::GetCurrenyBuyTimes,
               &ServerPlayerData::SetNewBie, &ServerPlayerData::CheckNewBie, &ServerPlayerData::SaveCheckpoint,
               &ServerPlayerData::AchieveCheckpoint, &ServerPlayerData::GachaBaodiCount,
               &ServerPlayerData::IsNotGachaBaodi>()
      .Base<IPlayerInfo>()
      .Property("maxStamina", &ServerPlayerData::maxStamina)
      .Property("checkpoint", &ServerPlayerData::checkpoint)
      .Property("isReviewSwitch", &ServerPlayerData::isReviewSwitch);
  client.Export<ServerEntranceOpen>()
      .Members<&ServerEntranceOpen::GetEnterUnockIdList, &ServerEntranceOpen::GetEnterUnlockSwitchList>();
}

/// The client fills a request where it sends it; scripts know the requests by these names.
void ExportSenders(Client& client) {
  client.Export<ServerDataManager>()
      .Function("SendMsgRequestAnnouncement",
                [](ServerDataManager&, std::string channel) { Send(GameMessage_CLAnnouncement{.channelid = channel}); })
      .Function("SendMsgBuyStamina",
                [](ServerDataManager&, int item) { Send(GameMessage_CGBuyStamina{.itemid = item}); })
      .Function("SendAlterSummoner",
                [](ServerDataManager&, int head) { Send(GameMessage_CGAlterSummoner{.portrait = head}); })
      .Function("SendAlterSummonerFrame",
                [](ServerDataManager&, int frame) { Send(GameMessage_CGAlterSummonerFrame{.portraitframe = frame}); })
      .Function("SendClientAction",
                [](ServerDataManager&, int hero, ClientAction action) {
                  Send(GameMessage_CGClientAction{.action = action, .param = hero});
                })
      .Function("ShareSuccessAction", [](ServerDataManager&) { Send(GameMessage_CGClientAction{.action = CA_Share}); })
      .Function("SendEnterUnlockSwitch", [](ServerDataManager&) { Send(GameMessage_CGEnterUnlockSwitch{}); });
}

void ExportUnlocks(Client& client) {
  static constexpr auto warningIf = [](bool show) { return show ? LockWarning::Show : LockWarning::Silent; };
  client.Export<ServerDataManager>()
      .Function("WindowIsLock",
                [](ServerDataManager&, WindowPage page, bool show) { return WindowIsLock(page, warningIf(show)); })
      .Function("EnforceWindowIsLock", [](ServerDataManager&, EnforceWindowPage popup,
                                          bool show) { return WindowIsLock(popup, warningIf(show)); })
      .Function("MainMapEntranceOpen",
                [](ServerDataManager&, int id, bool show) { return MainMapEntranceIsLock(id, warningIf(show)); })
      .Function("ShopIsLock", [](ServerDataManager&, const ShopData& shop) { return ShopIsLock(&shop); })
      .Function("CheckCondition", [](ServerDataManager&, const PlotPointConectDataTable& point, int option) {
        return CheckCondition(point, option);
      });
}

void ExportUserClientData(Client& client) {
  using Data = UserClientData;
  client.Export<ServerDataManager>().Members<&ServerDataManager::userClientData>();
  client.Export<Data>()
      .Members<&Data::UpdateMonopolyGuideRead, &Data::UpdateTeamAutoReady, &Data::UpdateTeamIsDouble,
               &Data::UpdateEfficient, &Data::UpdateEquipPriorityMaterial, &Data::UpdateAnimPlay,
               &Data::UpdateBattleAuto, &Data::UpdateAutoSkipBiography, &Data::UpdateBattleSpeed,
               &Data::UpdateSecretAreaLevel, &Data::UpdateAnnocementVersion, &Data::UpdateChapterDifficulty,
               &Data::GetChapterDifficulty, &Data::UpdateBattleHeroAutoSetSkillInde, &Data::UpdateStoryRecord,
               &Data::UpdateNewSRNum, &Data::UpdateFirstSevenStageDouble, &Data::UpdateFirstEfficient,
               &Data::UpdateGuildDutyHelped, &Data::UpdateSoftGuideOnce, &Data::UpdateSoftGuideFirstWin,
               &Data::UpdateTipsFlag, &Data::GetTipsFlag, &Data::UpdateLeaderWeaponTip, &Data::UpdateViewBox,
               &Data::GetViewBox, &Data::UpdateActivityInstanceOpen, &Data::GetActivityInstanceOpen,
               &Data::UpdateSearchGodsNewRegion, &Data::HaveSearchGodsNewRegion, &Data::ClearSearchGodsNewRegion,
               &Data::UpdateAnnocementRead, &Data::UpdateAchiveMissionNew, &Data::UpdateExchangeRedDic,
               &Data::HaveExchangeRed, &Data::UpdateGuildRecoverEffect, &Data::isGuildRecoverEffectRecovered,
               &Data::UpdateHeroOyiReleaseRecord, &Data::GetHeroOyiReleaseRecord, &Data::UpdateGachaNewActivityPool,
               &Data::GetGachaNewActivityPool, &Data::UpdateRabbitTime, &Data::UpdateFishTime,
               &Data::UpdateCommentTump>()
      .Function("UpdateLocalTeam", [](Data& data, int id) { data.UpdateLocalTeam(id); })
      .Function("UpdateLocalTeam", [](Data& data, const std::string& key,
                                      std::vector<int64_t> guids) { data.UpdateLocalTeam(key, guids); })
      .Function("UpdateLocalTeamByPos",
                [](Data& data, int id, int position, int64_t guid, std::optional<bool> /*last*/) {
                  data.UpdateLocalTeamByPos(id, position, guid);
                })
      .Function("GetHeroOyiReleaseRecordList", [](Data& data) { return data.updataHeroOyiReleaseRecord; })
      .Function("isGuildDutyHelped", [](Data& data) { return data.guildDutyHelped; });
}

}  // namespace

void AddPlayer(Client& client) {
  client.Table<PlayerHeadDataSet>();
  client.Table<StaminaDataSet>();
  client.Table<EntranceUnlockDataSet>();
  client.Table<InstanceUnlockDataSet>();

  client.Messages(PlayerMessages());

  client.On<GameMessage_GCAttrRefresh>(OnAttrRefresh, MessageDefine::OnAttrRefresh);
  client.On<GameMessage_GCPlayerInfoRET>(OnGCPlayerInfoRET);
  client.On<GameMessage_GCBuyStaminaRET>([](auto& reply) { UpdataItem(reply.items); }, MessageDefine::OnBuyStaminaRET);
  client.On<GameMessage_GCAlterSummonerRET>(MessageDefine::OnAlterSummonerRET);
  client.On<GameMessage_GCAlterSummonerFrameRET>(MessageDefine::OnAlterSummonerFrameRET);
  client.On<GameMessage_GCSyncSummonerFrameRET>(OnGCSyncSummonerFrameRET, MessageDefine::OnAlterSummonerRET);
  client.On<GameMessage_GCEnterUnlockSwitchRET>(
      [](auto& reply) { Mirror().entranceOpenData->InitEntranceData(reply.enterunlockid, reply.enterunlockswitch); });

  client.Manager<ServerDataManager>(Phase::InitOther);
  client.Mode(ModType::FetchData, Make<ModFetchData>);

  ExportMirror(client);
  ExportSenders(client);
  ExportUnlocks(client);
  ExportUserClientData(client);
}

}  // namespace vextor
