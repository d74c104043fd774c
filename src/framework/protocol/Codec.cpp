#include "framework/protocol/Codec.h"

#include <algorithm>
#include <bit>

#include "framework/event/EventArgs.h"
#include "framework/protocol/Wire.h"

namespace vextor {
namespace {

/// The way to the field in which the byte `at` lies: ".summonerinfo.level". It is looked for only after a refusal, so
/// that decoding need not keep track.
std::string PathTo(const char* at, const ProtocolType& type, std::string_view bytes) {
  std::string step;
  try {
    while (!bytes.empty()) {
      step.clear();
      const uint64_t number = WireReader::ReadVarint(bytes.data(), bytes.data() + bytes.size()).value >> 3;
      const FieldType* field = type.FindField(static_cast<uint32_t>(number));
      step = field ? Format(".{0}", field->name) : Format(", field {0}", number);
      const RawField raw = RawField::Take(bytes);
      if (at >= bytes.data() && !bytes.empty()) continue;
      const bool inside = field && field->kind == FieldKind::Record && !raw.payload.empty() && at >= raw.payload.data();
      return inside ? step + PathTo(at, field->type(), raw.payload) : step;
    }
  } catch (const WireFault&) {
    // The field that can't even be skipped is the one.
  }
  return step;
}

bool IsSecret(const FieldType& field) {
  constexpr std::string_view secrets[] = {"password", "token", "session_id", "verifycode", "sign"};
  return std::ranges::find(secrets, field.name) != std::end(secrets);
}

std::string PrintFields(const ProtocolType& type, std::string_view bytes, int depth);

std::string PrintValue(const FieldType* field, const RawField& raw, int depth) {
  if (field && IsSecret(*field)) return "***";
  if (!field || raw.wireType != WireTypeOf(field->kind)) return Format("<{0} bytes>", raw.whole.size());
  switch (field->kind) {
    case FieldKind::Int32: return Format("{0}", static_cast<int32_t>(raw.bits));
    case FieldKind::Int64: return Format("{0}", raw.bits);
    case FieldKind::Zigzag64: return Format("{0}", protozero::decode_zigzag64(raw.bits));
    case FieldKind::Bool: return raw.bits ? "true" : "false";
    case FieldKind::Float: return Format("{0}", std::bit_cast<float>(static_cast<uint32_t>(raw.bits)));
    case FieldKind::Double: return Format("{0}", std::bit_cast<double>(raw.bits));
    case FieldKind::String: return Format("\"{0}\"", raw.payload);
    case FieldKind::Bytes: return Format("<{0} bytes>", raw.payload.size());
    case FieldKind::Record: return PrintFields(field->type(), raw.payload, depth + 1);
    case FieldKind::Enum: break;
  }
  const EnumValue* value = field->type().FindValue(static_cast<int32_t>(raw.bits));
  return value ? std::string(value->name) : Format("{0}", raw.bits);
}

std::string PrintFields(const ProtocolType& type, std::string_view bytes, int depth) {
  if (depth > WireReader::maxDepth) return "{...}";
  std::string text = "{";
  try {
    while (!bytes.empty()) {
      if (text.size() > 1) text += ", ";
      const RawField raw = RawField::Take(bytes);
      const FieldType* field = type.FindField(raw.number);
      text += field ? std::string(field->name) : std::to_string(raw.number);
      text += ": " + PrintValue(field, raw, depth);
    }
  } catch (const WireFault& refusal) {
    text += Format("<{0}>", refusal.reason);
  }
  return text + "}";
}

Result<> ReadAll(const ProtocolType& type, void* value, std::string_view bytes, WireReader& reader) {
  try {
    if (type.IsEnum())
      ReadBareEnum(type, value, bytes);
    else
      type.read(value, bytes.data(), bytes.data() + bytes.size(), reader);
    return {};
  } catch (const WireFault& refusal) {
    return Fail("{0}{1}: {2}", type.name, PathTo(refusal.at, type, bytes), refusal.reason);
  }
}

}  // namespace

const FieldType* ProtocolType::FindField(uint32_t number) const {
  const auto found = std::ranges::find(fields, number, &FieldType::number);
  return found == fields.end() ? nullptr : &*found;
}

const EnumValue* ProtocolType::FindValue(int32_t number) const {
  const auto found = std::ranges::find(values, number, &EnumValue::number);
  return found == values.end() ? nullptr : &*found;
}

Result<EventArgs> ProtocolType::Decode(std::string_view bytes) const {
  size_t memory = 0;
  return DecodeCounting(*this, bytes, memory);
}

Result<EventArgs> DecodeCounting(const ProtocolType& type, std::string_view bytes, size_t& memory) {
  const std::shared_ptr<void> value(type.create(), type.destroy);
  WireReader reader;
  const auto decoded = ReadAll(type, value.get(), bytes, reader);
  memory += type.size + reader.ListBytes();
  if (!decoded) return {boost::system::in_place_error, decoded.error()};
  return {boost::system::in_place_value, value, std::type_index(*type.identity)};
}

Result<std::string> ProtocolType::Encode(const EventArgs& value) const {
  if (value.Type() != *identity) return Fail("{0}: the value is of another type", name);
  return EncodeFrom(value.Address().get());
}

std::string ProtocolType::Print(std::string_view bytes) const {
  return std::string(name) + PrintFields(*this, bytes, 0);
}

Result<> ProtocolType::DecodeInto(void* value, std::string_view bytes) const {
  WireReader reader;
  return ReadAll(*this, value, bytes, reader);
}

Result<std::string> ProtocolType::EncodeFrom(const void* value) const {
  try {
    WireWriter writer;
    char* end = IsEnum() ? WriteBareEnum(*this, value, writer.Begin(), writer) : write(value, writer.Begin(), writer);
    return {boost::system::in_place_value, writer.Begin(), end};
  } catch (const WireFault& refusal) {
    return Fail("{0}: {1}", name, refusal.reason);
  }
}

}  // namespace vextor
