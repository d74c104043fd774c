// What the expedition adds to the client.
#include "framework/Client.h"
#include "framework/network/Questions.h"
#include "framework/windows/UIManager.h"
#include "game/expedition/ExpeditionDataManage.h"
#include "game/expedition/ExpeditionExports.h"
#include "game/expedition/ExpeditionMessages.h"
#include "game/expedition/ExpeditionTables.h"
#include "game/expedition/ui/BuffCards.h"
#include "game/expedition/ui/ExpeditionHeads.h"
#include "game/expedition/ui/ExpeditionWindow.h"
#include "game/expedition/ui/IslandPopups.h"
#include "game/expedition/ui/Islands.h"
#include "game/room/RefusedResult.h"
#include "game/room/RoomWay.h"

namespace vextor {
namespace {

void OnAnabasisInstanceFightRET(const GameMessage_GCAnabasisInstanceFightRET& reply) {
  Way().EnterBattle(reply.roomGuid, reply.roomServerId);
}

void OnAnabasisInstanceFightResultRET(const GameMessage_GCAnabasisInstanceFightResultRET& verdict) {
  if (verdict.result != 0) return OnResultRefused(ModType::Battle_PVEAnabasis, verdict.result);
  Expedition().OnEndOfAnabasisInstanceFight(verdict);
  PostEvent(MessageDefine::OnAnabasisInstanceFightResult, verdict);
}

void AddExpeditionHandlers(Client& client) {
  using enum MessageDefine;
  client.On<GameMessage_GCGetAnabasisInstanceInfoRET>([](auto& reply) { Expedition().RefreshExpditionMsg(reply); },
                                                      OnGetAnabasisInstanceInfo);
  client.On<GameMessage_GCAnabasisInstanceBuyRET>([](auto& reply) { Expedition().RefreshExpditionBuy(reply); },
                                                  OnAnabasisInstanceBuy);
  client.OnAnyResult<GameMessage_GCAnabasisInstanceGetBuffRET>(
      [](auto& reply) { Expedition().RefreshAnabasisInstanceGetBuff(reply); });
  client.On<GameMessage_GCAnabasisInstanceGetAwardRET>(
      [](auto& reply) { Expedition().RefreshAnabasisInstanceGetAward(reply); }, OnAnabasisInstanceGetAward);
  client.On<GameMessage_GCAnabasisInstanceResetRET>(
      [](auto& reply) { Expedition().RefreshAnabasisInstanceReset(reply); }, OnAnabasisInstanceReset);
  client.On<GameMessage_GCAnabasisInstanceAddBuffRET>(
      [](auto& reply) { Expedition().OnAnabasisInstanceAddBuff(reply); }, OnAnabasisInstanceAddBuff);
  client.On<GameMessage_GCAnabasisInstanceFightRET>(OnAnabasisInstanceFightRET);
  client.OnAnyResult<GameMessage_GCAnabasisInstanceFightResultRET>(OnAnabasisInstanceFightResultRET);
}

}  // namespace

void AddExpedition(Client& client) {
  client.Table<AnabasisInstanceDataSet>();

  client.Messages(ExpeditionMessages());
  AskAgain<GameMessage_CGGetAnabasisInstanceInfo>(client);
  client.Manager<ExpeditionDataManage>(Phase::InitOther);
  AddExpeditionHandlers(client);
  client.Name(OnOfferRefused, "OnOfferRefused");

  client.Page(WindowPage::ExpeditionWindow, Make<ExpeditionWindow>);
  client.Popup(EnforceWindowPage::LevelWindow, Make<LevelWindow>);
  client.Popup(EnforceWindowPage::DrawCardWindow, Make<DrawCardWindow>);
  client.Popup(EnforceWindowPage::ExpeditionTeamSelectionWindow, Make<ExpeditionTeamSelectionWindow>);

  client.Component<HeroHead_Expedition>();
  client.Component<HeroHead_Expedition>("ui://SecretAreaWindow/HeroHead_Expedition");
  client.Component<LeaderHead_Expedition>();
  client.Component<LeaderHead_Expedition>("ui://SecretAreaWindow/LeaderHead_Expedition");
  client.Component<GodbeastHead_Expedition>();
  client.Component<GodbeastHead_Expedition>("ui://SecretAreaWindow/GodbeastHead_Expedition");
  client.Component<MonsterHead_Expedition>();
  client.Component<BuffCardConmponent>();
  client.Component<BuffCardConmponent>("ui://SecretAreaWindow/BuffCardConmponent");
  client.Component<BuffListComponent>();
  client.Component<IslandComponeot>();
  client.Component<StageComponent>();

  ExportExpedition(client);
}

}  // namespace vextor
