// The protocol's enums of chat.
#pragma once

#include <cstdint>

namespace vextor {

enum BanSpeakRetEnum : int32_t {
  BanSpeakRet_Ban = 1,
  BanSpeakRet_UnBan = 2,
};

enum ChatType : int32_t {
  ChatType_system = 0,
  ChatType_world = 1,
  ChatType_team = 2,
  ChatType_guild = 3,
  ChatType_private = 4,
  ChatType_item = 5,
};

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

}  // namespace vextor
