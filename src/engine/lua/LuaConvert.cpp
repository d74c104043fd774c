/*
 * Converts between Lua values and C++: numbers, texts, dates, plain records and objects that
 * scripts hold. The checks throw Mismatch for a value of the wrong kind, and FillRecord puts the
 * field's name before that message. An object travels as a LuaObject, which is its class and a
 * function that finds its address at each use; Owning, Share, Lend and ServiceObject differ in who
 * keeps the thing alive. ObjectOf is the way back: it calls that function, reports an object that
 * is gone, and walks the exported bases to the type asked for.
 */
#include "engine/lua/LuaConvert.h"

#include <chrono>
#include <cmath>

#include "engine/LogSystem.h"
#include "engine/lua/LuaClass.h"
#include "engine/lua/LuaRemarks.h"

namespace vextor {

// Explicit instantiations put the code of these conversions into this translation unit, where
// others can link to it.
template std::function<void()> FromLua(const LuaValue&);
template std::vector<int> FromLua(const LuaValue&);
template LuaValues FromLua(const LuaValue&);
template LuaValue ToLua(LuaEnv&, const std::vector<int>&);

}  // namespace vextor

namespace vextor::lua_detail {

// A field that a script leaves out keeps its default, so `{year=2024}` is midnight on 1 January
// 2024.
struct DateFields {
  int16_t year = 1970, month = 1, day = 1, hour = 0, min = 0;
  LuaValue sec = 0;  // scripts may give it a fraction; from the client it is whole, as os.time wants it
  int16_t msec = 0;
};

namespace {

constexpr double longestSpan = 1e12;  // seconds; as milliseconds it still fits into 64 bits
constexpr int deepestRecord = 64;

/// A table may hold more than the record for which it stands. One that holds nothing of it has misspelt its fields.
void TellStrangers(const LuaTable& table, const RecordShape& shape) {
  std::string names, fields;
  table.ForEach([&](const LuaValue& key, const LuaValue&) { names += " " + key.ToString(); });
  for (const std::string_view field : std::span(shape.names, shape.count)) fields += Format(" {0}", field);
  if (!names.empty()) Remark(Format("a table of{0} has none of the fields{1}", names, fields));
}

[[noreturn]] void Expected(std::string_view kind, const LuaValue& value) {
  throw Mismatch(Format("expected {0}, got {1}", kind, value.TypeName()));
}

// Type and address belong together: the whole object goes with its own class, and if that is not
// exported, the address goes with the type it is held as. Mixing them would point at the wrong
// part.
std::pair<const std::type_info*, void*> SeenAs(LuaEnv& env, const Identity& object) {
  if (IsExported(env, object.own)) return {&object.own, const_cast<void*>(object.whole)};
  return {&object.heldAs, const_cast<void*>(object.address)};
}

}  // namespace

bool BoolOf(const LuaValue& value) {
  if (!value.IsNil() && !std::holds_alternative<bool>(value.Get())) Expected("true or false", value);
  return value.IsTrue();
}

int64_t IntegerOf(const LuaValue& value, int64_t least, int64_t most) {
  const auto* integer = std::get_if<int64_t>(&value.Get());
  const auto* number = std::get_if<double>(&value.Get());
  if (!integer && !number) Expected("a whole number", value);
  // The first test refuses 2.5 and NaN, which equals nothing, and the second refuses infinity and
  // what is too large. Both must come before the cast below, which is undefined for a double
  // outside 64 bits.
  if (number && !(std::floor(*number) == *number && std::abs(*number) < 0x1p63)) {
    throw Mismatch(Format("expected a whole number, got {0}", *number));
  }
  const int64_t whole = integer ? *integer : static_cast<int64_t>(*number);
  if (whole < least || whole > most) throw Mismatch(Format("{0} is not between {1} and {2}", whole, least, most));
  return whole;
}

double NumberOf(const LuaValue& value) {
  if (const auto* integer = std::get_if<int64_t>(&value.Get())) return static_cast<double>(*integer);
  if (const auto* number = std::get_if<double>(&value.Get())) return *number;
  Expected("a number", value);
}

std::string TextOf(const LuaValue& value) {
  const std::string kind = value.TypeName();
  if (kind != "string" && kind != "number") Expected("a text", value);
  return value.ToString();
}

/// Scripts pass nil for an empty list.
LuaTable TableOf(const LuaValue& value) {
  if (!value.Table() && !value.IsNil()) Expected("a table", value);
  return value.Table();
}

double SecondsOf(const LuaValue& value) {
  const double seconds = NumberOf(value);
  // Written as a negation so that NaN is refused too.
  if (!(std::abs(seconds) < longestSpan)) throw Mismatch(Format("{0} seconds is too long a time", seconds));
  return seconds;
}

LuaValue FromSeconds(double seconds) {
  return std::floor(seconds) == seconds ? LuaValue(static_cast<int64_t>(seconds)) : seconds;
}

int64_t DateOf(const LuaValue& value) {
  using namespace std::chrono;
  const auto date = ReadRecord<DateFields>(value);
  const sys_days day = year(date.year) / date.month / date.day;
  const auto minute = day + hours(date.hour) + minutes(date.min);
  // The time is UTC, and all parts add up: day 2, hour 1 and second 1.5 of January 1970 give
  // 86400000 + 3600000 + 1500 = 90001500.
  return milliseconds(minute.time_since_epoch()).count() + std::llround(SecondsOf(date.sec) * 1000) + date.msec;
}

LuaValue FromDate(LuaEnv& env, int64_t sinceEpoch) {
  using namespace std::chrono;
  const sys_time<milliseconds> time{milliseconds(sinceEpoch)};
  // Rounding down, not towards zero, keeps times before 1970 right: -1 is 23:59:59 and 999 ms on
  // 31 December 1969.
  const year_month_day day = floor<days>(time);
  const hh_mm_ss clock(time - floor<days>(time));
  const auto small = [](auto part) { return static_cast<int16_t>(part); };
  return ToLua(env, DateFields{small(int(day.year())), small(unsigned(day.month())), small(unsigned(day.day())),
                               small(clock.hours().count()), small(clock.minutes().count()), clock.seconds().count(),
                               small(clock.subseconds().count())});
}

LuaFunction FunctionOf(const LuaValue& value) {
  if (!value.Function()) Expected("a function", value);
  return value.Function();
}

std::shared_ptr<void> ObjectOf(const LuaValue& value, const std::type_info& type, std::string_view name) {
  const auto* object = std::get_if<LuaObject>(&value.Get());
  if (!object) Expected(name, value);
  const std::shared_ptr<void> held = object->reach();
  if (!held) throw LuaError(Format("this {0} is gone", object->type->name));

  void* address = held.get();
  for (const LuaClassInfo* info = object->type.get(); *info->type != type; info = info->base.get()) {
    if (!info->base) Expected(name, value);
    // A base part may lie at another address than the whole object, so each step up has to convert
    // the pointer.
    address = info->toBase(address);
  }
  return {held, address};
}

bool IsObject(const LuaValue& value) { return std::holds_alternative<LuaObject>(value.Get()); }

LuaValue MakeObject(LuaEnv& env, const std::type_info& type, std::string_view name, LuaObject::Reach reach) {
  auto info = env.ClassOf(type);
  // An object of a class that is not exported can still be kept and handed back.
  if (!info) info = std::make_shared<LuaClassInfo>(LuaClassInfo{.name = std::string(name), .type = &type});
  return LuaObject{std::move(info), std::move(reach)};
}

LuaObject::Reach Owning(std::shared_ptr<void> object) {
  return [object = std::move(object)] { return object; };
}

LuaValue Share(LuaEnv& env, const Identity& object, std::shared_ptr<const void> owner) {
  const auto [type, address] = SeenAs(env, object);
  // With a null owner, as for static fields, the pointer is still not null but owns nothing, so
  // the object never counts as gone.
  return MakeObject(env, *type, object.name, Owning({std::move(owner), address}));
}

LuaValue Lend(LuaEnv& env, const Identity& object, const std::weak_ptr<const void>& alive) {
  const auto [type, address] = SeenAs(env, object);
  return MakeObject(env, *type, object.name, [address = address, alive] {
    // The script holds only a weak reference. Locking it keeps the owner for the length of one
    // use, and null makes ObjectOf report the object as gone.
    const auto held = alive.lock();
    return held ? std::shared_ptr<void>(held, address) : nullptr;
  });
}

LuaValue ServiceObject(LuaEnv& env, const std::type_info& type, std::string_view name, void* (*find)()) {
  // The pointer owns nothing and is looked up at each use, so a script's object follows the
  // service when it is replaced.
  return MakeObject(env, type, name, [find] { return std::shared_ptr<void>(std::shared_ptr<void>(), find()); });
}

LuaValue CopiedObject(LuaEnv& env, const Identity& object, std::shared_ptr<void> (*copy)(const void*)) {
  return MakeObject(env, object.heldAs, object.name, Owning(copy(object.address)));
}

bool IsExported(LuaEnv& env, const std::type_info& type) { return env.ClassOf(type) != nullptr; }

ptrdiff_t RecordShape::OffsetOf(size_t field) const {
  // The first place is the record itself, so field 0 is at index 1.
  return static_cast<const char*>(places[field + 1]) - static_cast<const char*>(places[0]);
}

LuaValue RecordToTable(LuaEnv& env, const void* record, const RecordShape& shape, const FieldGetter* getters) {
  const LuaTable table = env.NewTable();
  for (size_t i = 0; i < shape.count; ++i) {
    // A field without a getter is seen only as an object and is left out of the table.
    if (getters[i])
      table.SetValue(shape.names[i], getters[i](env, static_cast<const char*>(record) + shape.OffsetOf(i)));
  }
  return table;
}

void FillRecord(const LuaValue& table, void* record, const RecordShape& shape, const FieldSetter* setters) {
  // A table may contain itself, and a record a list of its own kind.
  static thread_local int depth = 0;
  // The deleter lowers the count on every way out, including the throw below.
  const std::shared_ptr<void> leave(&++depth, [](int* depth) { --*depth; });
  if (depth > deepestRecord) throw LuaError("a table is nested too deeply");

  const LuaTable fields = table.Table();
  if (!fields) Expected("a table", table);
  bool holdsAny = false;
  for (size_t i = 0; i < shape.count; ++i) {
    const LuaValue value = fields.Get(shape.names[i]);
    if (value.IsNil()) continue;
    // Set before the setter is looked at, so a table that names only read-only fields is not
    // remarked on as misspelt.
    holdsAny = true;
    if (!setters[i]) continue;
    try {
      setters[i](value, static_cast<char*>(record) + shape.OffsetOf(i));
    } catch (const Mismatch& mismatch) {
      // Each level adds its own name, so a nested failure reads from the outside in, as in `color:
      // red: expected a number, got table`.
      throw Mismatch(Format("{0}: {1}", shape.names[i], mismatch.what()));
    }
  }
  if (!holdsAny) TellStrangers(fields, shape);
}

std::shared_ptr<void> CopyOfRecord(const LuaValue& object, const std::type_info& type, std::string_view name) {
  const auto record = ObjectOf(object, type, name);
  const auto copy = std::get<LuaObject>(object.Get()).type->copy;
  if (!copy) throw Mismatch(Format("{0} cannot be copied", name));
  return copy(record.get());
}

LuaValues EntriesOf(const LuaValue& table) {
  LuaValues entries;
  TableOf(table).ForEach([&](const LuaValue& key, const LuaValue& value) {
    // Keys and values alternate in one flat list: `{a=5}` becomes "a", 5.
    entries.insert(entries.end(), {key, value});
  });
  return entries;
}

void LogMismatch(const LuaFunction& function, const Failure& failure) {
  // The failure is logged and not thrown, with the place of the function so that its script can be
  // found.
  LogSystem::Error("{0}: the answer of this function: {1}", function.Place(), failure.reason);
}

}  // namespace vextor::lua_detail
