// The channels of the chat and the notices that the system posts there.
#pragma once

#include <cstdint>

namespace vextor {

/// The channel of a message.
enum ChatType : int32_t {
  ChatType_system = 0,
  ChatType_world = 1,
  ChatType_team = 2,  // the player's team room
  ChatType_guild = 3,
  ChatType_private = 4,
  ChatType_item = 5,  // the world, through a paid horn and its banner
};

/// What a system message is about; a row of the system-chat table.
enum SystemChatTemplate : int32_t {
  SCT_PLAYER_AWARD_SSR = 1001,
  SCT_PLAYER_AWARD_SR = 1002,
  SCT_PLAYER_AWARD_UR = 1003,
  SCT_PLAYER_AWAKE_HERO = 1004,
  SCT_EQUIP_STRENGTHEN12 = 1005,
  SCT_EQUIP_STRENGTHEN15 = 1006,
  SCT_TEAM_INVITATION = 2001,
  SCT_GUILD_SETUP = 3000,
};

/// Whether a ban on speaking begins or ends.
enum BanSpeakRetEnum : int32_t {
  BanSpeakRet_Ban = 1,
  BanSpeakRet_UnBan = 2,
};

}  // namespace vextor
