// Who is signed in, filled step by step on the way into the game.
#pragma once

#include "game/account/AccountEnums.h"
#include "game/account/LoginMessages.h"

namespace vextor {

/// What the publisher's service vouches for; the argument of OnSdkLoginSuccess. Token and session id are never logged.
struct SDKLoginArgs {
  LoginType loginType = LOGIN_PWD;
  std::string uid;
  std::string token;
  std::string productCode;
  std::string channel;  ///< the channel's number in decimal
  std::string sessionid;
  std::string appid;
};

/// Of OnSdkLoginFail.
struct SDKLoginFailArgs {
  int errorCode = 0;
  std::string errorMsg;
};

struct LoginInfo {
  SDKLoginArgs credentials;

  // From the login server.
  int64_t accountGuid = 0;
  int64_t verifyCode = 0;           ///< the ticket for the game server
  int accessLevel = 0;              ///< above 0: sees hidden servers, enters closed ones and never queues
  std::string sdkAccount;           ///< for scripts
  std::vector<int> last_Serverids;  ///< where the account has played

  serverinfo choosedServer;

  // From the game server.
  int64_t playerGuid = 0;
  int serverID = 0;
  std::string danmuUri;  ///< of the service for bullet comments

  bool isLogouting = false;  ///< the publisher's service is signing the account out
};

}  // namespace vextor
