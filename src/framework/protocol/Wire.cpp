#include "framework/protocol/Wire.h"

#include <protozero/buffer_string.hpp>

#include <bit>

namespace vextor {
namespace {

static_assert(std::endian::native == std::endian::little, "fixed-size values are copied as they lie in memory");

// Nobody declares a group, but a newer server's undeclared field may be one.
constexpr WireType groupStart{3}, groupEnd{4};
constexpr uint64_t maxFieldNumber = (1 << 29) - 1;

uint64_t TakeVarint(std::string_view& bytes) {
  const auto [value, next] = WireReader::ReadVarint(bytes.data(), bytes.data() + bytes.size());
  bytes.remove_prefix(next - bytes.data());
  return value;
}

std::string_view TakeBytes(std::string_view& bytes, uint64_t count) {
  if (count > bytes.size()) WireReader::Refuse(bytes.data() - 1, "the input ends inside a field");
  const auto taken = bytes.substr(0, count);
  bytes.remove_prefix(count);
  return taken;
}

template <class Integer>
int64_t TakeFixed(std::string_view& bytes) {
  Integer value;
  std::memcpy(&value, TakeBytes(bytes, sizeof value).data(), sizeof value);
  return value;
}

void SkipGroup(std::string_view& bytes, uint64_t number, int depth) {
  if (depth >= WireReader::maxDepth) WireReader::Refuse(bytes.data() - 1, "groups are nested too deeply");
  const uint64_t closing = number << 3 | static_cast<uint32_t>(groupEnd);
  for (auto rest = bytes; TakeVarint(rest) != closing; rest = bytes) RawField::Take(bytes, depth + 1);
  TakeVarint(bytes);
}

/// The field as the writer would have written it.
std::string InUsualForm(const RawField& raw, const FieldType& field) {
  const WireType usual = WireTypeOf(field.kind);
  const bool delimited = raw.wireType == WireType::length_delimited;
  const bool fixed = raw.wireType == WireType::fixed32 || raw.wireType == WireType::fixed64;
  const uint32_t tag = TagOf(field.number, field.kind);

  std::string bytes;
  const auto addNumber = [&](uint64_t bits) {
    protozero::add_varint_to_buffer(&bytes, tag);
    if (usual == WireType::varint) return protozero::add_varint_to_buffer(&bytes, bits);
    bytes.append(reinterpret_cast<const char*>(&bits), usual == WireType::fixed32 ? sizeof(float) : sizeof(double));
  };

  if (raw.wireType == usual && delimited) {
    protozero::add_varint_to_buffer(&bytes, tag);
    protozero::add_varint_to_buffer(&bytes, raw.payload.size());
    bytes += raw.payload;
  } else if (raw.wireType == usual) {
    addNumber(raw.bits);
  } else if (usual == WireType::varint && fixed) {
    addNumber(field.kind == FieldKind::Zigzag64 ? protozero::encode_zigzag64(raw.bits) : raw.bits);
  } else if (usual == WireType::varint && delimited && field.label == FieldLabel::Repeated) {
    for (auto packed = raw.payload; !packed.empty();) addNumber(TakeVarint(packed));
  } else {
    WireReader::Refuse(raw.whole.data(), "the wire type does not suit the field");
  }
  return bytes;
}

}  // namespace

RawField RawField::Take(std::string_view& bytes, int depth) {
  const char* start = bytes.data();
  const uint64_t tag = TakeVarint(bytes);
  if (tag >> 3 == 0 || tag >> 3 > maxFieldNumber) WireReader::Refuse(start, "not a field number");

  RawField field{.number = static_cast<uint32_t>(tag >> 3), .wireType = static_cast<WireType>(tag & 7)};
  if (field.wireType == groupStart) {
    SkipGroup(bytes, field.number, depth);
  } else {
    switch (field.wireType) {
      case WireType::varint: field.bits = TakeVarint(bytes); break;
      case WireType::fixed32: field.bits = TakeFixed<int32_t>(bytes); break;
      case WireType::fixed64: field.bits = TakeFixed<int64_t>(bytes); break;
      case WireType::length_delimited: field.payload = TakeBytes(bytes, TakeVarint(bytes)); break;
      default: WireReader::Refuse(start, "not a wire type");
    }
  }
  field.whole = {start, bytes.data()};
  return field;
}

[[gnu::flatten]] WireReader::Varint WireReader::ReadVarint(const char* in, const char* end) {
  const char* next = in;
  try {
    const uint64_t value = protozero::decode_varint(&next, end);
    return {value, next};
  } catch (const protozero::varint_too_long_exception&) {
    Refuse(in, "a number is longer than ten bytes");
  } catch (const protozero::end_of_buffer_exception&) {
    Refuse(in, "the input ends inside a field");
  }
}

void WireReader::Refuse(const char* at, const char* reason) { throw WireFault{at, reason}; }

void WireReader::CheckEnum(const ProtocolType& type, int32_t number, const char* at) {
  if (type.FindValue(number)) return;
  throw WireFault{at, Format("No Vextor.GameMessage.{0} enum is mapped to the wire-value {1}", type.name, number)};
}

const char* WireReader::ReadUnusual(const ProtocolType& type, void* record, Undeclared& undeclared, const char* in,
                                    const char* end) {
  std::string_view bytes(in, end);
  const RawField raw = RawField::Take(bytes);
  const FieldType* field = type.FindField(raw.number);
  if (!field) {
    undeclared.Append(raw.whole);
    return bytes.data();
  }
  const std::string usual = InUsualForm(raw, *field);
  try {
    type.read(record, usual.data(), usual.data() + usual.size(), *this);
  } catch (WireFault& refusal) {
    refusal.at = in;
    throw;
  }
  return bytes.data();
}

char* WriteLongVarint(char* out, uint64_t value) {
  if (value >> 35 == 0) return StoreVarint<5>(out, value);
  if (value >> 42 == 0) return StoreVarint<6>(out, value);
  if (value >> 49 == 0) return StoreVarint<7>(out, value);
  if (value >> 56 == 0) return StoreVarint<8>(out, value);
  return out + protozero::add_varint_to_buffer(out, value);
}

void WireWriter::CheckEnum(const ProtocolType& type, int32_t number, const char* out) const {
  if (type.FindValue(number)) return;
  throw WireFault{nullptr, Format("No wire-value is mapped to the enum Vextor.GameMessage.{0}.{1} at position {2}",
                                  type.name, number, Position(out))};
}

char* WireWriter::Grow(char* out, size_t size) {
  const size_t used = Position(out), capacity = 2 * (used + size + reserve);
  auto larger = std::make_unique_for_overwrite<char[]>(capacity);
  std::memcpy(larger.get(), begin_, used);
  large_ = std::move(larger);
  begin_ = large_.get();
  limit_ = begin_ + capacity - reserve;
  return begin_ + used;
}

char* WireWriter::CloseLong(char* out, size_t start) {
  const size_t length = Position(out) - start, extra = protozero::length_of_varint(length) - 1;
  out = MakeRoom(out);
  std::memmove(begin_ + start + extra, begin_ + start, length);
  protozero::add_varint_to_buffer(begin_ + start - 1, length);
  return out + extra;
}

void ReadBareEnum(const ProtocolType& type, void* value, std::string_view bytes) {
  int32_t number = 0;
  while (!bytes.empty()) {
    const RawField field = RawField::Take(bytes);
    if (field.number != 1) continue;
    if (field.wireType != WireType::varint) WireReader::Refuse(field.whole.data(), "not a number");
    number = static_cast<int32_t>(field.bits);
  }
  WireReader::CheckEnum(type, number, bytes.data());
  std::memcpy(value, &number, sizeof number);
}

char* WriteBareEnum(const ProtocolType& type, const void* value, char* out, WireWriter& writer) {
  int32_t number;
  std::memcpy(&number, value, sizeof number);
  *out++ = static_cast<char>(TagOf(1, FieldKind::Enum));
  writer.CheckEnum(type, number, out);
  return out + protozero::add_varint_to_buffer(out, int64_t{number});
}

}  // namespace vextor
