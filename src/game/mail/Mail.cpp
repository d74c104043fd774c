// What mail adds to the client.
#include "framework/Client.h"
#include "framework/event/EventSystem.h"
#include "game/account/FetchChain.h"
#include "game/mail/MailEvents.h"
#include "game/mail/MailExports.h"
#include "game/mail/MailTables.h"
#include "game/mail/ServerMailList.h"
#include "game/mail/ui/GiftBagWindow.h"
#include "game/mail/ui/MailWindow.h"
#include "game/player/PlayerMessages.h"
#include "game/rewards/Gains.h"
#include "game/rewards/RewardPopups.h"

namespace vextor {
namespace {

void OnGCRequireMailBoxRET(const GameMessage_GCRequireMailBoxRET& reply) {
  Mirror<ServerMailList>().UpdateList(reply.maillist);
  PostEvent(MessageDefine::OnRequireMailBoxRET);
}

void OnGCRecvMail(const GameMessage_GCRecvMail& push) {
  if (push.mailinfo.Has()) Mirror<ServerMailList>().AddMail(push.mailinfo);
}

void OnGCRequireRewardRET(const GameMessage_GCRequireRewardRET& reply) {
  Mirror<ServerMailList>().UpdateRewardStatus(reply.mailguid);
  AddReward(reply.rewards);
  PostEvent(MessageDefine::OnRequireRewardRET, RequireRewardRetArgs{reply.mailguid});
  ShowRewardWarning(*reply.rewards);
}

void OnGCGiftCodeRET(const GameMessage_GCGiftCodeRET& reply) {
  if (reply.result == 0) {
    AddReward(reply.rewards);
    ShowRewardWarning(*reply.rewards);
  } else {
    ShowError(reply.result);
  }
  PostEvent(MessageDefine::OnGetGiftBag, GiftBagArg{reply.result == 0});
}

}  // namespace

void AddMail(Client& client) {
  client.Table<MailDataSet>();

  client.Messages(MailMessages());
  KeepInMirror<ServerMailList>(client);

  OnFetched<GameMessage_GCRequireMailBoxRET>(client, ServerDataType::MailData, SendMsgRequireMailBox,
                                             OnGCRequireMailBoxRET);
  client.On<GameMessage_GCRecvMail>(OnGCRecvMail, MessageDefine::OnRecvMail);
  client.On<GameMessage_GCRequireRewardRET>(OnGCRequireRewardRET);
  client.On<GameMessage_GCDelMailRET>([](auto& reply) { Mirror<ServerMailList>().RemoveMail(reply.mailguid); },
                                      MessageDefine::OnDelMailRET);
  client.On<GameMessage_GCDelAllReadMailRET>(SendMsgRequireMailBox);  // it does not say which letters are gone
  client.OnAnyResult<GameMessage_GCGiftCodeRET>(OnGCGiftCodeRET);

  client.Popup(EnforceWindowPage::MailWindow, Make<MailWindow>);
  client.Popup(EnforceWindowPage::GiftBagWindow, Make<GiftBagWindow>);
  client.Notice(NoticeEnum::LDotNewMail, [](NoticeParam) { return Mirror<ServerMailList>().HasUnreadMail(); });

  ExportMail(client);
}

}  // namespace vextor
