/*
 * Gives scripts named records to fill with a message, and turns such a record into the event that
 * is posted. NameMessageRecords exports one native class and, under each name, a factory that ties
 * it to a message number. MessageInRecord recognises a record among script values and asks it for
 * its event. The script's value is kept as it came and converted only in Message, so a script may
 * still change it until then.
 */
#include "framework/script/MessageRecords.h"

#include "engine/lua/LuaClass.h"
#include "framework/Client.h"
#include "framework/script/ScriptMessages.h"
#include "framework/script/ScriptSystem.h"

namespace vextor {
namespace {

/// What a script fills before it posts it. Some records call the message `arg`, and one gives only the player in it.
class MessageRecord {
 public:
  /// `given` is the message, or a table that names it: LockHeroRET{msg = reply}.
  MessageRecord(GameMessageDefine message, const LuaValue& given) : msg(given), message_(message) {
    // The first name that is present wins, and "sumInfo" is then not looked at. With none of the
    // three, `given` itself stays the message, as in LockHeroRET(reply).
    for (const char* name : {"msg", "arg"}) {
      const LuaValue named = given.Table().Get(name);
      if (named.IsNil()) continue;
      msg = named;
      return;
    }
    if (const LuaValue player = given.Table().Get("sumInfo"); !player.IsNil()) SetPlayer(player);
  }

  LuaValue Player() const { return msg.Table().Get("summonerinfo"); }
  // Replaces the whole message with a new table that holds the player alone; whatever msg held
  // before is dropped.
  void SetPlayer(const LuaValue& player) {
    const LuaTable message = Scripts().state.NewTable();
    message.Set("summonerinfo", player);
    msg = message;
  }

  EventArgs Message() const {
    // A record without a message number takes the type from its value, which must then convert to
    // an event as it stands.
    if (message_ == GameMessageDefine{}) return FromLua<EventArgs>(msg);
    const MessageCatalogue& catalogue = MessageCatalogue::Instance();
    const ProtocolType& type = *catalogue.Find(message_);
    // Types are compared by the address of their catalogue entry. A value that already carries
    // this message passes through unchanged; otherwise the message is built from the script's
    // table.
    if (auto carried = FromLua<EventArgs>(msg); catalogue.Find(carried.Type()) == &type) return carried;
    auto made = MessageFromTable(type, FromLua<LuaTable>(msg));
    if (!made) throw LuaError(Format("{0}: {1}", type.name, made.error().reason));
    return *std::move(made);
  }

  LuaValue msg;

 private:
  GameMessageDefine message_;
};

}  // namespace

std::optional<EventArgs> MessageInRecord(const LuaValue& value) {
  const auto* object = std::get_if<LuaObject>(&value.Get());
  // Nothing is returned for a value that is no record, while a record whose table does not fit its
  // message throws from Message.
  if (!object || *object->type->type != typeid(MessageRecord)) return std::nullopt;
  return FromLua<std::shared_ptr<MessageRecord>>(value)->Message();
}

void NameMessageRecords(Client& client, std::initializer_list<MessageRecordName> names) {
  using Record = MessageRecord;
  // "msg" and "arg" are two names for one value, so writing either changes what the other reads.
  client.Export<Record>()
      .Members<&Record::msg>()
      .Property(
          "arg", [](const Record& record) { return record.msg; },
          [](Record& record, const LuaValue& message) { record.msg = message; })
      .Property("sumInfo", &Record::Player, &Record::SetPlayer);
  // The names share one class and differ in the number, which each factory copies because it
  // outlives the list.
  for (const auto& [name, message] : names) {
    client.Export(name).Factory(
        [message = message](const LuaValue& given) { return std::make_shared<MessageRecord>(message, given); });
  }
}

}  // namespace vextor
