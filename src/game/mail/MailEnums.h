// The states of a letter.
#pragma once

#include <cstdint>

namespace vextor {

/// How far the player has got with a letter.
enum MailReadState : int32_t {
  MAIL_STATE_NOREAD = 0,
  MAIL_STATE_READED = 1,
  MAIL_STATE_GETREWARD = 2,  // its attachments are claimed
  MAIL_STATE_DELETE = 3,
};

}  // namespace vextor
