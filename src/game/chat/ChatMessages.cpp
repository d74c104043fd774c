#include "game/chat/ChatMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

template <>
constexpr std::array farValues<SystemChatTemplate>{
    SCT_PLAYER_AWARD_SSR,   SCT_PLAYER_AWARD_SR,    SCT_PLAYER_AWARD_UR, SCT_PLAYER_AWAKE_HERO,
    SCT_EQUIP_STRENGTHEN12, SCT_EQUIP_STRENGTHEN15, SCT_TEAM_INVITATION, SCT_GUILD_SETUP};

MessageFamily ChatMessages() {
  return Family<ChatType, SystemChatTemplate, BanSpeakRetEnum, chatplayerinfo, GameMessage_CGChat,
                GameMessage_GCChatRET, GameMessage_CGSendCreateTeamSystemChat,
                GameMessage_GCSendCreateTeamSystemChatRET, GameMessage_CGBanSpeak, GameMessage_GCBanSpeakRET,
                PrivateChatRecord, GameMessage_CGGetPrivateChatRecord, GameMessage_GCGetPrivateChatRecordRET,
                GameMessage_CGGetPrivateRecord, GameMessage_GCGetPrivateRecordRET, GameMessage_CGDeletePrivateRecord,
                GameMessage_GCDeletePrivateRecordRET, GameMessage_CGChatMessage, GameMessage_GCChatMessageRet>();
}

}  // namespace vextor
