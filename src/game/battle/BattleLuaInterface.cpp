#include "game/battle/BattleLuaInterface.h"

#include "engine/LogSystem.h"
#include "engine/lua/LuaConvert.h"
#include "game/battle/BattleMessages.h"
#include "game/battle/ControlMessages.h"

namespace vextor {
namespace {

/// The id of every battle record by its name, between the two bounds.
LuaTable BattleMsgDefine(LuaEnv& env) {
  const LuaTable ids = env.NewTable();
  ids.Set("Start", 5000);
  ids.Set("Length", 5522);
  for (const MessageFamily& family :
       {BattleMessages(), ControlMessages(), DefinitionMessages(), SkillEventMessages()}) {
    for (const ProtocolType* type : family.types) {
      if (type->id != GameMessageDefine{}) ids.Set(type->name, type->id);
    }
  }
  ids.Set("GameBattle_Statistics", 5016);
  ids.Set("GameBattle_GMBattle", GameBattle_GMBattle::messageId);
  return ids;
}

LuaTable HostTable(LuaEnv& env, const std::weak_ptr<BattleLuaInterface::Host>& host) {
  const LuaTable table = env.NewTable();
  table.Set("OnMsgBack", [host](int64_t roomGuid, GameMessageDefine id, const std::string& bytes) {
    if (const auto alive = host.lock()) alive->onMsgBack(roomGuid, id, bytes);
  });
  table.Set("BattleLog", [](const LuaValue& text) { LogSystem::Output(LogType::Debug, text.ToString()); });
  table.Set("Now", [host] {
    const auto alive = host.lock();
    return alive ? alive->now() : 0;
  });
  return table;
}

Result<> WithoutValue(const Result<LuaValue>& result) {
  if (!result) return result.error();
  return {};
}

}  // namespace

Result<> BattleLuaInterface::Init(LuaEnv& env, Host host) {
  host_ = std::make_shared<Host>(std::move(host));
  const LuaTable& globals = env.Globals();
  globals.Set("BattleMsgDefine", BattleMsgDefine(env));
  globals.Set("ConstTableData", host_->constants);
  globals.Set("isUseDebug", host_->isUseDebug);
  globals.Set("BattleLuaInterface", HostTable(env, host_));
  if (const auto loaded = env.Run("require 'BattleLib/BattleInterface'"); !loaded) return loaded.error();

  for (const char* name : {"Battle_InitManager", "Battle_CreateRoom", "Battle_OnMsg", "Battle_TickRoom"}) {
    if (!env.GetFunction(name)) return Fail("the battle library lacks {0}", name);
  }
  exitFunc_ = env.GetFunction("Battle_ExitManager");
  createFunc_ = env.GetFunction("Battle_CreateRoom");
  destoryFunc_ = env.GetFunction("Battle_DestoryRoom");
  onMsgFunc_ = env.GetFunction("Battle_OnMsg");
  tickRoomFunc_ = env.GetFunction("Battle_TickRoom");
  return WithoutValue(env.GetFunction("Battle_InitManager").Call());
}

Result<int64_t> BattleLuaInterface::CreateBattleRoom() const {
  const auto guid = createFunc_.Call();
  if (!guid) return guid.error();
  return guid->As<int64_t>();
}

Result<> BattleLuaInterface::SendMsgToBattle(int64_t roomGuid, GameMessageDefine id, const std::string& bytes) const {
  return WithoutValue(onMsgFunc_.Call(roomGuid, id, bytes));
}

Result<> BattleLuaInterface::TickRoom(int64_t roomGuid) const { return WithoutValue(tickRoomFunc_.Call(roomGuid)); }

void BattleLuaInterface::DestoryBattleRoom(int64_t roomGuid) const {
  if (destoryFunc_) destoryFunc_(roomGuid);
}

void BattleLuaInterface::Release() {
  if (exitFunc_) exitFunc_();
  *this = {};
}

}  // namespace vextor
