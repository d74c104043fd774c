// How a script's call reaches a C++ function. Part of LuaConvert.h.
//
// Hundreds of functions are exported, so each compiles to as little as can be: a constant that lists how its parameters
// are read, and one `Apply` that casts them back and calls. The rest is done once, in LuaCall.cpp.
#pragma once

#include "engine/lua/LuaEnv.h"
#include "engine/lua/LuaKinds.h"

namespace vextor {

template <class T>
LuaValue ToLua(LuaEnv& env, const T& value);

/// Throws a LuaError when the value is no T. Outside the binding, use LuaValue::As.
template <class T>
T FromLua(const LuaValue& value);

namespace lua_detail {

/// A value of the wrong kind.
struct Mismatch : LuaError {
  using LuaError::LuaError;
};

/// Arguments that do not fit a function; another of the same name may yet take them.
struct BadCall : LuaError {
  using LuaError::LuaError;
};

/// Throws a Mismatch for what is not of that class, and a LuaError for an object that has died.
std::shared_ptr<void> ObjectOf(const LuaValue& value, const std::type_info& type, std::string_view name);

/// Takes over what `new` has made. Every make_shared would compile a control block of its own.
std::shared_ptr<void> Adopt(void* object, void (*destroy)(void*));

template <class T>
void Delete(void* object) {
  delete static_cast<T*>(object);
}

template <class T>
std::shared_ptr<void> Copy(const void* original) {
  return Adopt(new T(*static_cast<const T*>(original)), Delete<T>);
}

/// Makes of a script's value what a parameter needs, for the length of the call.
using ArgumentReader = std::shared_ptr<void> (*)(const LuaValue&);

template <class T>
std::shared_ptr<void> ReadCopy(const LuaValue& value) {
  return Adopt(new T(FromLua<T>(value)), Delete<T>);
}

template <class T>
std::shared_ptr<void> ReadObject(const LuaValue& value) {
  return ObjectOf(value, typeid(T), typeName<T>);
}

template <class T>
struct PointerArgument {
  void FromScript(const LuaValue& value) { kept = FromLua<std::shared_ptr<T>>(value); }
  LuaValue ToScript(LuaEnv&) const;
  operator T*() const { return kept.get(); }

  std::shared_ptr<T> kept;
};

template <class T>
struct Copied {
  using Kept = T;
  using Passed = T&&;
  static constexpr ArgumentReader read = ReadCopy<T>;
};

/// What is kept for a parameter of that type, and how it is passed.
template <class T>
struct Parameter : Copied<T> {};
template <class T>
struct Parameter<T&&> : Parameter<T> {};
template <class T>
struct Parameter<T&> : Parameter<std::remove_const_t<T>> {};
template <class T>
requires Object<std::remove_const_t<T>> ||(!std::is_const_v<T>)struct Parameter<T&> {
  using Kept = T;
  using Passed = T&;
  static constexpr ArgumentReader read = ReadObject<std::remove_const_t<T>>;
};
template <class T>
struct Parameter<T*> : Copied<PointerArgument<T>> {};
template <class T>
struct Parameter<std::span<const T>> : Copied<std::vector<T>> {};
template <>
struct Parameter<std::string_view> : Copied<std::string> {};
/// As the last parameter, LuaArgs takes all the remaining arguments.
template <>
struct Parameter<LuaArgs> {
  using Kept = LuaArgs;
  using Passed = LuaArgs;
  static constexpr ArgumentReader read = nullptr;
};

/// What all functions of one type have in common.
struct Binding {
  static constexpr size_t mostParameters = 16;

