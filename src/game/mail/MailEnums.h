// The protocol's enums of mail.
#pragma once

#include <cstdint>

namespace vextor {

enum MailReadState : int32_t {
  MAIL_STATE_NOREAD = 0,
  MAIL_STATE_READED = 1,
  MAIL_STATE_GETREWARD = 2,
  MAIL_STATE_DELETE = 3,
};

}  // namespace vextor
