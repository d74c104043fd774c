#include "game/mail/MailRewards.h"

#include "engine/LogSystem.h"
#include "game/bag/DropTables.h"
#include "game/mail/MailTables.h"

namespace vextor {

std::vector<BoxShowItem> RewardsOfMail(int mailId) {
  const MailTableData* mail = Table<MailDataSet>().GetMailData(mailId);
  if (!mail) {
    LogSystem::Error("mail table id = {0} is invalid", mailId);
    return {};
  }
  const DropBoxTableData* box = Table<DropDataSet>().GetDropBoxData(mail->dropboxid);
  if (!box) LogSystem::Error("dropbox table id = {0} is invalid", mail->dropboxid);
  return box ? box->Preview() : std::vector<BoxShowItem>();
}

}  // namespace vextor
