// JSON to and from plain records. The templates only say where a type keeps its parts; the work is done once, in
// Json.cpp. Whoever wants to look inside a JsonValue includes <boost/json/value.hpp>.
//
//   bool, numbers, std::string   as themselves; a number must fit its type
//   enum                         a number; enumerators 0 to 31 are also read by name, in any letter case
//   record                       an object; also read from a list of its first fields, so a Vec2 may be [3, 4]
//   Color                        a record; also read from "#RRGGBB" and "#RRGGBBAA"
//   vector, array                a list
//   map, unordered_map           an object; the keys are texts, integers or enums
//   optional                     its value, or null; an empty one is left out of its record
//   JsonValue                    anything, kept as it is
//
// A field whose name is a keyword ends in "_", which the JSON leaves out: `auto_` is "auto".
// A member that is absent or null keeps its default. So does a bad value, which is reported while the rest is read.
#pragma once

#include <functional>
#include <optional>
#include <span>
#include <string>
#include <variant>
#include <vector>

#include "engine/Reflect.h"
#include "engine/Result.h"

namespace boost::json {
class value;
}

namespace vextor {

struct Color;
using JsonValue = boost::json::value;

/// A value that does not fit its place, or a syntax error.
struct JsonFault {
  using Step = std::variant<std::string, size_t>;  ///< a member's name, or a position counted from 0

  /// `rows[56].attack: not a number: "high"`
  std::string Text() const;

  std::vector<Step> path;
  std::string reason;
  std::string value;  ///< as JSON, shortened; empty for a syntax error
};
using JsonFaults = std::vector<JsonFault>;

/// Peers may send more than is known here; in a file written by hand an unknown member is a slip of the pen.
enum class UnknownMembers { Ignore, Report };

namespace json_detail {

class Reader;
struct Shape;

/// An object of any supported type.
struct Ref {
  void* object;
  const Shape* shape;
};

struct Shape {
  void (*read)(Reader&, const JsonValue&, void* object);
  void (*write)(std::string& out, void* object);
};

template <class T>
struct Codec;
template <class T>
inline constexpr Shape shapeOf{Codec<T>::Read, Codec<T>::Write};

template <class T>
Ref RefTo(const T& object) {
  return {const_cast<T*>(&object), &shapeOf<T>};
}

/// Calls `store` with each member's key read into `key` and its value into `value`.
struct MapEntry {
  Ref key, value;
  void (*store)(void* map, void* key, void* value);
};

bool IsNull(const JsonValue&);
/// The length of a list; nothing, and a fault, for anything else.
std::optional<size_t> ListSize(Reader&, const JsonValue&);
void ReadList(Reader&, const JsonValue&, Ref first, size_t stride, size_t count);
void ReadRecord(Reader&, const JsonValue&, std::span<const std::string_view> names, const Ref* fields);
void ReadMap(Reader&, const JsonValue&, void* map, const MapEntry&);
void ReadEnum(Reader&, const JsonValue&, std::span<const std::string_view> names, Ref number);
void WriteList(std::string& out, Ref first, size_t stride, size_t count);
void WriteRecord(std::string& out, std::span<const std::string_view> names, const Ref* fields);
void WriteMember(std::string& out, Ref key, Ref value);
JsonFaults ReadText(std::string_view text, Ref target, UnknownMembers);
JsonFaults ReadValue(const JsonValue&, Ref target, UnknownMembers);
Failure Join(const JsonFaults&);

template <class T>
concept Leaf =
    std::is_arithmetic_v<T> || std::same_as<T, std::string> || std::same_as<T, JsonValue> || std::same_as<T, Color>;

template <Leaf T>
struct Codec<T> {
  static void Read(Reader&, const JsonValue&, void* object);
  static void Write(std::string& out, void* object);
};

template <class T>
requires std::is_enum_v<T>
struct Codec<T> {
  using Number = std::underlying_type_t<T>;
  static constexpr auto names = []<size_t... n>(std::index_sequence<n...>) {
    return std::array{nameOf<static_cast<T>(n)>...};
  }
  (std::make_index_sequence<32>{});

