// Lets a script replace a function of the client, so that a fault can be mended without a new release. The function
// begins with one line:
//
//   if (auto answer = Overridden<&NormalHero::GetLevel>(this)) return *answer;
//   if (Overridden<&ServerFriendList::AddFriend>(this, player)) return;
//
// and a script says `Override("NormalHero", "GetLevel", function(self) ... end)`, or nil to take it back.
#pragma once

#include <map>
#include <set>

#include "engine/lua/LuaConvert.h"

namespace vextor {

/// "Owner.Function", as a template's argument.
struct HookName {
  consteval HookName(const char* name) { std::string_view(name).copy(text, sizeof text - 1); }
  consteval HookName(std::string_view owner, std::string_view function) {
    text[owner.copy(text, owner.size())] = '.';
    function.copy(text + owner.size() + 1, function.size());
  }

  char text[96]{};
};

/// The replacements that scripts have installed.
class Overrides : public Single<Overrides> {
 public:
  /// An argument of the replaced function. What `lend` makes of it can be used as long as `call` lives, and for longer
  /// if somebody is known to own it (LuaKeepers.h).
  struct Argument {
    LuaValue (*lend)(LuaEnv&, const void* value, const std::weak_ptr<const void>& call);
    const void* value;
  };

  /// Gives the environment its function `Override`. The environment must end first.
  void OfferTo(LuaEnv& env);

  /// The names of all functions that can be replaced. Each line with `Overridden` enters its own before the program
  /// starts, so there is no list to keep in step.
  static std::set<std::string_view>& Hooks();

  /// All that a function pays while nothing is replaced.
  static bool Any() { return Find() && !Find()->replacements_.empty(); }

  /// Calls the replacement, if there is one, and has `take` put its answer into `result`. A replacement that fails is
  /// logged and counts as absent, unless it has called the original. So does one that is running: it may call that.
  void Run(const std::string& name, std::initializer_list<Argument> arguments, lua_detail::FieldSetter take,
           void* result);

 private:
  struct Replacement {
    LuaFunction function;
    bool running = false;
  };

  std::map<std::string, std::shared_ptr<Replacement>> replacements_;
};

namespace lua_detail {

/// An object comes as itself.
template <class T>
LuaValue LendForCall(LuaEnv& env, const void* address, const std::weak_ptr<const void>& call) {
  const T& value = *static_cast<const T*>(address);
  if constexpr (std::is_pointer_v<T> && std::is_class_v<std::remove_pointer_t<T>>) {
    return value ? LendForCall<std::remove_cvref_t<decltype(*value)>>(env, value, call) : LuaValue();
  } else if constexpr (Object<T> && !Service<T>) {
    return LendToLua(env, value, call);
  } else if constexpr (PlainRecord<T>) {
    return IsExported(env, typeid(T)) ? LendToLua(env, value, call) : ToLua(env, value);
  } else {
    return ToLua(env, value);
  }
}

template <class R>
void TakeAnswer([[maybe_unused]] const LuaValue& answer, void* result) {
  if constexpr (std::is_void_v<R>) {
    *static_cast<bool*>(result) = true;
  } else {
    static_cast<std::optional<R>*>(result)->emplace(FromLua<R>(answer));
  }
}

template <HookName name>
inline const bool hooked = Overrides::Hooks().insert(name.text).second;

template <class R, class Owner>
Owner OwnerOf(R Owner::*);

}  // namespace lua_detail

/// The form for constructors, overloads and static functions: Overridden<"Dice.Roll", int>(sides).
/// Gives the replacement's result, or for a function without one whether it ran.
template <HookName name, class R = void, class... Args>
auto Overridden(const Args&... args) {
  (void)&lua_detail::hooked<name>;
  std::conditional_t<std::is_void_v<R>, bool, std::optional<R>> result{};
  if (!Overrides::Any()) [[likely]] {
    return result;
  }
  Overrides::Instance().Run(name.text, {{lua_detail::LendForCall<Args>, &args}...}, lua_detail::TakeAnswer<R>, &result);
  return result;
}

template <auto member, class Self, class... Args>
requires std::is_member_function_pointer_v<decltype(member)>
auto Overridden(Self* self, const Args&... args) {
  using R = typename lua_detail::Signature<decltype(member)>::Returns;
  static_assert(!std::is_reference_v<R> && !std::is_pointer_v<R>, "A script can only answer with a value");
  return Overridden<HookName(typeName<decltype(lua_detail::OwnerOf(member))>, nameOf<member>), R>(self, args...);
}

}  // namespace vextor
