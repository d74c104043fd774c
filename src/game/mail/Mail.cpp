// What mail adds to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/mail/MailEnums.h"
#include "game/mail/MailMessages.h"
#include "game/mail/MailTables.h"
#include "game/player/FetchChain.h"

namespace vextor {
namespace {

bool HasUnreadMail(NoticeParam) {
  const auto* mailbox = Mirror().Fetched<GameMessage_GCRequireMailBoxRET>();
  return mailbox && std::ranges::any_of(mailbox->maillist, [](auto& mail) { return mail.readed == MAIL_STATE_NOREAD; });
}

}  // namespace

void AddMail(Client& client) {
  client.Table<MailDataSet>();

  client.Messages(MailMessages());

  KeepFetched<GameMessage_GCRequireMailBoxRET>(client, ServerDataType::MailData, MessageDefine::OnRequireMailBoxRET);

  client.Notice(NoticeEnum::LDotNewMail, HasUnreadMail);
}

}  // namespace vextor