  static void Read(Reader& reader, const JsonValue& json, void* object) {
    auto number = static_cast<Number>(*static_cast<T*>(object));
    ReadEnum(reader, json, names, RefTo(number));
    *static_cast<T*>(object) = static_cast<T>(number);
  }
  static void Write(std::string& out, void* object) {
    auto number = static_cast<Number>(*static_cast<T*>(object));
    Codec<Number>::Write(out, &number);
  }
};

struct FieldCollector {
  template <class T>
  void operator()(T& field) {
    *next++ = {&field, &shapeOf<T>};
  }
  Ref* next;
};

template <class T>
requires(!Leaf<T> && Record<T>) struct Codec<T> {
  static void Read(Reader& reader, const JsonValue& json, void* object) {
    Ref fields[fieldCount<T> + 1]{};
    Collect(object, fields);
    ReadRecord(reader, json, fieldNames<T>, fields);
  }
  static void Write(std::string& out, void* object) {
    Ref fields[fieldCount<T> + 1]{};
    Collect(object, fields);
    WriteRecord(out, fieldNames<T>, fields);
  }
  static void Collect(void* object, Ref* fields) {
    boost::pfr::for_each_field(*static_cast<T*>(object), FieldCollector{fields});
  }
};

template <class T>
struct Codec<std::vector<T>> {
  static void Read(Reader& reader, const JsonValue& json, void* object) {
    const auto size = ListSize(reader, json);
    if (!size) return;
    auto& list = *static_cast<std::vector<T>*>(object) = std::vector<T>(*size);
    ReadList(reader, json, {list.data(), &shapeOf<T>}, sizeof(T), *size);
  }
  static void Write(std::string& out, void* object) {
    auto& list = *static_cast<std::vector<T>*>(object);
    WriteList(out, {list.data(), &shapeOf<T>}, sizeof(T), list.size());
  }
};

/// Its elements are bits without an address.
template <>
struct Codec<std::vector<bool>> {
  static void Read(Reader&, const JsonValue&, void* object);
  static void Write(std::string& out, void* object);
};

template <class T, size_t size>
struct Codec<std::array<T, size>> {
  static void Read(Reader& reader, const JsonValue& json, void* object) {
    if (ListSize(reader, json)) ReadList(reader, json, {object, &shapeOf<T>}, sizeof(T), size);
  }
  static void Write(std::string& out, void* object) { WriteList(out, {object, &shapeOf<T>}, sizeof(T), size); }
};

template <class T>
requires requires { typename T::mapped_type; }
struct Codec<T> {
  using Key = typename T::key_type;
  using Value = typename T::mapped_type;

  static void Read(Reader& reader, const JsonValue& json, void* object) {
    if (IsNull(json)) return;
    Key key{};
    Value value{};
    static_cast<T*>(object)->clear();
    ReadMap(reader, json, object, {RefTo(key), RefTo(value), Store});
  }
  static void Store(void* map, void* key, void* value) {
    (*static_cast<T*>(map))[*static_cast<Key*>(key)] = std::exchange(*static_cast<Value*>(value), Value{});
  }
  static void Write(std::string& out, void* object) {
    out += '{';
    for (const auto& [key, value] : *static_cast<T*>(object)) WriteMember(out, RefTo(key), RefTo(value));
    out += '}';
  }
};

/// Reads a value and says whether it was taken, as a whole or in part.
bool ReadPresent(Reader&, const JsonValue&, Ref target);

template <class T>
struct Codec<std::optional<T>> {
  static void Read(Reader& reader, const JsonValue& json, void* object) {
    T value{};
    if (ReadPresent(reader, json, RefTo(value))) *static_cast<std::optional<T>*>(object) = std::move(value);
  }
  static void Write(std::string& out, void* object) {
    auto& optional = *static_cast<std::optional<T>*>(object);
    if (optional) return Codec<T>::Write(out, &*optional);
    out += "null";
  }
};

}  // namespace json_detail

/// Comments and trailing commas are allowed. A failure reads "line 12: syntax error".
[[nodiscard]] Result<JsonValue> ParseJson(std::string_view text);

/// Parses the text for the duration of one call, which is much quicker than making a value to keep.
[[nodiscard]] Result<> WithJson(std::string_view text, const std::function<void(const JsonValue&)>& use);

/// Reads into `target` what can be read and returns all that could not. After a syntax error nothing is read.
template <class T>
[[nodiscard]] JsonFaults ReadJson(std::string_view text, T& target, UnknownMembers unknown = UnknownMembers::Ignore) {
  return json_detail::ReadText(text, json_detail::RefTo(target), unknown);
}

template <class T>
[[nodiscard]] JsonFaults ReadJsonValue(const JsonValue& json, T& target,
                                       UnknownMembers unknown = UnknownMembers::Ignore) {
  return json_detail::ReadValue(json, json_detail::RefTo(target), unknown);
}

/// All or nothing: the failure names every fault.
template <class T>
[[nodiscard]] Result<T> FromJson(std::string_view text, UnknownMembers unknown = UnknownMembers::Ignore) {
  T target{};
  const JsonFaults faults = ReadJson(text, target, unknown);
  if (!faults.empty()) return json_detail::Join(faults);
  return target;
}

/// On one line. For a JsonValue of the object, parse the text.
template <class T>
std::string ToJson(const T& object) {
  std::string out;
  json_detail::Codec<T>::Write(out, const_cast<T*>(&object));
  return out;
}

}  // namespace vextor
