#include "game/account/AccountMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

template <>
constexpr std::array farValues<LCLogin_ERR>{LCLogin_ERR_ACCOUNTNOTLOGIN, LCLogin_ERR_ACCOUNTBAN,
                                            LCLogin_ERR_SPECIALLOGINCODE};

MessageFamily AccountMessages() {
  return Family<LoginType, LCLogin_ERR, GCLogin_ERR, ServerDispStatus, ClientChannelGroup, ServerDebugSwitch,
                ServerConstValGuid, PlayerClientRequireTimeLimit, GameMessage_CGLogin, GameMessage_GCLoginRET,
                GameMessage_CGCreateSummoner, GameMessage_GCCreateSummonerRET, GameMessage_CGReConnect,
                GameMessage_GCReConnectRET, AnnouncementData, GameMessage_CGReqAnnouncement,
                GameMessage_GCReqAnnouncementRET, GameMessage_CGNotification, GameMessage_GCNotificationRET,
                GameMessage_CGMaintenance, GameMessage_GCMaintenanceRET, GameMessage_CGHeartBeat,
                GameMessage_GCHeartBeatRET, GameMessage_CGLagTest, GameMessage_GCLagTestRET, GameMessage_CGDataVersion,
                GameMessage_GCDataVersioRET>();
}

}  // namespace vextor
