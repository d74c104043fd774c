/*
 * Turns JSON text into C++ objects and back without knowing their types: a Ref pairs an object's
 * address with the Shape whose functions read and write it. ReadText parses the text, then
 * ReadValue starts the target's read function, and lists, records and maps go down to their parts
 * through Reader::Descend. One Reader lives for one ReadValue and gathers the faults, so a bad
 * value is noted and reading goes on. Writing needs no such state: the functions append to one
 * string and look at its end to place commas and to drop null members.
 */
#include "engine/Json.h"

#include <boost/json/monotonic_resource.hpp>
#include <boost/json/parser.hpp>
#include <boost/json/serialize.hpp>
#include <boost/json/value.hpp>

#include <algorithm>
#include <charconv>
#include <cmath>
#include <limits>

#include "engine/draw/Paint.h"

namespace vextor {
namespace {

Result<JsonValue> Parse(std::string_view text, boost::json::storage_ptr storage) {
  constexpr std::string_view byteOrderMark = "\xEF\xBB\xBF";
  if (text.starts_with(byteOrderMark)) text.remove_prefix(byteOrderMark.size());

  boost::json::parse_options options;
  options.max_depth = 128;
  options.allow_comments = options.allow_trailing_commas = true;
  options.allow_invalid_utf8 = true;  // whatever bytes a string held when it was written are read again
  // The parser's own working memory comes from the default resource. The storage passed to reset()
  // is the one the finished value lives in, so it has to be set before write().
  boost::json::parser parser({}, options);
  parser.reset(std::move(storage));
  boost::json::error_code error;
  const size_t used = parser.write(text.data(), text.size(), error);
  if (error) return Fail("line {0}: {1}", 1 + std::ranges::count(text.substr(0, used), '\n'), error.message());
  return parser.release();
}

std::string_view View(const boost::json::string& text) { return {text.data(), text.size()}; }

std::string Shortened(std::string text) {
  constexpr size_t longest = 60;
  if (text.size() <= longest) return text;
  // text[60] exists, since the text is longer than that. If a two-byte character fills bytes 59
  // and 60, `end` steps back to 59 and the character is dropped whole.
  size_t end = longest;
  while (end > 0 && (text[end] & 0xC0) == 0x80) --end;  // not in the middle of a character
  return text.substr(0, end) + "...";
}

}  // namespace

Result<JsonValue> ParseJson(std::string_view text) { return Parse(text, {}); }

Result<> WithJson(std::string_view text, const std::function<void(const JsonValue&)>& use) {
  // Declared before the parsed value so that it is destroyed after it. The value lives in this
  // memory, so `use` must not keep references into it.
  boost::json::monotonic_resource memory;
  const auto json = Parse(text, &memory);
  if (!json) return json.error();
  use(*json);
  return {};
}

std::string JsonFault::Text() const {
  std::string text;
  for (const Step& step : path) {
    if (const auto* name = std::get_if<std::string>(&step)) {
      // A dot only separates, so a path that starts with a position reads "[3].name". A syntax
      // error has neither path nor value, which leaves the bare reason.
      text += (text.empty() ? "" : ".") + *name;
    } else {
      text += Format("[{0}]", std::get<size_t>(step));
    }
  }
  return text + (text.empty() ? "" : ": ") + reason + (value.empty() ? "" : ": ") + value;
}

namespace json_detail {

class Reader {
 public:
  /// Reads a member or an element. Paths are put together on the way back, so good values pay nothing for them.
  template <class Step>
  void Descend(Step step, const JsonValue& json, Ref target) {
    // Faults from this index on arose below this step, and each gets the step put in front. One in
    // rows[56].attack starts with an empty path and grows to "attack", then 56 and "attack", then
    // all three.
    const size_t before = faults.size();
    target.shape->read(*this, json, target.object);
    for (size_t i = before; i < faults.size(); ++i) faults[i].path.insert(faults[i].path.begin(), Owned(step));
  }

