#include "game/mail/MailMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

MessageFamily MailMessages() {
  return Family<MailReadState, MailInfo, GameMessage_CGRequireMailBox, GameMessage_GCRequireMailBoxRET,
                GameMessage_CGReadMail, GameMessage_GCRecvMail, GameMessage_CGRequireReward,
                GameMessage_GCRequireRewardRET, GameMessage_CGDelMail, GameMessage_GCDelMailRET,
                GameMessage_CGDelAllReadMail, GameMessage_GCDelAllReadMailRET>();
}

}  // namespace vextor
