#include "engine/lua/LuaState.h"

#include "engine/LogPlace.h"
#include "engine/Text.h"
#include "engine/lua/LuaClass.h"

namespace vextor {
namespace {

constexpr const char* objectKind = "client object";
constexpr const char* nativeKind = "client function";

struct NamedNative {
  std::string name;
  LuaNative native;
};

LuaState& StateOf(lua_State* stack) { return **static_cast<LuaState**>(lua_getextraspace(stack)); }

// A box is emptied, not destroyed: a script's own finalizer may still come across it.
template <class T>
using Box = std::optional<T>;

template <class T>
void PushBox(lua_State* stack, const char* kind, T content) {
  new (lua_newuserdatauv(stack, sizeof(Box<T>), 0)) Box<T>(std::move(content));
  luaL_setmetatable(stack, kind);
}

/// Leaves the new metatable on the stack.
template <class T>
void DefineBox(lua_State* stack, const char* kind) {
  luaL_newmetatable(stack, kind);
  lua_pushcfunction(stack, [](lua_State* stack) {
    static_cast<Box<T>*>(lua_touserdata(stack, 1))->reset();
    return 0;
  });
  lua_setfield(stack, -2, "__gc");
  lua_pushstring(stack, kind);
  lua_setfield(stack, -2, "__metatable");
}

int AddTraceback(lua_State* stack) {
  luaL_traceback(stack, stack, luaL_tolstring(stack, 1, nullptr), 1);
  return 1;
}

/// "Scripts/UI/Shop.lua:12": the line that is calling the client.
std::string CallingLine(lua_State* stack) {
  lua_Debug frame;
  for (int level = 0; lua_getstack(stack, level, &frame); ++level) {
    lua_getinfo(stack, "Sl", &frame);
    if (frame.currentline > 0) return Format("{0}:{1}", frame.short_src, frame.currentline);
  }
  return "";
}

int CallNative(lua_State* stack) {
  LuaState& state = StateOf(stack);
  const auto& box = *static_cast<Box<NamedNative>*>(lua_touserdata(stack, lua_upvalueindex(1)));
  if (!box || state.weak_from_this().expired()) return 0;

  const std::shared_ptr<void> restore(std::exchange(state.caller, stack),
                                      [&state](lua_State* before) { state.caller = before; });
  const LogPlace place([stack] { return CallingLine(stack); });
  try {
    LuaValues args;
    args.reserve(lua_gettop(stack));
    for (int i = 1; i <= lua_gettop(stack); ++i) args.push_back(state.Read(stack, i, state.marks));
    const LuaValue result = box->native(state.env, args);
    const auto* object = std::get_if<LuaObject>(&result.Get());
    const bool several = object && *object->type->type == typeid(LuaResults);
    const LuaArgs results = several ? static_cast<LuaResults*>(object->reach().get())->values : LuaArgs(&result, 1);
    for (LuaOriginal* original : state.originals)
      original->Note(box->name, args, results.empty() ? LuaValue() : results[0]);
    for (const LuaValue& value : results) state.Hand(stack, value);
    return static_cast<int>(results.size());
  } catch (const std::exception& error) {
    return luaL_error(stack, "%s%s%s", box->name.c_str(), box->name.empty() ? "" : ": ", error.what());
  }
}

bool IsA(const LuaValue& value, const LuaClassInfo& type) {
  const auto* const object = std::get_if<LuaObject>(&value.Get());
  const LuaClassInfo* info = object ? object->type.get() : nullptr;
  while (info && info != &type) info = info->base.get();
  return info;
}

/// Scripts write the object before the colon, and count the arguments after it.
std::string WithoutObject(std::string_view refusals) {
  constexpr std::string_view word = "argument ";
  std::string counted;
  for (size_t at = refusals.find(word); at != refusals.npos; at = refusals.find(word)) {
    counted += refusals.substr(0, at + word.size());
    refusals.remove_prefix(at + word.size());
    const size_t digits = refusals.find(':');
    counted += std::to_string(ParseNumber<int>(refusals.substr(0, digits)).value_or(1) - 1);
    refusals.remove_prefix(std::min(digits, refusals.size()));
  }
  return counted.append(refusals);
}

/// Throws a BadCall when none does.
LuaValue CallFirstThatFits(const std::vector<LuaNative>& functions, LuaEnv& env, LuaArgs args) {
  std::string reasons;
  for (const LuaNative& function : functions) {
    try {
      return function(env, args);
    } catch (const lua_detail::BadCall& refusal) {
      reasons += (reasons.empty() ? "" : "; or ") + std::string(refusal.what());
    }
  }
  throw lua_detail::BadCall(reasons);
}

/// Whether a function is static is no concern of scripts: they may call it on an object.
LuaValue CallOnObject(const std::vector<LuaNative>& functions, LuaEnv& env, LuaArgs args) {
  try {
    return CallFirstThatFits(functions, env, args);
  } catch (const lua_detail::BadCall& withObject) {
    try {
      return CallFirstThatFits(functions, env, args.subspan(1));
    } catch (const lua_detail::BadCall&) {
      throw lua_detail::BadCall(WithoutObject(withObject.what()));
    }
  }
}

/// Nor whether a field is: the class of a service stands for its one object.
LuaValue Holder(const LuaClassInfo& info, LuaEnv& env, const LuaValue& self) {
  const bool stands = self.IsNil() && info.findInstance && info.findInstance();
  return stands ? lua_detail::ServiceObject(env, *info.type, info.name, info.findInstance) : self;
}

LuaValue SetMember(const LuaClassInfo& info, LuaEnv& env, LuaArgs selfKeyValue) {
  const std::string name = selfKeyValue[1].ToString();
  const auto* property = info.FindProperty(name);
  if (!property || !property->set) throw LuaError(Format("{0}.{1} cannot be written", info.name, name));
  try {
    return property->set(env, LuaValues{Holder(info, env, selfKeyValue[0]), selfKeyValue[2]});
  } catch (const LuaError& error) {
    throw LuaError(Format("{0}.{1}: {2}", info.name, name, error.what()));
  }
}

const LuaObject& Self(LuaArgs args) { return std::get<LuaObject>(args[0].Get()); }

}  // namespace

LuaValue LuaResults::ToScript(LuaEnv& env) const {
  return lua_detail::MakeObject(env, typeid(LuaResults), "results",
                                lua_detail::Owning(std::make_shared<LuaResults>(*this)));
}

void LuaOriginal::Note(std::string_view called, LuaArgs args, const LuaValue& given) {
  const size_t dot = called.rfind('.');
  if (dot == std::string_view::npos) return;
  // The original of "ModBattle_Story.OnFightEnd" is called as "ModBattle.OnFightEnd".
  if (!name.starts_with(called.substr(0, dot)) || !name.ends_with(called.substr(dot))) return;
  if (!object || std::ranges::count(args, object, AddressOf)) answer = given;
}

const void* LuaOriginal::AddressOf(const LuaValue& value) {
  const auto* const object = std::get_if<LuaObject>(&value.Get());
  return object ? object->reach().get() : nullptr;
}

LuaAnchor::~LuaAnchor() {
  if (const auto held = state.lock()) luaL_unref(held->main, LUA_REGISTRYINDEX, slot);
}

LuaState::LuaState(LuaEnv& env) : env(env), main(luaL_newstate()) {
  *static_cast<LuaState**>(lua_getextraspace(main)) = this;
}

LuaState::~LuaState() { lua_close(main); }

LuaState* LuaState::Of(const LuaRef& ref) { return ref.anchor_ ? ref.anchor_->state.lock().get() : nullptr; }

Result<> LuaState::Protected(const std::function<void(lua_State*)>& body) {
  lua_State* const stack = caller ? caller : main;
  if (!lua_checkstack(stack, LUA_MINSTACK)) return Fail("stack overflow");
  const int top = lua_gettop(stack);
  lua_pushcfunction(stack, AddTraceback);
  lua_pushcfunction(stack, [](lua_State* stack) {
    const auto* body = static_cast<const std::function<void(lua_State*)>*>(lua_touserdata(stack, 1));
    lua_pop(stack, 1);
    (*body)(stack);
    return 0;
  });
  lua_pushlightuserdata(stack, const_cast<void*>(static_cast<const void*>(&body)));
  Result<> result;
  if (lua_pcall(stack, 1, 0, top + 1) != LUA_OK) result = Fail("{0}", Read(stack, -1).ToString());
  lua_settop(stack, top);
  return result;
}

void LuaState::Push(lua_State* stack, const LuaValue& value) {
  luaL_checkstack(stack, LUA_MINSTACK, nullptr);
  const LuaValue::Content& content = value.Get();
  if (const auto* flag = std::get_if<bool>(&content)) {
    lua_pushboolean(stack, *flag);
  } else if (const auto* integer = std::get_if<int64_t>(&content)) {
    lua_pushinteger(stack, *integer);
  } else if (const auto* number = std::get_if<double>(&content)) {
    lua_pushnumber(stack, *number);
  } else if (const auto* text = std::get_if<std::string>(&content)) {
    lua_pushlstring(stack, text->data(), text->size());
  } else if (const auto* object = std::get_if<LuaObject>(&content)) {
    PushBox(stack, objectKind, *object);
  } else if (const auto* ref = std::get_if<LuaRef>(&content); ref && Of(*ref) == this) {
    lua_rawgeti(stack, LUA_REGISTRYINDEX, ref->anchor_->slot);
  } else {
    lua_pushnil(stack);
  }
}

void LuaState::Hand(lua_State* stack, const LuaValue& value) {
  const LuaFunction function = value.Function();
  if (Of(function) != this || function.anchor_->marks.empty()) return Push(stack, value);
  luaL_checkstack(stack, LUA_MINSTACK, nullptr);
  PushNative(stack, "", [function](LuaEnv& env, LuaArgs args) {
    auto results = function.CallWith(args);
    if (!results) throw LuaError(results.error().reason);
    return LuaResults{*std::move(results)}.ToScript(env);
  });
}

void LuaState::PushNative(lua_State* stack, std::string name, LuaNative native) {
  PushBox(stack, nativeKind, NamedNative{std::move(name), std::move(native)});
  lua_pushcclosure(stack, CallNative, 1);
}

LuaValue LuaState::Read(lua_State* stack, int index, const LuaMarks& marks) {
  const int type = lua_type(stack, index);
  switch (type) {
    case LUA_TNONE:
    case LUA_TNIL: return {};
    case LUA_TBOOLEAN: return lua_toboolean(stack, index) != 0;
    case LUA_TNUMBER:
      return lua_isinteger(stack, index) ? LuaValue(lua_tointeger(stack, index)) : lua_tonumber(stack, index);
    case LUA_TSTRING: return std::string_view(lua_tostring(stack, index), lua_rawlen(stack, index));
    default: break;
  }
  if (const auto* box = static_cast<Box<LuaObject>*>(luaL_testudata(stack, index, objectKind))) {
    return *box ? LuaValue(**box) : LuaValue();
  }
  const void* const address = lua_topointer(stack, index);
  lua_pushvalue(stack, index);
  const int slot = luaL_ref(stack, LUA_REGISTRYINDEX);
  return LuaRef(std::shared_ptr<LuaAnchor>(new LuaAnchor{weak_from_this(), slot, type, address, marks}));
}

LuaFunction LuaState::Marked(const LuaFunction& function, const std::weak_ptr<bool>& mark) {
  LuaMarks marks = function.anchor_->marks;
  const auto same = [&](const std::weak_ptr<bool>& other) { return other.lock() == mark.lock(); };
  if (std::ranges::none_of(marks, same)) marks.push_back(mark);
  LuaFunction marked;
  const auto read = [&](lua_State* stack) {
    Push(stack, function);
    marked = Read(stack, -1, marks).Function();
  };
  (void)Protected(read);
  return marked;
}

LuaValue LuaState::FindMember(const LuaClassInfo& info, const LuaValue& self, const LuaValue& key) {
  if (std::holds_alternative<int64_t>(key.Get())) {  // a class may export a function "[]", to be read as object[0]
    if (const auto element = info.functions.find("[]"); element != info.functions.end())
      return CallFirstThatFits(element->second, env, LuaValues{self, key});
  }
  if (const auto* property = info.FindProperty(key.ToString()))
    return property->get(env, LuaValues{Holder(info, env, self)});
  const LuaClassInfo* const holder = self.IsNil() ? info.base.get() : &info;
  const auto table = classTables_.find(holder);
  return table == classTables_.end() ? LuaValue() : table->second.Get(key);
}

void LuaState::DefineObjects(lua_State* stack) {
  DefineBox<NamedNative>(stack, nativeKind);
  DefineBox<LuaObject>(stack, objectKind);
  const auto define = [&](const char* event, LuaNative native) {
    PushNative(stack, "", std::move(native));
    lua_setfield(stack, -2, event);
  };
  define("__index", [this](LuaEnv&, LuaArgs args) { return FindMember(*Self(args).type, args[0], args[1]); });
  define("__newindex", [](LuaEnv& env, LuaArgs args) { return SetMember(*Self(args).type, env, args); });
  define("__tostring", [](LuaEnv&, LuaArgs args) { return LuaValue(args[0].ToString()); });
  define("__eq", [](LuaEnv&, LuaArgs args) {
    const bool objects = lua_detail::IsObject(args[0]) && lua_detail::IsObject(args[1]);
    const auto first = objects ? Self(args).reach() : nullptr;
    return LuaValue(first && first == Self(args.subspan(1)).reach());
  });
}

void LuaState::DefineClass(lua_State* stack, const std::shared_ptr<const LuaClassInfo>& info) {
  if (info->type) classes[*info->type] = info;
  const auto define = [&](const char* key, std::string name, LuaNative native) {
    PushNative(stack, std::move(name), std::move(native));
    lua_setfield(stack, -2, key);
  };

  lua_newtable(stack);
  for (const auto& [name, value] : info->constants) {
    Push(stack, value);
    lua_setfield(stack, -2, name.c_str());
  }
  for (const auto& [name, functions] : info->functions) {
    define(name.c_str(), info->name + "." + name, [info, &functions = functions](LuaEnv& env, LuaArgs args) {
      const bool onObject = !args.empty() && IsA(args[0], *info);
      if (!onObject && info->findInstance && !info->findInstance())
        throw LuaError(Format("there is no {0} now", info->name));
      return (onObject ? CallOnObject : CallFirstThatFits)(functions, env, args);
    });
  }

  lua_newtable(stack);
  define("__index", "", [this, info](LuaEnv&, LuaArgs args) { return FindMember(*info, {}, args[1]); });
  define("__newindex", "", [info](LuaEnv& env, LuaArgs args) {
    return SetMember(*info, env, LuaValues{{}, args[1], args[2]});
  });
  if (!info->constructors.empty()) {
    define("__call", info->name,
           [info](LuaEnv& env, LuaArgs args) { return CallFirstThatFits(info->constructors, env, args.subspan(1)); });
  }
  lua_pushstring(stack, "client class");
  lua_setfield(stack, -2, "__metatable");
  lua_setmetatable(stack, -2);

  classTables_[info.get()] = Read(stack, -1).Table();
  lua_setglobal(stack, info->name.c_str());
}

}  // namespace vextor
