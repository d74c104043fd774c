// Event arguments that only scripts make: for each other, and for windows of their own.
#pragma once

#include <cstdint>
#include <vector>

#include "engine/lua/LuaValue.h"
#include "framework/event/EventArgs.h"
#include "framework/modes/IMod.h"

namespace vextor {

// Plain records that carry the arguments of events, with a default for each number and flag, so
// that a script need not set them all. Nothing here checks the values. Note that modType starts at
// -1, while the plain numbers start at 0.
struct EndModArgs {
  ModType modType{-1};
  EventArgs eventArgs;
};
struct HeroCommentArgs {
  int heroID = 0;
  LuaValue heroBase;
};
struct OpenSelectTeamWindow {
  int sceneId = 0;
};
struct GetPageEditorArgs {
  int id = 0;
  LuaValue obj;
};
struct GameDataArgs {
  LuaValue gameData;
};
struct ExpeditionArgs {
  bool isExpedition = false;
};
struct SearchStartArgs {
  int mapid = 0;
  int sglevelid = 0;
  int passid = 0;
  // The entries are 64 bits wide, unlike the int fields above.
  std::vector<int64_t> restingheroes;
};
struct GachaBeginArgs {
  int id = 0;
  int gachaNum = 0;
};
struct SetGuildInfoTypeArgs {
  int setGuildType = 0;
};
struct SetGuildInfoResultArgs {
  bool isSuccess = false;
};
struct GuildBanArgs {
  int64_t unSpeekTime = 0;
  int64_t playerId = 0;
};

}  // namespace vextor
