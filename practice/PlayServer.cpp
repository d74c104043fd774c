// The steps of a play that look into the practice server, or make it misbehave.
#include "engine/lua/LuaConvert.h"
#include "framework/network/NetworkSystem.h"
#include "framework/protocol/MessageCatalogue.h"
#include "framework/script/ScriptMessages.h"
#include "framework/script/ScriptSystem.h"
#include "practice/Play.h"

namespace vextor::practice {
namespace {

/// 1087, "CGReadMail" or "GameMessage_CGReadMail".
const ProtocolType& MessageNamed(const LuaValue& message) {
  const MessageCatalogue& catalogue = MessageCatalogue::Instance();
  const std::string name = message.ToString();
  for (const ProtocolType* type : {catalogue.Find(GameMessageDefine{message.Or<uint16_t>(0)}), catalogue.Find(name),
                                   catalogue.Find("GameMessage_" + name)}) {
    if (type && type->id != GameMessageDefine{}) return *type;
  }
  throw LuaError("there is no such message");
}

}  // namespace

PracticeServer& Play::Server() {
  Begin();
  return world_->Server();
}

LuaValue Play::Requests(LuaValue message) {
  const auto& received = Server().received;
  const GameMessageDefine id = MessageNamed(message).id;
  const LuaTable requests = Scripts().state.NewTable();
  int count = 0;
  for (const ReceivedMessage& request : received) {
    if (request.Id() == id) requests.SetValue(++count, MessageToTable(Scripts().state, request.record));
  }
  return requests;
}

void Play::ForgetRequests() { Server().received.clear(); }

void Play::Refuse(LuaValue request, std::optional<int> result) {
  Server().Refuse(MessageNamed(request).id, result.value_or(1));
}

void Play::Silence(LuaValue request) { Server().Inject(MessageNamed(request).id, Fault::Silence); }

void Play::Cut(LuaValue request, std::optional<bool> heard) {
  if (!request.IsNil()) {
    return Server().Inject(MessageNamed(request).id, heard.value_or(false) ? Fault::LostAnswer : Fault::Cut);
  }
  Server().CutConnections();
  Acted();
}

void Play::Push(LuaValue message, std::optional<LuaTable> fields) {
  PracticeServer& server = Server();
  const ProtocolType& type = MessageNamed(message);
  const auto record = MessageFromTable(type, fields.value_or(LuaTable()));
  const auto body = record ? type.Encode(*record) : record.error();
  if (!body) throw LuaError(body.error().reason);
  server.Push(type.id, *body);
  Acted();
}

void Play::StopServer() {
  Server().Stop();
  Acted();
}

std::string Play::SecondServer() {
  constexpr const char* address = "127.0.0.2";
  Server().AnswerAlsoAt(address);
  return address;
}

std::string Play::Peer() {
  Begin();
  return NetworkSystem::Instance().Peer().ip;
}

void Play::NextFace(int face) { Server().nextFace = face; }

}  // namespace vextor::practice
