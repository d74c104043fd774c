/*
 * Converts protocol messages to Lua tables and back by way of their protobuf bytes. To a table,
 * the message is encoded and ReadRecord walks the bytes with the type's field list; from a table,
 * WriteRecord produces bytes that the type then decodes. Both call themselves through ReadField
 * and WriteField for nested records. Errors inside the writer are LuaErrors that gather the
 * field's path; MessageFromTable turns them into a failed Result, and MessageOfScript throws them
 * again for a calling script.
 */
#include "framework/script/ScriptMessages.h"

#include <protozero/pbf_reader.hpp>
#include <protozero/pbf_writer.hpp>

#include "engine/lua/LuaConvert.h"
#include "framework/protocol/Fields.h"
#include "framework/protocol/MessageCatalogue.h"

namespace vextor {
namespace {

constexpr int deepestRecord = 64;  // a table may contain itself

// The label is tested before the kind, because a repeated field of any kind starts as an empty
// list. A single record has no default and stays nil.
LuaValue DefaultOf(LuaEnv& env, const FieldType& field) {
  if (field.label == FieldLabel::Repeated) return env.NewTable();
  switch (field.kind) {
    case FieldKind::Bool: return false;
    case FieldKind::String:
    case FieldKind::Bytes: return "";
    case FieldKind::Record: return {};
    default: return field.fallback;
  }
}

LuaTable ReadRecord(LuaEnv& env, const ProtocolType& type, protozero::pbf_reader reader);

LuaValue ReadField(LuaEnv& env, const FieldType& field, protozero::pbf_reader& reader) {
  switch (field.kind) {
    case FieldKind::Int32:
    case FieldKind::Enum: return reader.get_int32();
    case FieldKind::Int64: return reader.get_int64();
    case FieldKind::Zigzag64: return reader.get_sint64();
    case FieldKind::Bool: return reader.get_bool();
    case FieldKind::Float: return reader.get_float();
    case FieldKind::Double: return reader.get_double();
    case FieldKind::String:
    case FieldKind::Bytes: return reader.get_string();
    case FieldKind::Record: return ReadRecord(env, field.type(), reader.get_message());
  }
  return {};
}

// Numbers, booleans and enums travel as varints, zigzag ones included, so they all fall under the
// default.
protozero::pbf_wire_type WireTypeOf(FieldKind kind) {
  using enum protozero::pbf_wire_type;
  switch (kind) {
    case FieldKind::Float: return fixed32;
    case FieldKind::Double: return fixed64;
    case FieldKind::String:
    case FieldKind::Bytes:
    case FieldKind::Record: return length_delimited;
    default: return varint;
  }
}

LuaTable ReadRecord(LuaEnv& env, const ProtocolType& type, protozero::pbf_reader reader) {
  const LuaTable record = env.NewTable();
  // Defaults go in first because protobuf may leave fields out; whatever the bytes contain then
  // replaces them.
  for (const FieldType& field : type.fields) record.Set(field.name, DefaultOf(env, field));
  // Counts the items read so far for each repeated field, as their entries may be interleaved with
  // other fields. The count starts at 0 and is raised before use, so the items 7 and 9 land at 1
  // and 2, as Lua lists require.
  std::map<uint32_t, int> lengths;
  try {
    while (reader.next()) {
      const FieldType* const field = type.FindField(reader.tag());
      // A known number with another wire type is skipped like an unknown one; reading it with the
      // wrong getter would misread the bytes that follow.
      if (!field || reader.wire_type() != WireTypeOf(field->kind)) {
        reader.skip();
      } else if (field->label == FieldLabel::Repeated) {
        record.GetTable(field->name).Set(++lengths[field->number], ReadField(env, *field, reader));
      } else {
        // If a single field occurs twice, the later value replaces the earlier.
        record.Set(field->name, ReadField(env, *field, reader));
      }
    }
  } catch (const protozero::exception&) {
    // Only the undeclared fields can be beyond this reader, and they come last.
  }
  return record;
}

std::string WriteRecord(const ProtocolType& type, const LuaTable& record, int depth);

// FromLua throws for a value of the wrong kind, and WriteRecord adds the field's name to that
// error.
void WriteField(protozero::pbf_writer& writer, const FieldType& field, const LuaValue& value, int depth) {
  switch (field.kind) {
    case FieldKind::Int32:
    case FieldKind::Enum: return writer.add_int32(field.number, FromLua<int32_t>(value));
    case FieldKind::Int64: return writer.add_int64(field.number, FromLua<int64_t>(value));
    case FieldKind::Zigzag64: return writer.add_sint64(field.number, FromLua<int64_t>(value));
    case FieldKind::Bool: return writer.add_bool(field.number, FromLua<bool>(value));
    case FieldKind::Float: return writer.add_float(field.number, FromLua<float>(value));
    case FieldKind::Double: return writer.add_double(field.number, FromLua<double>(value));
    case FieldKind::String:
    case FieldKind::Bytes: return writer.add_string(field.number, FromLua<std::string>(value));
    case FieldKind::Record:
      return writer.add_message(field.number, WriteRecord(field.type(), FromLua<LuaTable>(value), depth + 1));
  }
}

std::string WriteRecord(const ProtocolType& type, const LuaTable& record, int depth) {
  // The outermost record has depth 0, so 64 levels below it pass and the 65th throws. Without the
  // limit a table that contains itself would recurse without end.
  if (depth > deepestRecord) throw LuaError("nested too deeply");
  // The undeclared bytes are kept apart and appended at the end, since ForEach may meet them at
  // any point while ReadRecord counts on them coming last.
  std::string bytes, undeclared;
  protozero::pbf_writer writer(bytes);
  record.ForEach([&](const LuaValue& key, const LuaValue& value) {
    const std::string name = key.ToString();
    try {
      if (name == "undeclared") {  // in a record that the script has from the mirror
        undeclared = FromLua<Undeclared>(value).View();
        return;
      }
      const auto field = std::ranges::find(type.fields, name, &FieldType::name);
      if (field == type.fields.end()) throw LuaError(Format("{0} has no such field", type.name));
      const bool repeated = field->label == FieldLabel::Repeated;
      // A single value is treated as a list of one, so both labels share the loop. An empty list
      // writes nothing and reads back as an empty list.
      for (const LuaValue& item : repeated ? FromLua<LuaTable>(value).List() : LuaValues{value}) {
        WriteField(writer, *field, item, depth);
      }
    } catch (const LuaError& error) {
      // Each level puts its own field in front, so a wrong `level` inside `player` reads "player:
      // level: ...".
      throw LuaError(Format("{0}: {1}", name, error.what()));
    }
  });
  return bytes + undeclared;
}

}  // namespace

// Nil stands both for a type that the catalogue does not know and for a message that could not be
// encoded.
LuaValue MessageToTable(LuaEnv& env, const EventArgs& message) {
  const ProtocolType* const type = MessageCatalogue::Instance().Find(message.Type());
  if (!type) return {};
  const auto bytes = type->Encode(message);
  return bytes ? ReadRecord(env, *type, protozero::pbf_reader(*bytes)) : LuaValue();
}

Result<EventArgs> MessageFromTable(const ProtocolType& type, const LuaTable& fields) {
  try {
    return type.Decode(WriteRecord(type, fields, 0));
  } catch (const LuaError& error) {
    return {boost::system::in_place_error, Fail("{0}", error.what())};
  }
}

const ProtocolType& TypeNamed(const LuaValue& message) {
  const MessageCatalogue& catalogue = MessageCatalogue::Instance();
  // A value that converts to an id is looked up by it, anything else by its text.
  const auto id = message.As<GameMessageDefine>();
  const ProtocolType* const type = id ? catalogue.Find(*id) : catalogue.Find(message.ToString());
  // A type whose id is 0 is refused like a missing one, as it has no number to be sent under.
  if (!type || type->id == GameMessageDefine{}) throw LuaError(Format("there is no message {0}", message.ToString()));
  return *type;
}

EventArgs MessageOfScript(const ProtocolType& type, const LuaTable& fields) {
  auto message = MessageFromTable(type, fields);
  if (!message) throw LuaError(message.error().reason);
  return *std::move(message);
}

}  // namespace vextor
