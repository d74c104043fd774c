// The border to the battle library, the Lua module that holds the rules. Records cross it as bare bytes.
// It needs nothing of the client but an environment, so a server can run the same library in one of its own.
#pragma once

#include <map>

#include "engine/lua/LuaValue.h"
#include "framework/protocol/GameMessageDefine.h"

namespace vextor {

/// Every call into the library is protected: what it throws comes back as a failure with the traceback.
class BattleLuaInterface {
 public:
  struct Host {
    std::map<std::string, std::string> constants;  ///< the library's ConstTableData
    bool isUseDebug = false;

    /// Seconds of game time, by which the library paces its rounds.
    std::function<double()> now;

    /// An answer. It is called from within the library, so it must not call back.
    std::function<void(int64_t roomGuid, GameMessageDefine id, std::string_view bytes)> onMsgBack;
  };

  /// Sets the library's globals, loads "BattleLib/BattleInterface" through the environment's loaders and starts it.
  /// The library then expects GameBattle_InitSkill and GameBattle_InitSummoned for room 0.
  [[nodiscard]] Result<> Init(LuaEnv& env, Host host);

  [[nodiscard]] Result<int64_t> CreateBattleRoom() const;
  [[nodiscard]] Result<> SendMsgToBattle(int64_t roomGuid, GameMessageDefine id, const std::string& bytes) const;
  [[nodiscard]] Result<> TickRoom(int64_t roomGuid) const;

  // These two log their failures, and do nothing once the environment is gone.
  void DestoryBattleRoom(int64_t roomGuid) const;
  void Release();

 private:
  LuaFunction exitFunc_, createFunc_, destoryFunc_, onMsgFunc_, tickRoomFunc_;
  std::shared_ptr<Host> host_;  // the library's functions of the client hold it weakly
};

}  // namespace vextor
