// Lets a script replace a function of the client, so that a fault can be mended without a new release. The function
// begins with one line:
//
//   if (auto power = Overridden<&NormalHero::Power>(this, level)) return *power;
//   if (Overridden<&ServerFriendList::Clear>(this)) return;
//
// and a script says `Override("NormalHero", "Power", function(self, level) ... end)`, or nil to take it back.
#pragma once

#include <map>

#include "engine/lua/LuaConvert.h"

namespace vextor {

/// The replacements that scripts have installed.
class Overrides : public Single<Overrides> {
 public:
  /// Gives the environment its function `Override`. The environment must end first.
  void OfferTo(LuaEnv& env);

  /// All that a function pays while nothing is replaced.
  static bool Any() { return Find() && !Find()->replacements_.empty(); }

  /// Calls the replacement, if there is one, with what `arguments` makes, and hands its answer to `take`. A
  /// replacement that fails is logged and counts as absent. So does one that is running: it may call the original.
  void Run(std::string_view owner, std::string_view function,
           const std::function<LuaValues(LuaEnv&, const std::weak_ptr<const void>& call)>& arguments,
           const std::function<void(const LuaValue&)>& take);

 private:
  struct Replacement {
    LuaFunction function;
    bool running = false;
  };

  std::map<std::string, std::shared_ptr<Replacement>> replacements_;
};

namespace lua_detail {

/// An object comes as itself and can be used until the replacement returns.
template <class T>
LuaValue LendForCall(LuaEnv& env, const T& value, const std::weak_ptr<const void>& call) {
  if constexpr (std::is_pointer_v<T> && std::is_class_v<std::remove_pointer_t<T>>) {
    return value ? LendForCall(env, *value, call) : LuaValue();
  } else if constexpr (Object<T> && !Service<T>) {
    return LendToLua(env, value, call);
  } else if constexpr (PlainRecord<T>) {
    return env.ClassOf(typeid(T)) ? LendToLua(env, value, call) : ToLua(env, value);
  } else {
    return ToLua(env, value);
  }
}

template <class R, class Owner>
Owner OwnerOf(R Owner::*);

}  // namespace lua_detail

/// The form for constructors, overloads and static functions: Overridden<int>("Dice", "Roll", sides).
/// Gives the replacement's result, or for a function without one whether it ran.
template <class R = void, class... Args>
auto Overridden(std::string_view owner, std::string_view function, const Args&... args) {
  std::conditional_t<std::is_void_v<R>, bool, std::optional<R>> result{};
  if (!Overrides::Any()) [[likely]] {
    return result;
  }
  Overrides::Instance().Run(
      owner, function,
      [&]([[maybe_unused]] LuaEnv& env, [[maybe_unused]] const std::weak_ptr<const void>& call) {
        return LuaValues{lua_detail::LendForCall(env, args, call)...};
      },
      [&]([[maybe_unused]] const LuaValue& answer) {
        if constexpr (std::is_void_v<R>) {
          result = true;
        } else {
          result.emplace(FromLua<R>(answer));
        }
      });
  return result;
}

template <auto member, class Self, class... Args>
auto Overridden(Self* self, const Args&... args) {
  using R = typename std::function<typename lua_detail::Signature<decltype(member)>::Type>::result_type;
  static_assert(!std::is_reference_v<R> && !std::is_pointer_v<R>, "A script can only answer with a value");
  return Overridden<R>(typeName<decltype(lua_detail::OwnerOf(member))>, nameOf<member>, self, args...);
}

}  // namespace vextor
