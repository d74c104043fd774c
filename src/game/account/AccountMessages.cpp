#include "game/account/AccountMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

template <>
constexpr std::array farValues<LCLogin_ERR>{LCLogin_ERR_ACCOUNTNOTLOGIN, LCLogin_ERR_ACCOUNTBAN,
                                            LCLogin_ERR_SPECIALLOGINCODE};

MessageFamily AccountMessages() {
  return Family<ClientChannelGroup, GCLogin_ERR, LCLogin_ERR, LoginType, PlayerClientRequireTimeLimit,
                ServerConstValGuid, ServerDebugSwitch, ServerDispStatus, GameMessage_CGLogin, GameMessage_GCLoginRET,
                GameMessage_CGCreateSummoner, GameMessage_GCCreateSummonerRET, GameMessage_CGLagTest,
                GameMessage_GCLagTestRET, GameMessage_CGReConnect, GameMessage_GCReConnectRET, GameMessage_CGHeartBeat,
                GameMessage_GCHeartBeatRET, GameMessage_CGDataVersion, GameMessage_GCDataVersioRET,
                GameMessage_CGNotification, GameMessage_GCNotificationRET, GameMessage_CGMaintenance,
                GameMessage_GCMaintenanceRET, GameMessage_CGReqAnnouncement, AnnouncementData,
                GameMessage_GCReqAnnouncementRET>();
}

}  // namespace vextor
