// The kinds into which the script binding sorts C++ types. LuaConvert.h says what becomes of each.
#pragma once

#include <optional>
#include <ranges>

#include "engine/Reflect.h"
#include "engine/Single.h"
#include "engine/lua/LuaValue.h"

namespace vextor::lua_detail {

template <class T, template <class...> class Template>
inline constexpr bool isA = false;
template <template <class...> class Template, class... Args>
inline constexpr bool isA<Template<Args...>, Template> = true;

template <class T>
struct AnyBaseOf {
  template <class Base>
  requires std::is_base_of_v<Base, T> &&(!std::is_same_v<Base, T>)operator Base() const;
};

template <class T>
concept Wrapper = requires(const T& value) {
  value.ToScript();
};
template <class T>
concept SelfConverting = requires(const T& value, LuaEnv& env) {
  value.ToScript(env);
};
template <class T>
concept Service = requires {
  requires std::is_base_of_v<Single<std::remove_pointer_t<decltype(T::Find())>>, T>;
};
template <class T>
concept Chrono = requires {
  typename T::period;
};
template <class T>
concept Date = requires(T date) {
  date.time_since_epoch();
};
template <class T>
concept Text = std::is_convertible_v<const T&, std::string_view>;
template <class T>
concept Callable = std::is_function_v<std::remove_pointer_t<T>> || requires {
  &T::operator();
};
template <class T>
concept Pointer = std::is_pointer_v<T> || isA<T, std::shared_ptr> || isA<T, std::unique_ptr>;
template <class T>
concept Container = std::ranges::range<T> && !Service<T>;
template <class T, class First>
concept BeginsWith = requires {
  T{First{}};
};
/// Reflection cannot walk a struct that has a base. A first field that accepts anything only looks like one.
template <class T>
concept PlainRecord = Record<T> && !Service<T> && (!BeginsWith<T, AnyBaseOf<T>> || BeginsWith<T, std::monostate>);

/// A class whose objects have an identity: a script calls their functions and does not look into a copy.
template <class T>
concept Object =
    std::is_class_v<T> && !Wrapper<T> && !SelfConverting<T> && !Chrono<T> && !Text<T> && !Callable<T> && !Pointer<T> &&
    !Container<T> && !PlainRecord<T> && !std::is_base_of_v<LuaRef, T> && !std::is_same_v<T, LuaValue> &&
    !isA<T, std::optional> && !isA<T, std::weak_ptr> && !isA<T, std::pair> && !isA<T, boost::system::result>;

/// Whether a field is worth a script's look. What is not, such as a mutex or a variant, is left out of its record.
template <class T>
concept Visible =
    !std::is_array_v<T> && !isA<T, std::variant> && (Service<T> || !Object<T> || std::is_copy_constructible_v<T>);

template <class T>
concept TextWrapper = Text<T> && Wrapper<T>;

/// Whether a script can make a value for such a field.
template <class T>
concept Writable = std::is_same_v<T, std::string> || TextWrapper<T> || isA<T, std::function> ||
    isA<T, std::shared_ptr> ||
    (!Pointer<T> && !Text<T> && !Object<T> && !Callable<T> && !isA<T, std::weak_ptr> && std::is_copy_assignable_v<T>);

}  // namespace vextor::lua_detail
