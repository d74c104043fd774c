#include "game/mail/MailExports.h"

#include "engine/lua/IfAny.h"
#include "game/bag/DropTables.h"
#include "game/mail/MailEvents.h"
#include "game/mail/MailTables.h"
#include "game/mail/ServerMailList.h"
#include "game/player/MirrorExports.h"

namespace vextor {

void ExportMail(Client& client) {
  using Letter = ServerMailData;
  const auto rewards = [](const Letter& letter) { return IfAny(letter.GetRewardList()); };
  client.Export<Letter>()
      .Property("rewardList", rewards)
      .Function("GetRewardList", rewards)
      .Members<&Letter::mail, &Letter::Attachments, &Letter::Order>()
      .Property("read", &Letter::read, [](Letter& letter, bool) { letter.SetRead(); })
      .Property("reward", &Letter::reward, [](Letter& letter, bool) { letter.SetReward(); })
      .Property("isReward", &Letter::isReward)
      .Property("validTime", &Letter::validTime)
      .Property("mailData", [](const Letter& letter) { return letter.mailData; })
      .Property("dropBox", [](const Letter& letter) { return letter.dropBox; })
      .Constructor<MailInfo>();

  using Box = ServerMailList;
  client.Export<Box>()
      .Members<&Box::UpdateList, &Box::AddMail, &Box::RemoveMail, &Box::GetMail, &Box::UpdateRewardStatus,
               &Box::HasUnreadMail>()
      .Property("mailList", &Box::mailList)
      .Property("MailLimit", &Box::MailLimit)
      .Function("InitMailData",
                [](Box& box, const GameMessage_GCRequireMailBoxRET& reply) { box.UpdateList(reply.maillist); });

  ExportOnMirror<SendMsgRequireMailBox, SendMsgReadMail, GetMailRewardByCheck, SendMsgDelMail, SendDelAllReadMail>(
      client);
  ExportRecord<ServerMailList>(client, "mailList");
  client.Export<ServerDataManager>().Members<&GetMailRewardByCheck>().Function(
      "SendMsgRequireReward", [](ServerDataManager&, int64_t guid, std::optional<std::vector<BoxShowItem>> list) {
        SendMsgRequireReward(guid, list.value_or(std::vector<BoxShowItem>{}));
      });
  client.exports->Records<RequireRewardRetArgs, GiftBagArg>();
}

}  // namespace vextor
