// The templates of the server's letters.
#pragma once

#include "framework/tables/Table.h"

namespace vextor {

struct MailTableData {
  int id = 0;
  std::string unreadicon;
  std::string title;    ///< the text itself, not a key
  std::string content;  ///< likewise; the letter fills its {0}, {1} ...
  int validtime = 0;
  int dropboxid = 0;  ///< the attachments
  int disappeartype = 0;
  int getreason = 0;
};

struct MailDataSet {
  static constexpr TableName table{"MailData", "mailDataSet"};

  const MailTableData* GetMailData(int id) const { return mailList.Find(id); }

  KeyedRows<MailTableData> mailList;
};

}  // namespace vextor
