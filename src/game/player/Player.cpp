// What the player's own state adds to the client.
#include "framework/Client.h"
#include "framework/time/TimeDataTool.h"
#include "game/bag/ServerBagData.h"
#include "game/common/NetLoadManager.h"
#include "game/common/ui/WarningWindow.h"
#include "game/pay/ServerAccumulateRecharge.h"
#include "game/player/PlayerAttributes.h"
#include "game/player/PlayerExports.h"
#include "game/player/PlayerMessages.h"
#include "game/player/PlayerTables.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "game/player/UserClientData.h"
#include "game/player/ui/IconPlayerHead.h"
#include "game/player/ui/PersonalWindow.h"
#include "game/player/ui/PlayerHeadWindows.h"
#include "game/player/ui/StaminaTip.h"
#include "game/rewards/Gains.h"
#include "game/sdk/SDKUtil.h"
#include "game/unit/ServerHeroData.h"
#include "game/unit/UnitUpdates.h"

namespace vextor {
namespace {

void OnAttrRefresh(const GameMessage_GCAttrRefresh& push) {
  ServerPlayerData& player = Mirror<ServerPlayerData>();
  if (player.Known() && push.attr->level > player.level()) {
    Sdk().ReportRole(player.playerData);  // the level that is left; the rise comes next
    Sdk().RoleLevelUp(push.attr->level, TimeDataTool::GetCurrentTimeAsLongInt64());
  }
  player.OnDataRefresh(push.attr);
  Mirror<ServerAccumulateRecharge>().RefreshAccmulate();
}

/// The player's whole state. It is applied at once, so that it cannot undo a push that arrives in the same frame.
void OnGCPlayerInfoRET(const GameMessage_GCPlayerInfoRET& reply) {
  UpdataAllNormalHeroList(reply.heroes);
  if (reply.summonerinfo.Has()) {
    Mirror<ServerPlayerData>().playerData = reply.summonerinfo;
    AnnouncePlayer();
  }
  UpdataGodBeastInfoList(reply.godbeasts);
  UpdataLeaderHeroListOneByOne(reply.leaders);
  Mirror<ServerBagData>().RefreshDataFromServerByDebugTools(reply.itemList);
  Mirror<ServerHeroData>().BuildAllHeroEquip();
  PostEvent(MessageDefine::Synchronization_Data, reply);
  PostEvent(MessageDefine::Synchronization_UI);
}

/// Portraits and frames whose time has run out.
void OnGCSyncSummonerFrameRET(const GameMessage_GCSyncSummonerFrameRET& push) {
  for (const int id : push.portrait) Mirror<ServerBagData>().RemoveItem(id, 1);
}

}  // namespace

void AddPlayer(Client& client) {
  client.Table<PlayerHeadDataSet>();
  client.Table<StaminaDataSet>();

  client.Messages(PlayerMessages());
  KeepInMirror<ServerPlayerData>(client);
  KeepInMirror<UserClientData>(client);

  client.On<GameMessage_GCAttrRefresh>(OnAttrRefresh, MessageDefine::OnAttrRefresh);
  client.On<GameMessage_GCPlayerInfoRET>(OnGCPlayerInfoRET);
  client.On<GameMessage_GCBuyStaminaRET>([](auto& reply) { UpdataItem(reply.items); }, MessageDefine::OnBuyStaminaRET);
  client.On<GameMessage_GCAlterSummonerRET>(MessageDefine::OnAlterSummonerRET);
  client.On<GameMessage_GCAlterSummonerFrameRET>(MessageDefine::OnAlterSummonerFrameRET);
  client.On<GameMessage_GCSyncSummonerFrameRET>(OnGCSyncSummonerFrameRET, MessageDefine::OnAlterSummonerRET);

  client.Manager<ServerDataManager>(Phase::InitOther);

  client.Recipes<KeptPictures>().folder = [] {
    const int64_t self = Mirror<ServerPlayerData>().guid();
    return self == 0 ? Path() : Files::Persistent() / std::to_string(self) / "URLSAVEFile";
  };
  client.Recipes<TickMemory>().keep = [](auto& text, bool ticked) {
    Mirror<UserClientData>().UpdateTipsFlag(text, ticked);
  };

  client.Popup(EnforceWindowPage::PersonalWindow, Make<PersonalWindow>);
  client.Popup(EnforceWindowPage::TipStrengthTimeWindow, Make<TipStrengthTimeWindow>);
  client.Component<IconPlayerHead>();
  client.Popup(EnforceWindowPage::PlayerHeadChangeWindow, Make<PlayerHeadChangeWindow>);
  client.Popup(EnforceWindowPage::PlayerHeadExistWindow, Make<PlayerHeadExistWindow>);

  ExportPlayer(client);
}

}  // namespace vextor
