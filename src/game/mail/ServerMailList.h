// The mailbox, and what the player asks of the server for it.
#pragma once

#include <memory>
#include <span>

#include "framework/Keyed.h"
#include "framework/tables/BoxShowItem.h"
#include "game/mail/MailMessages.h"

namespace vextor {

struct DropBoxTableData;
struct MailTableData;

/// One letter with its template.
class ServerMailData {
 public:
  explicit ServerMailData(const MailInfo& record);

  int64_t guid() const { return mail.guid; }
  bool read() const { return mail.readed > MAIL_STATE_NOREAD; }
  bool reward() const { return mail.readed == MAIL_STATE_GETREWARD; }    ///< its attachments have been claimed
  bool isReward() const { return dropBox || !mail.exrewardid.empty(); }  ///< it has some, claimed or not
  int64_t validTime() const;                                             ///< when it expires

  /// The first time, it tells the server.
  void SetRead();
  void SetReward() { mail.readed = MAIL_STATE_GETREWARD; }

  /// What the letter itself names; an id without its count is left out.
  std::vector<BoxShowItem> GetRewardList() const;

  /// The template's box, or else the letter's own.
  std::vector<BoxShowItem> Attachments() const;

  /// The unread first, then the newer; below 0 when `a` comes first.
  static int Order(const ServerMailData& a, const ServerMailData& b);

  MailInfo mail;
  const MailTableData* mailData;    ///< null for a letter that brings its own text
  const DropBoxTableData* dropBox;  ///< the template's, or null
};
using MailPtr = std::shared_ptr<ServerMailData>;

class ServerMailList {
 public:
  /// In place of all letters, which it puts in order.
  void UpdateList(const std::vector<MailInfo>& letters);

  /// False until the first list has come.
  bool Known() const { return known_; }

  /// It stands last until the next list. One that comes before the first list is dropped: that list will have it.
  void AddMail(const MailInfo& letter);
  void RemoveMail(int64_t guid);
  void UpdateRewardStatus(int64_t guid);

  const std::vector<MailPtr>& mailList() const { return letters_.All(); }
  MailPtr GetMail(int64_t guid) const { return letters_.Get(guid); }
  bool HasUnreadMail() const;
  int MailLimit() const;

 private:
  Keyed<MailPtr, &ServerMailData::guid> letters_;
  bool known_ = false;
};

void SendMsgRequireMailBox();
void SendMsgReadMail(int64_t guid);
void SendMsgDelMail(int64_t guid);
void SendDelAllReadMail();

/// Claims a letter's attachments, once the player has gone on past any bag that is too full for them.
void SendMsgRequireReward(int64_t guid, std::span<const BoxShowItem> attachments);
void GetMailRewardByCheck(int64_t guid);  ///< the claim itself

}  // namespace vextor
