// Turns records into bytes and back, in the proto2 wire format. Each record's codec is compiled once, in the .cpp of
// its family (see Family.h), so this header costs its readers nothing. Any thread may encode and decode.
#pragma once

#include <span>
#include <string>
#include <string_view>
#include <typeinfo>

#include "engine/Result.h"
#include "framework/protocol/GameMessageDefine.h"

namespace vextor {

class EventArgs;
class WireReader;
class WireWriter;

enum class FieldLabel : uint8_t { Optional, Required, Repeated };
enum class FieldKind : uint8_t { Int32, Int64, Zigzag64, Bool, Enum, Float, Double, String, Bytes, Record };

/// A field as the program can read it at run time.
struct FieldType {
  std::string_view name;
  uint32_t number;
  FieldLabel label;
  FieldKind kind;
  int32_t fallback;               // what an absent enum reads as
  const ProtocolType& (*type)();  // of an enum or a record; else null
};

struct EnumValue {
  std::string_view name;
  int32_t number;
};

/// A record or an enum, for those who know it only at run time: by its id, its name or its key.
struct ProtocolType {
  std::string_view name;              // a nested record's is "SkillInfo::BoomInfo"
  GameMessageDefine id;               // 0 unless it is a message that the catalogue knows by id
  const std::type_info* identity;     // as EventArgs::Type() tells it
  size_t size;                        // bytes of an empty value in memory
  std::span<const FieldType> fields;  // of a record, by ascending number
  std::span<const EnumValue> values;  // of an enum

  bool IsEnum() const { return !values.empty(); }
  /// Null if the number is not declared.
  const FieldType* FindField(uint32_t number) const;
  const EnumValue* FindValue(int32_t number) const;

  /// A new value of this type. No bytes are a record with nothing set.
  Result<EventArgs> Decode(std::string_view bytes) const;
  /// Fails if the value is of another type.
  Result<std::string> Encode(const EventArgs& value) const;
  /// An encoded value as one line for the log: `itemInfo{id: 7, equip: {star: 2}}`. Secrets are left out.
  std::string Print(std::string_view bytes) const;

  // The rest is for the codec itself. `value` points at a value of this type.
  Result<> DecodeInto(void* value, std::string_view bytes) const;
  Result<std::string> EncodeFrom(const void* value) const;
  void* (*create)();
  void (*destroy)(void* value);
  void (*read)(void* value, const char* in, const char* end, WireReader& reader);
  char* (*write)(const void* value, char* out, WireWriter& writer);
};

// Linked<T> declares a function that the family of T defines. Being no template, it can't be instantiated anywhere
// else, not even by another family whose records hold a T. If it is missing at link time, T is in no family's list.
#pragma GCC diagnostic push
#pragma GCC diagnostic ignored "-Wpragmas"
#pragma GCC diagnostic ignored "-Wunknown-warning-option"
#pragma GCC diagnostic ignored "-Wnon-template-friend"
template <class T>
struct Linked {
  friend const ProtocolType& ListedInItsFamily(Linked);
};
#pragma GCC diagnostic pop

template <class T>
const ProtocolType& TypeOf() {
  return ListedInItsFamily(Linked<T>{});
}

/// The record's fields with nothing around them. Fails only for an enum field that holds an undeclared number.
template <class T>
Result<std::string> Encode(const T& record) {
  return TypeOf<T>().EncodeFrom(&record);
}

/// Reads into what the record holds: numbers and texts replace, lists grow, sub-records merge. A failure names record
/// and field, and leaves what was read before it.
template <class T>
Result<> Merge(T& record, std::string_view bytes) {
  return TypeOf<T>().DecodeInto(&record, bytes);
}

template <class T>
Result<T> Decode(std::string_view bytes) {
  Result<T> record;
  if (auto merged = Merge(*record, bytes); !merged) record = merged.error();
  return record;
}

/// The present fields as one line for the log.
template <class T>
std::string Print(const T& record) {
  const auto bytes = Encode(record);
  return bytes ? TypeOf<T>().Print(*bytes) : bytes.error().reason;
}

}  // namespace vextor