  void Reject(const JsonValue& json, std::string_view reason, std::vector<JsonFault::Step> path = {}) {
    // Null is passed over here, once for all callers, which is how a null member keeps its default
    // without a fault.
    if (!json.is_null()) faults.push_back({std::move(path), std::string(reason), Shortened(ToJson(json))});
  }

  // Has to stay the first member: ReadValue sets it by aggregate initialisation.
  UnknownMembers unknown;
  JsonFaults faults;

 private:
  // Names are views into the JSON being read, which the faults may outlive, so they are copied.
  static JsonFault::Step Owned(std::string_view name) { return std::string(name); }
  static JsonFault::Step Owned(size_t position) { return position; }
};

namespace {

void ReadLeaf(Reader& reader, const JsonValue& json, bool& flag) {
  if (!json.is_bool()) return reader.Reject(json, "neither true nor false");
  flag = json.get_bool();
}

template <class T>
requires std::is_arithmetic_v<T>
void ReadLeaf(Reader& reader, const JsonValue& json, T& number) {
  if (!json.is_number()) return reader.Reject(json, "not a number");
  boost::json::error_code error;
  const T value = json.to_number<T>(error);
  // A double too large for a float turns infinite without an error, hence the second test. For an
  // int, 3.0 is taken as 3, 2.5 is "not a whole number" and 1e10 is "out of range".
  if (!error && std::isfinite(value)) {
    number = value;
  } else {
    const bool fraction = json.is_double() && json.get_double() != std::trunc(json.get_double());
    reader.Reject(json, fraction ? "not a whole number" : "out of range");
  }
}

void ReadLeaf(Reader& reader, const JsonValue& json, std::string& text) {
  if (!json.is_string()) return reader.Reject(json, "not a text");
  text = View(json.get_string());
}

void ReadLeaf(Reader&, const JsonValue& json, JsonValue& copy) { copy = json; }

void ReadLeaf(Reader& reader, const JsonValue& json, Color& color) {
  if (!json.is_string()) {
    // Color is a Leaf, so the record codec does not take it. ReadRecord pairs names and fields by
    // index, so both must keep the same order.
    const Ref fields[] = {RefTo(color.r), RefTo(color.g), RefTo(color.b), RefTo(color.a)};
    return ReadRecord(reader, json, fieldNames<Color>, fields);
  }
  const auto parsed = ParseColor(View(json.get_string()));
  if (!parsed) return reader.Reject(json, "not a colour");
  color = *parsed;
}

void WriteLeaf(std::string& out, bool flag) { out += flag ? "true" : "false"; }

template <class T>
requires std::is_arithmetic_v<T>
void WriteLeaf(std::string& out, T number) {
  char digits[32];
  // JSON has no infinity or NaN; they become null, which WriteRecord then leaves out.
  out += std::isfinite(number) ? std::string_view(digits, std::to_chars(digits, std::end(digits), number).ptr) : "null";
}

void WriteLeaf(std::string& out, const std::string& text) {
  out += boost::json::serialize(boost::json::string_view(text));
}

void WriteLeaf(std::string& out, const JsonValue& json) {
  if (json.is_double()) return WriteLeaf(out, json.get_double());
  out += serialize(json);
}

void WriteLeaf(std::string& out, const Color& color) {
  const Ref fields[] = {RefTo(color.r), RefTo(color.g), RefTo(color.b), RefTo(color.a)};
  WriteRecord(out, fieldNames<Color>, fields);
}

std::string_view MemberName(std::string_view field) { return field.substr(0, field.size() - field.ends_with('_')); }

// The element type is unknown here, so the address is counted in bytes: position 3 with a stride
// of 8 lies 24 bytes on.
Ref ElementAt(Ref first, size_t stride, size_t position) {
  return {static_cast<char*>(first.object) + stride * position, first.shape};
}

// Gives each bool of a std::vector<bool> an address. A Flag's address is also that of its bool, so
// a Ref with the shape of bool can point at it.
struct Flag {
  bool value = false;
};

}  // namespace

template <Leaf T>
void Codec<T>::Read(Reader& reader, const JsonValue& json, void* object) {
  ReadLeaf(reader, json, *static_cast<T*>(object));
}
template <Leaf T>
void Codec<T>::Write(std::string& out, void* object) {
  WriteLeaf(out, *static_cast<const T*>(object));
}

// The bodies stand only in this file, so a leaf type used elsewhere needs its line here, or the
// program does not link.
template struct Codec<bool>;
template struct Codec<signed char>;
template struct Codec<unsigned char>;
template struct Codec<short>;
template struct Codec<unsigned short>;
template struct Codec<int>;
template struct Codec<unsigned>;
template struct Codec<long>;
template struct Codec<unsigned long>;
template struct Codec<long long>;
template struct Codec<unsigned long long>;
template struct Codec<float>;
template struct Codec<double>;
template struct Codec<std::string>;
template struct Codec<JsonValue>;
template struct Codec<Color>;

void Codec<std::vector<bool>>::Read(Reader& reader, const JsonValue& json, void* object) {
  const auto size = ListSize(reader, json);
  if (!size) return;
  // Elements that are null or bad stay false. The old bits are replaced only once the JSON has
  // proved to be a list.
  std::vector<Flag> flags(*size);
  ReadList(reader, json, {flags.data(), &shapeOf<bool>}, sizeof(Flag), *size);
  auto& bits = *static_cast<std::vector<bool>*>(object);
  bits.clear();
  for (Flag flag : flags) bits.push_back(flag.value);
}

void Codec<std::vector<bool>>::Write(std::string& out, void* object) {
  std::vector<Flag> flags;
  for (bool bit : *static_cast<std::vector<bool>*>(object)) flags.push_back({bit});
  WriteList(out, {flags.data(), &shapeOf<bool>}, sizeof(Flag), flags.size());
}

bool IsNull(const JsonValue& json) { return json.is_null(); }

bool ReadPresent(Reader& reader, const JsonValue& json, Ref target) {
  const size_t before = reader.faults.size();
  target.shape->read(reader, json, target.object);
  // A last fault with an empty path means the value itself was refused; one with a path lies in a
  // part. For an optional Vec2, "high" is not taken, but {"x": "high", "y": 2} is, with x at its
  // default.
  return !json.is_null() && (reader.faults.size() == before || !reader.faults.back().path.empty());
}

std::optional<size_t> ListSize(Reader& reader, const JsonValue& json) {
  if (json.is_array()) return json.get_array().size();
  reader.Reject(json, "not a list");
  return std::nullopt;
}

void ReadList(Reader& reader, const JsonValue& json, Ref first, size_t stride, size_t count) {
  const auto& list = json.get_array();
  for (size_t i = 0; i < std::min(count, list.size()); ++i) reader.Descend(i, list[i], ElementAt(first, stride, i));
  // One fault stands for the whole surplus: [1, 2, 3, 4] for an array of two reports position 2
  // with the value 3. A shorter list leaves the remaining elements as they were.
  if (list.size() > count) reader.Reject(list[count], "one too many", {count});
}

void ReadRecord(Reader& reader, const JsonValue& json, std::span<const std::string_view> names, const Ref* fields) {
  if (const auto* list = json.if_array()) {
    for (size_t i = 0; i < std::min(names.size(), list->size()); ++i) reader.Descend(names[i], (*list)[i], fields[i]);
    if (list->size() > names.size()) reader.Reject((*list)[names.size()], "one too many", {names.size()});
    return;
  }
  if (!json.is_object()) return reader.Reject(json, "not an object");

  auto expected = names.begin();  // members mostly come in the order of the fields
  for (const auto& member : json.get_object()) {
    const std::string_view name = member.key();
    auto found = std::find(expected, names.end(), name);
    // Reached when a member is out of order or its field ends in "_": "auto" is not found as such,
    // but MemberName makes "auto_" match. This search starts from the first field again.
    if (found == names.end()) found = std::ranges::find(names, name, MemberName);
    if (found != names.end()) {
      reader.Descend(name, member.value(), fields[found - names.begin()]);
      expected = found + 1;
    } else if (reader.unknown == UnknownMembers::Report) {
      reader.Reject(member.value(), "unknown name", {std::string(name)});
    }
  }
}

void ReadMap(Reader& reader, const JsonValue& json, void* map, const MapEntry& entry) {
  if (!json.is_object()) return reader.Reject(json, "not an object");
  for (const auto& member : json.get_object()) {
    const std::string_view name = member.key();
    // JSON keys are texts, so "12" is parsed to give an integer key the number 12. An enumerator's
    // name does not parse as a number and stays a text for ReadEnum. Text keys skip this, or "12"
    // would be refused as a number.
    const auto number = entry.key.shape == &shapeOf<std::string> ? Failure{} : ParseJson(name);
    const size_t before = reader.faults.size();
    reader.Descend(name, number && number->is_number() ? *number : JsonValue(name), entry.key);
    // After a bad key `entry.key` still holds an earlier one, whose value would be overwritten. A
    // bad value does not stop the store: the key is kept with whatever could be read.
    if (reader.faults.size() != before) continue;
    reader.Descend(name, member.value(), entry.value);
    entry.store(map, entry.key.object, entry.value.object);
  }
}

void ReadEnum(Reader& reader, const JsonValue& json, std::span<const std::string_view> names, Ref number) {
  if (!json.is_string()) return number.shape->read(reader, json, number.object);
  // Takes an unsigned char because std::tolower is undefined for negative values, which bytes
  // above 127 can be as plain char.
  const auto lower = [](unsigned char letter) { return std::tolower(letter); };
  const auto found = std::ranges::find_if(names, [&](std::string_view name) {
    return std::ranges::equal(name, View(json.get_string()), {}, lower, lower);
  });
  if (found == names.end()) return reader.Reject(json, "not one of the choices");
  // The index of a name is its enumerator's number. Reading it through the number's shape also
  // checks that it fits the underlying type.
  number.shape->read(reader, JsonValue(found - names.begin()), number.object);
}

void WriteList(std::string& out, Ref first, size_t stride, size_t count) {
  out += '[';
  for (size_t i = 0; i < count; ++i) {
    if (i > 0) out += ',';
    first.shape->write(out, ElementAt(first, stride, i).object);
  }
  out += ']';
}

void WriteRecord(std::string& out, std::span<const std::string_view> names, const Ref* fields) {
  out += '{';
  for (size_t i = 0; i < names.size(); ++i) {
    const size_t start = out.size();
    out.append(out.back() == '{' ? "\"" : ",\"").append(MemberName(names[i])).append("\":");
    fields[i].shape->write(out, fields[i].object);
    // Takes the member back together with its comma: {"a":1,"b":null becomes {"a":1 again. If that
    // was the first member, the text ends in "{" once more and the next one gets no comma.
    if (out.ends_with(":null")) out.resize(start);
  }
  out += '}';
}

void WriteMember(std::string& out, Ref key, Ref value) {
  if (out.back() != '{') out += ',';
  // A text key brings its own quotes from its shape; numbers and enums are written bare, so 12
  // needs them added to become "12".
  const std::string_view quote = key.shape == &shapeOf<std::string> ? "" : "\"";
  key.shape->write(out += quote, key.object);
  value.shape->write(out.append(quote).append(":"), value.object);
}

JsonFaults ReadValue(const JsonValue& json, Ref target, UnknownMembers unknown) {
  Reader reader{unknown};
  target.shape->read(reader, json, target.object);
  // A member of a local is not moved by a plain return, so without std::move the faults would be
  // copied.
  return std::move(reader.faults);
}

JsonFaults ReadText(std::string_view text, Ref target, UnknownMembers unknown) {
  JsonFaults faults;
  // The callback runs only after the whole text has parsed, so a syntax error leaves the target
  // untouched and yields a single fault.
  const auto parsed = WithJson(text, [&](const JsonValue& json) { faults = ReadValue(json, target, unknown); });
  if (!parsed) faults.push_back({.reason = parsed.error().reason});
  return faults;
}

Failure Join(const JsonFaults& faults) {
  Failure failure;
  for (const JsonFault& fault : faults) failure.reason += (failure.reason.empty() ? "" : "; ") + fault.Text();
  return failure;
}

}  // namespace json_detail
}  // namespace vextor
