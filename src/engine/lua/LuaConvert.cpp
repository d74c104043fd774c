#include "engine/lua/LuaConvert.h"

#include <chrono>
#include <cmath>

#include "engine/LogSystem.h"
#include "engine/lua/LuaClass.h"

namespace vextor::lua_detail {

struct DateFields {
  int16_t year = 1970, month = 1, day = 1, hour = 0, min = 0;
  LuaValue sec = 0;
};

namespace {

constexpr double longestSpan = 1e12;  // seconds; as milliseconds it still fits into 64 bits

[[noreturn]] void Expected(std::string_view kind, const LuaValue& value) {
  throw Mismatch(Format("expected {0}, got {1}", kind, value.TypeName()));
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

LuaTable TableOf(const LuaValue& value) {
  if (!value.Table()) Expected("a table", value);
  return value.Table();
}

double SecondsOf(const LuaValue& value) {
  const double seconds = NumberOf(value);
  if (!(std::abs(seconds) < longestSpan)) throw Mismatch(Format("{0} seconds is too long a time", seconds));
  return seconds;
}

LuaValue FromSeconds(double seconds) {
  return std::floor(seconds) == seconds ? LuaValue(static_cast<int64_t>(seconds)) : seconds;
}

int64_t DateOf(const LuaValue& value) {
  using namespace std::chrono;
  const auto date = ReadRecord<DateFields>(TableOf(value));
  const sys_days day = year(date.year) / date.month / date.day;
  const auto minute = day + hours(date.hour) + minutes(date.min);
  return milliseconds(minute.time_since_epoch()).count() + std::llround(SecondsOf(date.sec) * 1000);
}

LuaValue FromDate(LuaEnv& env, int64_t sinceEpoch) {
  using namespace std::chrono;
  const sys_time<milliseconds> time{milliseconds(sinceEpoch)};
  const year_month_day day = floor<days>(time);
  const hh_mm_ss clock(time - floor<days>(time));
  const auto small = [](auto part) { return static_cast<int16_t>(part); };
  return ToLua(env, DateFields{small(int(day.year())), small(unsigned(day.month())), small(unsigned(day.day())),
                               small(clock.hours().count()), small(clock.minutes().count()),
                               FromSeconds(duration<double>(clock.seconds() + clock.subseconds()).count())});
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

LuaObject::Reach Watching(void* object, std::weak_ptr<const void> alive) {
  return [object, alive = std::move(alive)] {
    const auto held = alive.lock();
    return held ? std::shared_ptr<void>(held, object) : nullptr;
  };
}

std::shared_ptr<void> Unowned(void* object) { return {std::shared_ptr<void>(), object}; }

void ReadField(const LuaTable& table, std::string_view name, void* field, void (*read)(const LuaValue&, void*)) {
  const LuaValue value = table.Get(name);
  if (value.IsNil()) return;
  try {
    read(value, field);
  } catch (const Mismatch& mismatch) {
    throw Mismatch(Format("{0}: {1}", name, mismatch.what()));
  }
}

void LogMismatch(const Failure& failure) { LogSystem::Error("answer of a script function: {0}", failure.reason); }

const LuaValue& Arguments::Next() {
  static const LuaValue nil;
  return ++read_ <= args_.size() ? args_[read_ - 1] : nil;
}

LuaArgs Arguments::Rest() { return args_.subspan(std::min(std::exchange(read_, args_.size()), args_.size())); }

void Arguments::ExpectNoMore() {
  while (read_ < args_.size()) {
    if (const LuaValue& value = Next(); !value.IsNil()) Expected("nothing", value);
  }
}

}  // namespace vextor::lua_detail
