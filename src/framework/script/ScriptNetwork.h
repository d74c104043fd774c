// Scripts and the connection: they send the protocol's messages as tables, and may define messages of their own.
#pragma once

#include <map>

#include "engine/Single.h"
#include "engine/lua/LuaValue.h"

namespace vextor {

class Client;
class EventArgs;
struct Frame;

/// Messages whose shape only the scripts know. The module "protobuf" defines a global table of that name with
/// `register(schema)`, `encode(name, table)` and `decode(name, bytes, length)`. Only the EngineBehaviour has them.
class ScriptedMessages : public Single<ScriptedMessages> {
 public:
  /// Hands the built-in asset "Scripts/GameMessage.bytes" to `register`.
  ScriptedMessages();
  ~ScriptedMessages();

  /// From now on the id is the scripts' message of that name; those that arrive go to handler(table).
  void Define(int32_t id, std::string name, LuaFunction handler) {
    messages_[id] = {std::move(name), std::move(handler)};
  }

  /// Nothing unless the id is one of these.
  std::optional<Result<std::string>> Encode(int32_t id, const LuaTable& message) const;

 private:
  struct Definition {
    std::string name;
    LuaFunction handler;
  };

  Result<bool> Receive(const Frame& frame) const;

  LuaFunction encode_, decode_;
  std::map<int32_t, Definition> messages_;
};

void ExportNetwork(Client& client);

}  // namespace vextor
