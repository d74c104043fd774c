#include "engine/lua/LuaValue.h"

#include <deque>

#include "engine/LogSystem.h"
#include "engine/lua/LuaClass.h"
#include "engine/lua/LuaState.h"

namespace vextor {
namespace {

/// Runs `body` with the table at the bottom of the stack.
void WithTable(const LuaTable& table, const std::function<void(LuaState&, lua_State*)>& body) {
  LuaState* const state = LuaState::Of(table);
  if (!state) return;
  const Result<> done = state->Protected([&](lua_State* stack) {
    state->Push(stack, table);
    body(*state, stack);
  });
  if (!done) LogSystem::Error("{0}", done.error().reason);
}

}  // namespace

LuaEnv* LuaRef::Env() const {
  LuaState* const state = LuaState::Of(*this);
  return state ? &state->env : nullptr;
}

bool LuaRef::operator==(const LuaRef& other) const {
  return Env() == other.Env() && (!Env() || anchor_->address == other.anchor_->address);
}

const void* LuaRef::Address() const { return anchor_ ? anchor_->address : nullptr; }

Result<LuaValues> LuaFunction::CallWith(LuaArgs args) const {
  LuaState* const state = LuaState::Of(*this);
  if (!state) return Fail("there is no such script function, or not any more");
  const LuaMarks marks = anchor_->marks;  // the function may let go of itself
  LuaMarks outer = std::exchange(state->marks, marks);
  std::vector<std::shared_ptr<bool>> set;
  for (const auto& mark : marks) {
    if (const auto held = mark.lock(); held && !std::exchange(*held, true)) set.push_back(held);
  }
  LuaValues results;
  const Result<> done = state->Protected([&](lua_State* stack) {
    state->Push(stack, *this);
    for (const LuaValue& arg : args) state->Hand(stack, arg);
    lua_call(stack, static_cast<int>(args.size()), LUA_MULTRET);
    luaL_checkstack(stack, LUA_MINSTACK, nullptr);
    for (int i = 1; i <= lua_gettop(stack); ++i) results.push_back(state->Read(stack, i, marks));
  });
  for (const auto& mark : set) *mark = false;
  state->marks = std::move(outer);
  if (!done) return done.error();
  return results;
}

std::string LuaFunction::Place() const {
  lua_Debug facts{};
  const auto look = [&](lua_State* stack) {
    LuaState::Of(*this)->Push(stack, *this);
    lua_getinfo(stack, ">S", &facts);
  };
  if (LuaState* const state = LuaState::Of(*this)) (void)state->Protected(look);
  return Format("{0}:{1}", facts.short_src, facts.linedefined);
}

Result<LuaValue> LuaFunction::First(LuaArgs args) const {
  auto results = CallWith(args);
  if (!results) return results.error();
  return results->empty() ? LuaValue() : std::move(results->front());
}

LuaValue LuaFunction::Logged(LuaArgs args) const {
  auto result = First(args);
  if (result) return *std::move(result);
  LogSystem::Error("{0}", result.error().reason);
  return {};
}

LuaValue LuaTable::Get(const LuaValue& key) const {
  LuaValue value;
  WithTable(*this, [&](LuaState& state, lua_State* stack) {
    state.Push(stack, key);
    lua_gettable(stack, 1);
    value = state.Read(stack, -1, anchor_->marks);
  });
  return value;
}

LuaTable LuaTable::GetTable(std::string_view name) const { return Get(name).Table(); }

LuaFunction LuaTable::GetFunction(std::string_view name) const { return Get(name).Function(); }

void LuaTable::SetValue(const LuaValue& key, const LuaValue& value) const {
  WithTable(*this, [&](LuaState& state, lua_State* stack) {
    state.Push(stack, key);
    state.Hand(stack, value);
    lua_settable(stack, 1);
  });
}

LuaValues LuaTable::List() const {
  LuaValues values;
  WithTable(*this, [&](LuaState& state, lua_State* stack) {
    for (lua_Integer i = 1, length = luaL_len(stack, 1); i <= length; ++i) {
      lua_geti(stack, 1, i);
      values.push_back(state.Read(stack, -1, anchor_->marks));
      lua_pop(stack, 1);
    }
  });
  return values;
}

void LuaTable::ForEach(const std::function<void(const LuaValue&, const LuaValue&)>& visit) const {
  // Gathered first: the visitor may throw, or change the table.
  std::vector<std::pair<LuaValue, LuaValue>> entries;
  WithTable(*this, [&](LuaState& state, lua_State* stack) {
    for (lua_pushnil(stack); lua_next(stack, 1); lua_pop(stack, 1)) {
      entries.emplace_back(state.Read(stack, -2), state.Read(stack, -1, anchor_->marks));
    }
  });
  for (const auto& [key, value] : entries) visit(key, value);
}

LuaValue::LuaValue() = default;
LuaValue::LuaValue(bool value, Scalar) : content_(value) {}
LuaValue::LuaValue(int64_t value, Scalar) : content_(value) {}
LuaValue::LuaValue(double value, Scalar) : content_(value) {}
LuaValue::LuaValue(std::string text) : content_(std::move(text)) {}
LuaValue::LuaValue(std::string_view text) : content_(std::string(text)) {}
LuaValue::LuaValue(const char* text) : content_(std::string(text)) {}
LuaValue::LuaValue(const LuaRef& ref) : content_(ref.anchor_ ? Content(ref) : Content()) {}
LuaValue::LuaValue(LuaObject object) : content_(std::move(object)) {}
LuaValue::LuaValue(const LuaValue&) = default;
LuaValue::LuaValue(LuaValue&&) noexcept = default;
LuaValue& LuaValue::operator=(const LuaValue&) = default;
LuaValue& LuaValue::operator=(LuaValue&&) noexcept = default;
LuaValue::~LuaValue() = default;

bool LuaValue::IsNil() const { return std::holds_alternative<std::monostate>(content_); }

bool LuaValue::IsTrue() const {
  const auto* flag = std::get_if<bool>(&content_);
  return flag ? *flag : !IsNil();
}

LuaTable LuaValue::Table() const {
  const auto* ref = std::get_if<LuaRef>(&content_);
  return LuaTable(ref && ref->anchor_->type == LUA_TTABLE ? ref->anchor_ : nullptr);
}

LuaFunction LuaValue::Function() const {
  const auto* ref = std::get_if<LuaRef>(&content_);
  return LuaFunction(ref && ref->anchor_->type == LUA_TFUNCTION ? ref->anchor_ : nullptr);
}

std::string LuaValue::TypeName() const {
  if (const auto* object = std::get_if<LuaObject>(&content_)) return object->type->name;
  if (const auto* ref = std::get_if<LuaRef>(&content_)) return lua_typename(nullptr, ref->anchor_->type);
  if (std::holds_alternative<std::string>(content_)) return "string";
  if (std::holds_alternative<bool>(content_)) return "boolean";
  return IsNil() ? "nil" : "number";
}

std::string LuaValue::ToString() const {
  if (const auto* text = std::get_if<std::string>(&content_)) return *text;
  if (const auto* flag = std::get_if<bool>(&content_)) return *flag ? "true" : "false";
  if (const auto* integer = std::get_if<int64_t>(&content_)) return Format("{0}", *integer);
  if (const auto* number = std::get_if<double>(&content_)) return Format("{0}", *number);
  if (const auto* ref = std::get_if<LuaRef>(&content_)) {
    char address[32];
    std::snprintf(address, sizeof address, "%p", ref->Address());
    return TypeName() + ": " + address;
  }
  return TypeName();
}

std::string FormatScriptValues(std::string_view format, LuaArgs args) {
  std::vector<FormatArg> values;
  std::deque<std::string> texts;
  for (const LuaValue& arg : args) {
    if (const auto* integer = std::get_if<int64_t>(&arg.Get())) {
      values.emplace_back(*integer);
    } else if (const auto* number = std::get_if<double>(&arg.Get())) {
      values.emplace_back(*number);
    } else {
      values.emplace_back(texts.emplace_back(arg.ToString()));
    }
  }
  return FormatList(format, values);
}

}  // namespace vextor
