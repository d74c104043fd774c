#include "game/mail/ServerMailList.h"

#include "framework/network/Send.h"
#include "framework/tables/ConstantDataTool.h"
#include "framework/time/TimeDataTool.h"
#include "framework/windows/NoticeCenter.h"
#include "game/bag/DropTables.h"
#include "game/mail/MailTables.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "game/rewards/BagRoom.h"

namespace vextor {

ServerMailData::ServerMailData(const MailInfo& record)
    : mail(record),
      mailData(Table<MailDataSet>().GetMailData(record.mailid)),
      dropBox(mailData ? Table<DropDataSet>().GetDropBoxData(mailData->dropboxid) : nullptr) {}

int64_t ServerMailData::validTime() const {
  constexpr int64_t farthest = std::numeric_limits<int64_t>::max() / 2;  // leaves room for any number of days
  return std::clamp(*mail.createtime, -farthest, farthest) + mail.exvalidtime * TimeDataTool::OneDaySeconds;
}

void ServerMailData::SetRead() {
  if (read()) return;
  mail.readed = MAIL_STATE_READED;
  SendMsgReadMail(guid());
  NoticeCenter::Instance().SetUpdate();
}

std::vector<BoxShowItem> ServerMailData::GetRewardList() const {
  std::vector<BoxShowItem> rewards;
  for (size_t i = 0; i + 1 < mail.exrewardid.size(); i += 2)
    rewards.push_back({mail.exrewardid[i], mail.exrewardid[i + 1]});
  return rewards;
}

std::vector<BoxShowItem> ServerMailData::Attachments() const { return dropBox ? dropBox->Preview() : GetRewardList(); }

int ServerMailData::Order(const ServerMailData& a, const ServerMailData& b) {
  const auto order = std::pair(a.read(), *b.mail.createtime) <=> std::pair(b.read(), *a.mail.createtime);
  return (order > 0) - (order < 0);
}

void ServerMailList::UpdateList(const std::vector<MailInfo>& letters) {
  std::vector<MailPtr> sorted;
  for (const MailInfo& record : letters) {
    const auto letter = std::make_shared<ServerMailData>(record);
    const MailPtr known = GetMail(record.guid);
    if (known && known->read()) letter->SetRead();  // the server had not heard of it yet
    sorted.push_back(letter);
  }
  std::ranges::stable_sort(sorted,
                           [](const MailPtr& a, const MailPtr& b) { return ServerMailData::Order(*a, *b) < 0; });
  letters_.Refill(sorted);
  known_ = true;
}

void ServerMailList::AddMail(const MailInfo& letter) {
  if (known_) letters_.Set(std::make_shared<ServerMailData>(letter));
}

void ServerMailList::RemoveMail(int64_t guid) { letters_.Erase(guid); }

void ServerMailList::UpdateRewardStatus(int64_t guid) {
  if (const MailPtr letter = GetMail(guid)) letter->SetReward();
}

bool ServerMailList::HasUnreadMail() const { return !std::ranges::all_of(letters_, &ServerMailData::read); }

int ServerMailList::MailLimit() const { return ConstantDataTool::GetIntVal("email_upper_limit"); }

void SendMsgRequireMailBox() { Send(GameMessage_CGRequireMailBox{.playerguid = Mirror<ServerPlayerData>().guid()}); }
void SendMsgReadMail(int64_t guid) { Send(GameMessage_CGReadMail{.mailguid = guid}, {.awaitReply = false}); }
void SendMsgDelMail(int64_t guid) { Send(GameMessage_CGDelMail{.mailguid = guid}); }
void SendDelAllReadMail() { Send(GameMessage_CGDelAllReadMail{}); }

void SendMsgRequireReward(int64_t guid, std::span<const BoxShowItem> attachments) {
  ClaimIfRoom(attachments, [guid] { GetMailRewardByCheck(guid); });
}

void GetMailRewardByCheck(int64_t guid) { Send(GameMessage_CGRequireReward{.mailguid = guid}); }

}  // namespace vextor
