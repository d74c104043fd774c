/*
 * Lets scripts send and receive messages, either those of the client's catalogue or those that
 * scripts define for a Lua protobuf codec. Sending asks the scripted definitions first and falls
 * back to the catalogue. Receiving goes through the network's `scripted` hook, which
 * ScriptedMessages sets when it is made and clears when it ends. The codec's functions are looked
 * up once, in the constructor, after its Lua file has run.
 */
#include "framework/script/ScriptNetwork.h"

#include "engine/LogSystem.h"
#include "engine/files/Assets.h"
#include "engine/lua/LuaClass.h"
#include "framework/GameEngine.h"
#include "framework/network/NetworkSystem.h"
#include "framework/script/ScriptMessages.h"
#include "framework/script/ScriptSystem.h"

namespace vextor {
namespace {

// A missing function is logged and returned empty; Encode and Receive test for that before they
// use the codec.
LuaFunction CodecFunction(std::string_view name) {
  const LuaFunction function = Scripts().GetType("protobuf").GetFunction(name);
  if (!function) LogSystem::Error("can not init {0} for protobuf.", name);
  return function;
}

bool SendTable(const LuaValue& message, const LuaTable& fields, int32_t roomServer, std::optional<bool> awaitReply) {
  // Without a word from the script, a reply is awaited.
  const SendOptions options{.awaitReply = awaitReply.value_or(true), .roomServer = roomServer};
  if (const ScriptedMessages* const scripted = ScriptedMessages::Find()) {
    // A message given by name has no number and becomes 0; unless 0 is itself defined, it goes on
    // to the catalogue below.
    const int32_t id = message.Or(0);
    // An empty optional means that scripts do not define this id. A definition whose encoding
    // fails still ends here, with the error passed to SendEncoded, so the catalogue is not tried
    // for it.
    if (const auto body = scripted->Encode(id, fields)) return SendEncoded(GameMessageDefine{id}, *body, options);
  }
  const ProtocolType& type = TypeNamed(message);
  return SendEncoded(type.id, type.Encode(MessageOfScript(type, fields)), options);
}

/// The root and the network both have these; `Self` is the one that a script calls them on.
template <class Self>
void ExportSending(Client& client) {
  client.Export<Self>()
      .Function("Send", [](Self&, const LuaValue& message, const LuaTable& fields,
                           std::optional<bool> awaitReply) { return SendTable(message, fields, 0, awaitReply); })
      .Function("SendRoom",
                [](Self&, const LuaValue& message, const LuaTable& fields, int32_t roomServer,
                   std::optional<bool> awaitReply) { return SendTable(message, fields, roomServer, awaitReply); })
      .Function("SendRoomLocal",
                [](Self&, const LuaValue& message, const LuaTable& fields) {
                  // Local sending hands over the decoded record itself and looks only in the
                  // catalogue, not among the scripted definitions.
                  const ProtocolType& type = TypeNamed(message);
                  SendRoomLocal(type.id, MessageOfScript(type, fields));
                })
      .Function("PauseProcessNetEvent",
                [](Self&, bool paused) { NetworkSystem::Instance().PauseProcessNetEvent(paused); });
}

}  // namespace

ScriptedMessages::ScriptedMessages() {
  // The codec's file has to run before the lookups below, which search the table `protobuf` that
  // it leaves behind.
  Scripts().DoLuaFileIfAny("protobuf");
  encode_ = CodecFunction("encode");
  decode_ = CodecFunction("decode");
  const LuaFunction registerSchema = CodecFunction("register");
  constexpr std::string_view schemaPath = "Scripts/GameMessage.bytes";
  if (const auto schema = Assets::ReadBuiltIn(schemaPath); schema && !schema->empty()) {
    registerSchema(*schema);
  } else {
    LogSystem::Error("can not read proto bytes for protobuf. {0}", schemaPath);
  }
  // The hook holds a bare `this`, so it must not outlive the object; the destructor empties it.
  NetworkSystem::Instance().scripted = [this](const Frame& frame) { return Receive(frame); };
}

ScriptedMessages::~ScriptedMessages() { NetworkSystem::Instance().scripted = {}; }

std::optional<Result<std::string>> ScriptedMessages::Encode(int32_t id, const LuaTable& message) const {
  const auto defined = messages_.find(id);
  // Nothing is returned for an unknown id or a missing codec, which SendTable tells apart from an
  // error in encoding.
  if (defined == messages_.end() || !encode_) return std::nullopt;
  const auto body = encode_.Call(defined->second.name, message);
  return body ? body->As<std::string>() : body.error();
}

Result<bool> ScriptedMessages::Receive(const Frame& frame) const {
  const auto defined = messages_.find(frame.header.id);
  // False says that the frame is not one of the scripted messages; it is not a failure.
  if (defined == messages_.end() || !decode_) return false;
  const Definition message = defined->second;  // the script may define the id anew meanwhile
  const auto decoded = decode_.CallWith(LuaValues{message.name, frame.body, frame.body.size()});
  // The decoder must return at least two values, true and then a table. A result such as (false,
  // "reason") fails here, and the handler is not called.
  if (!decoded || decoded->size() < 2 || !(*decoded)[0].IsTrue() || !(*decoded)[1].Table()) {
    return Fail("decode message error:can't find id {0} len({1}) !!!", frame.header.id, frame.body.size());
  }
  message.handler((*decoded)[1]);
  return true;
}

// Both classes are exported again below to gain functions of their own beside the shared sending
// ones.
void ExportNetwork(Client& client) {
  ExportSending<GameEngine>(client);
  ExportSending<NetworkSystem>(client);
  client.Export<NetworkSystem>().Members<&NetworkSystem::IsConnected, &NetworkSystem::Disconnect>().Function(
      "Connect", [](NetworkSystem& network, const std::string& host, uint16_t port) {
        network.Connect(host, {host, port});
      });
  client.Export<GameEngine>().Function("GetAsyncNetwork", [](GameEngine&) { return NetworkSystem::Find(); });
  client.Export<ScriptedMessages>().Members<&ScriptedMessages::Define>();
}

}  // namespace vextor
