// What the chat adds to the client.
#include "framework/Client.h"
#include "framework/network/OwnAnswers.h"
#include "framework/network/Questions.h"
#include "framework/tables/LocalizedDataTool.h"
#include "framework/time/TimeDataTool.h"
#include "framework/windows/UIManager.h"
#include "game/account/LoginManager.h"
#include "game/chat/ChatEvents.h"
#include "game/chat/ChatExports.h"
#include "game/chat/ChatTables.h"
#include "game/chat/ServerChatData.h"
#include "game/chat/ui/ChatWindows.h"
#include "game/player/ServerDataManager.h"
#include "game/rewards/Gains.h"

namespace vextor {
namespace {

void OnGCChatRET(const GameMessage_GCChatRET& received) {
  if (!LoginManager::InGame()) return;
  if (received.result != 0) {
    ShowError(received.result);
    return Mirror<ServerChatData>().OfferAgain();
  }
  if (!received.items.empty()) return UpdataItem(received.items);  // the horns that are left
  if (const ChatLine line = Mirror<ServerChatData>().AddChatMsg(received)) {
    if (line->FromMe) Mirror<ServerChatData>().said = {};
    PostEvent(MessageDefine::OnRevcChat, ChatArgs{line});
  }
}

/// A refusal, the horns that are left, or what the player has said, on its own channel.
bool Answers(const GameMessage_GCChatRET& heard, const GameMessage_CGChat& said) {
  if (heard.result != 0) return true;
  if (!heard.items.empty()) return said.chattype == ChatType_item;
  return heard.chattype == said.chattype && Mirror().IsSelf(heard.playerinfo->guid);
}

void OnGCBanSpeakRET(const GameMessage_GCBanSpeakRET& push) {
  if (push.type == BanSpeakRet_UnBan) return Windows().ShowPopWarningByIndex("ACCUSE_FORBIDDEN_OVER");
  Windows().ShowPopWarning(LocalizedDataTool::GetStringWithFormat(
      "ACCUSE_BEEN_FORBIDDEN", TimeDataTool::GetRemainTimeShow(*push.unBanSpeakTime)));
}

}  // namespace

void AddChat(Client& client) {
  client.Table<EmojiDataSet>();
  client.Table<SystemChatDataSet>();
  client.Table<ReportDataSet>();

  client.Messages(ChatMessages());
  AskAgain<GameMessage_CGGetPrivateRecord, GameMessage_CGGetPrivateChatRecord>(client);
  client.Name(OnChatRefused, "OnChatRefused");
  KeepPerRole<ServerChatData>(client);
  ReadWithRole(client, LoadUserChatData);

  client.OnAnyResult<GameMessage_GCChatRET>(OnGCChatRET);
  OnlyAnswers(client, Answers);
  client.On<GameMessage_GCBanSpeakRET>(OnGCBanSpeakRET);
  client.On<GameMessage_GCSendCreateTeamSystemChatRET>([] { Windows().ShowPopWarningByIndex("CHAT_AFTER_SEND_TEAM"); });
  client.On<GameMessage_GCGetPrivateChatRecordRET>(
      [](auto& reply) { Mirror<ServerChatData>().AddPrivateRecord(reply.chatdata); },
      MessageDefine::OnRecvPrivateRecord);
  client.On<GameMessage_GCGetPrivateRecordRET>([](auto& reply) { Mirror<ServerChatData>().AddRecentRecord(reply); },
                                               MessageDefine::OnRecvPrivateData);
  client.On<GameMessage_GCDeletePrivateRecordRET>(
      [](auto& reply) { Mirror<ServerChatData>().RefreshRecentRecord(reply); }, MessageDefine::OnRefreshRecentlyRecord);

  AddChatWindows(client);
  ExportChat(client);
}

}  // namespace vextor