  const ArgumentReader* readers;
  size_t parameterCount;
  LuaValue (*apply)(void* function, LuaEnv& env, void* const* arguments);
  size_t size;
  std::shared_ptr<void> (*copy)(const void* function);  ///< null where copying the bytes will do
};

/// The function type of anything callable; that of a member function leaves its object out.
template <class F>
struct Signature : Signature<decltype(&F::operator())> {};
template <class R, class... Args, bool safe>
struct Signature<R (*)(Args...) noexcept(safe)> {
  using Type = R(Args...);
  using Returns = R;
  using Indices = std::index_sequence_for<Args...>;
};
template <class R, class C, class... Args, bool safe>
struct Signature<R (C::*)(Args...) noexcept(safe)> : Signature<R (*)(Args...)> {};
template <class R, class C, class... Args, bool safe>
struct Signature<R (C::*)(Args...) const noexcept(safe)> : Signature<R (*)(Args...)> {};

template <class F>
consteval auto CopierOf() -> decltype(Binding::copy) {
  if constexpr (std::is_trivially_copyable_v<F>) {
    return nullptr;
  } else {
    return Copy<F>;
  }
}

/// A member function takes its object first, as a `Self`; anything else ignores `Self`.
template <class F, class Self = void, class = typename Signature<F>::Type, class = typename Signature<F>::Indices>
struct Bound;

template <class F, class Self, class R, class... Args, size_t... index>
struct Bound<F, Self, R(Args...), std::index_sequence<index...>> {
  static LuaValue Apply(void* function, [[maybe_unused]] LuaEnv& env, [[maybe_unused]] void* const* args) {
    F& call = *static_cast<F*>(function);
    if constexpr (std::is_void_v<R>) {
      call(typename Parameter<Args>::Passed(*static_cast<typename Parameter<Args>::Kept*>(args[index]))...);
      return {};
    } else {
      return ToLua(
          env, call(typename Parameter<Args>::Passed(*static_cast<typename Parameter<Args>::Kept*>(args[index]))...));
    }
  }

  static_assert(sizeof...(Args) <= Binding::mostParameters);
  static constexpr ArgumentReader readers[] = {Parameter<Args>::read..., nullptr};  // an array cannot be empty
  static constexpr Binding binding{readers, sizeof...(Args), Apply, sizeof(F), CopierOf<F>()};
};

template <class F, class Self, class R, class... Args, size_t... index>
requires std::is_member_function_pointer_v<F>
struct Bound<F, Self, R(Args...), std::index_sequence<index...>> {
  static LuaValue Apply(void* function, [[maybe_unused]] LuaEnv& env, void* const* args) {
    const F call = *static_cast<F*>(function);
    Self* const self = static_cast<Self*>(*args++);
    if constexpr (std::is_void_v<R>) {
      (self->*call)(typename Parameter<Args>::Passed(*static_cast<typename Parameter<Args>::Kept*>(args[index]))...);
      return {};
    } else {
      return ToLua(env, (self->*call)(typename Parameter<Args>::Passed(
                            *static_cast<typename Parameter<Args>::Kept*>(args[index]))...));
    }
  }

  static_assert(sizeof...(Args) < Binding::mostParameters);
  static constexpr ArgumentReader readers[] = {ReadObject<Self>, Parameter<Args>::read...};
  static constexpr Binding binding{readers, 1 + sizeof...(Args), Apply, sizeof(F), nullptr};
};

/// Keeps a copy of `function`, which is of the type that the binding is for.
LuaNative Native(const Binding& binding, const void* function);

/// Throws a BadCall for arguments that do not fit. With `self`, a member function's object is not among them.
LuaValue Call(const Binding& binding, void* function, LuaEnv& env, LuaArgs args, void* self = nullptr);

template <class F>
LuaNative Native(const F& function) {
  return Native(Bound<F>::binding, &function);
}

}  // namespace lua_detail

/// Calls a member function of `self` with a script's arguments. Throws a LuaError for those that do not fit.
template <class Method, class T>
LuaValue CallFromLua(Method method, T& self, LuaEnv& env, LuaArgs args) {
  return lua_detail::Call(lua_detail::Bound<Method, T>::binding, &method, env, args, &self);
}

}  // namespace vextor
