// The numbers of signing in: ways to do it, ways it fails, and the state of a server.
#pragma once

#include <cstdint>

namespace vextor {

/// The account system that a sign-in comes from. Each publisher's bridge reports its own.
enum LoginType : int32_t {
  LOGIN_PWD = 0,  // name and password, typed on the login page
  LOGIN_TMSRGAME = 1,
  LOGIN_TMSRUO = 2,  // the joint-operation Android channel
  LOGIN_TMSRIOS = 3,
  LOGIN_TMSRCPS = 4,
  LOGIN_VARNEL_IOS = 5,
  LOGIN_VARNEL_ANDROID = 6,
  LOGIN_KR_IOS = 7,
  LOGIN_KR_ANDROID = 8,
  LOGIN_VARNEL_MYCARD = 9,
};

/// What the login server answers to a sign-in.
enum LCLogin_ERR : int32_t {
  LCLogin_ERR_SUCCESS = 0,
  LCLogin_ERR_ACCOUNTORPASSWORDERR = -1,
  LCLogin_ERR_TIMEOUTORSERVUNAVAIL = -3,
  LCLogin_ERR_ACCOUNTNOTLOGIN = -101,
  LCLogin_ERR_ACCOUNTBAN = -102,
  LCLogin_ERR_SPECIALLOGINCODE = 500001,
  LCLogin_ERR_GM_IPBAN = -15,
  LCLogin_ERR_NOT_IN_WHITE_LIST = -16,
  LCLogin_ERR_ACCOUNT_PASSWORD = -17,
  LCLogin_ERR_ACCOUNT_BAN = -18,
  LCLogin_ERR_CHANNEL_REGISTER_LIMIT = -19,
};

/// What a game server answers to a player who wants to enter.
enum GCLogin_ERR : int32_t {
  GCLogin_ERR_SUCCESS_HASPLAYER = 0,
  GCLogin_ERR_NEEDPLAYER = -1,  // the account has no character here yet
  GCLogin_ERR_LOGINFAILED = -2,
  GCLogin_ERR_REPEATLOGIN = -3,
  GCLogin_ERR_BANACCOUNT = -4,
  GCLogin_ERR_NEEDQUEUE = -5,  // the server is full; the reply describes the queue
  GCLogin_ERR_SERVERBUSY = -6,
  GCLogin_ERR_SERVERFORBID = -7,
  GCLogin_ERR_ACCOUNT_BAN = -8,
  GCLogin_ERR_GM_PLAYERBAND = -9,
  GCLogin_ERR_GM_KICK = -10,
  GCLogin_ERR_PLAYER_LOGIN_KICK = -11,
  GCLogin_ERR_SERVER_NOT_READY = -12,
};

/// How busy a game server is.
enum ServerDispStatus : int32_t {
  SERVERSTATUS_OFFLINE = 0,  // only privileged accounts may enter
  SERVERSTATUS_FREE = 1,
  SERVERSTATUS_BUSY = 2,
  SERVERSTATUS_VERYBUSY = 3,
  SERVERSTATUS_FULL = 4,
  SERVERSTATUS_MAX = 5,
};

/// The group of a publisher's channel, which decides the servers that its players see.
enum ClientChannelGroup : int32_t {
  CLIENT_PLATFORM_ALL = 0,
  CLIENT_PLATFORM_IOS = 1,
  CLIENT_PLATFORM_ANDROID = 2,
  CLIENT_PLATFORM_ANDROID_OTHER = 3,
  CLIENT_PLATFORM_OFFICIAL_MIX = 4,
  CLIENT_PLATFORM_MAX = 5,
};

/// The server's own debug switch. No message carries it.
enum ServerDebugSwitch : int32_t {
  ServerDebugSwitch_Default = 0,
  ServerDebugSwitch_On = 1,
  ServerDebugSwitch_Off = 2,
};

/// The keys under which the server stores its constants. No message carries them.
enum ServerConstValGuid : int32_t {
  ConstVal_None = 0,
  ConstVal_RankPVP_Last_Season = 1,
  ConstVal_PVP_Week_Time = 2,
  ConstVal_Fate_Refresh_Time = 3,
  ConstVal_Review_Switch = 4,
  ConstVal_Maintenance_Switch = 5,
  ConstVal_Guid_Award_Week_Time = 6,
  ConstVal_Daily_Award_Time = 7,
  ConstVal_Weather = 8,
  ConstVal_Weather_CheckTime = 9,
  ConstVal_Infintetower_Reset_Time = 10,
  ConstVal_PVC_Award_Time = 11,
  ConstVal_Server_StartTime = 12,
  ConstVal_SecretArea_Reset_Time = 13,
  ConstVal_SecretArea_Rank_Reset_Time = 14,
  ConstVal_AwakeInstance_Reset_Time = 15,
  ConstVal_Infintetower_Month_Reset = 16,
  ConstVal_Debug_Switch = 17,
};

/// The requests that the server limits in rate. No message carries these numbers.
enum PlayerClientRequireTimeLimit : int32_t {
  RTL_PVC_ChangeDefense = 0,
  RTL_FriendInfo = 1,
  RTL_Preroom = 2,
  RTL_Chat_System = 3,
  RTL_Chat = 4,
  RTL_Team_Create_Chat = 5,
  RTL_FreindPVP_Invite = 6,
};

}  // namespace vextor
