#include "game/player/PlayerExports.h"

#include "engine/lua/LuaClass.h"
#include "framework/GameEngine.h"
#include "framework/network/Send.h"
#include "framework/saves/SaveHelper.h"
#include "framework/script/MessageRecords.h"
#include "framework/tables/ScriptNames.h"
#include "framework/windows/NoticeCenter.h"
#include "game/account/LoginMessages.h"
#include "game/bag/ServerBagData.h"
#include "game/player/MirrorExports.h"
#include "game/player/PlayerMessages.h"
#include "game/player/PlayerTables.h"
#include "game/player/ServerPlayerData.h"
#include "game/player/UserClientData.h"

namespace vextor {
namespace {

void ExportMirror(Client& client) {
  client.Export<GameEngine>().Static("serverDataMgr", ServerDataManager::Find);
  client.Export<ServerDataManager>()
      .Members<&ServerDataManager::IsSelf, &ServerDataManager::LoadUserClientData,
               &ServerDataManager::SaveUserClientData, &ServerDataManager::Update>()
      .Property("bLoadFinish", [](const ServerDataManager& mirror) { return mirror.bLoadFinish; })
      .Property("noticeCenter", [](ServerDataManager&) { return NoticeCenter::Find(); });
  ExportRecord<ServerPlayerData>(client, "playerData");
  using HeadArgs = PlayerHeadExistWindowArgs;
  client.Export<HeadArgs>().Property(
      "playerHeadTableData", [](const HeadArgs& args) { return args.data; },
      [](HeadArgs& args, const PlayerHeadTableData& row) {  // scripts have copies of rows
        args.data = Table<PlayerHeadDataSet>().GetPlayerHeadOrFrame(row.id);
      });
  NameDictionaries(client, "PlayerHeadDataSet", {{"headDict", "playerHeadList"}, {"headFrameDict", "playerFrameList"}});
  NameListGetters(client, "PlayerHeadDataSet",
                  {{"GetHeadList", "playerHeadList"}, {"GetFrameList", "playerFrameList"}});
  client.Export<IPlayerInfo>()
      .Property("name", &IPlayerInfo::name)
      .Property("guid", &IPlayerInfo::guid)
      .Property("portrait", &IPlayerInfo::portrait)
      .Property("portraitFrame", &IPlayerInfo::portraitFrame)
      .Property("level", &IPlayerInfo::level)
      .Property("status", &IPlayerInfo::status)
      .Property("guildid", &IPlayerInfo::guildid);
}

void ExportPlayerRecord(Client& client) {
  using Player = ServerPlayerData;
  client.Export<Player>()
      .Members<&Player::playerData, &Player::Update, &Player::IsInGuild, &Player::GetCurrenyCount,
               &Player::GetCurrenyBuyTimes, &Player::AddFirstExchange, &Player::UpdateToken6, &Player::SetNewBie,
               &Player::CheckNewBie, &Player::UpdateNewBie, &Player::SaveCheckpoint, &Player::AchieveCheckpoint>()
      .Base<IPlayerInfo>()
      .Property("maxStamina", &Player::maxStamina)
      .Property("checkpoint", &Player::checkpoint)
      .Property("isReviewSwitch", &Player::isReviewSwitch)
      .Property(
          "assistHero", [](const Player& player) { return *player.playerData.assist_hero; },
          [](Player& player, int64_t guid) { player.playerData.assist_hero = guid; })
      .Property(
          "forbidApply", [](const Player& player) { return *player.playerData.forbid_apply; },
          [](Player& player, bool forbid) { player.playerData.forbid_apply = forbid; })
      .Static("manual_overtime", &Player::manual_overtime)
      .Static("manual_overtime_num", &Player::manual_overtime_num)
      .Function("InitDataFromServer",
                [](Player& player, std::optional<summonerInfo> record) {
                  player.InitDataFromServer(std::move(record).value_or(summonerInfo()));
                })
      .Function("OnDataRefresh",
                [](Player& player, const GameMessage_GCAttrRefresh& push) { player.OnDataRefresh(push.attr); })
      .Function("RequireData", [](Player&) {});  // the record comes with the login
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
      .Function("ShareSuccessAction", [](ServerDataManager&) { Send(GameMessage_CGClientAction{.action = CA_Share}); });
}

void ExportUserClientData(Client& client) {
  using Data = UserClientData;
  ExportRecord<UserClientData>(client, "userClientData");
  client.Export<ServerDataManager>().Property("userClientFile", [](ServerDataManager&) -> std::optional<std::string> {
    if (!Mirror<ServerPlayerData>().Known()) return std::nullopt;
    return SaveHelper::PlayerFile(Mirror<ServerPlayerData>().guid(), "UserClient.data").string();
  });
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

void ExportPlayer(Client& client) {
  ExportMirror(client);
  ExportPlayerRecord(client);
  ExportSenders(client);
  ExportUserClientData(client);
  NameMessageRecords(client, {{"SynchronizationData", GameMessage_GCPlayerInfoRET::messageId}});
}

}  // namespace vextor
