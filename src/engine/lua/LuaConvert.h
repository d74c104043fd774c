// How C++ values become the values of scripts and back.
//
//   bool, numbers, enums, texts     themselves; an enum is its number
//   durations, dates                seconds; a table {year, month, day, hour, min, sec}, as os.date makes it
//   optional, null pointers         nil when empty
//   vectors, arrays, sets, maps     a table; a copy
//   plain records                   a table with the fields' names; a copy
//   functions, lambdas              a function
//   Result                          its value; a failure is an error of the calling script
//   Single, shared_ptr, weak_ptr    the object itself; using one that has died is an error of the script
//   any other class                 an object that holds a copy
//
// A class that only wraps a value stands for that value when it has `V ToScript() const` and `void FromScript(V)`.
// One that converts itself has `LuaValue ToScript(LuaEnv&) const` and `void FromScript(const LuaValue&)`.
#pragma once

#include <limits>
#include <optional>
#include <ranges>
#include <tuple>

#include "engine/Reflect.h"
#include "engine/Single.h"
#include "engine/lua/LuaEnv.h"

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

// These throw a Mismatch rather than give a wrong answer.
bool BoolOf(const LuaValue& value);
int64_t IntegerOf(const LuaValue& value, int64_t least, int64_t most);
double NumberOf(const LuaValue& value);
std::string TextOf(const LuaValue& value);
LuaTable TableOf(const LuaValue& value);
double SecondsOf(const LuaValue& value);
int64_t DateOf(const LuaValue& value);  ///< milliseconds since 1970
LuaFunction FunctionOf(const LuaValue& value);
std::shared_ptr<void> ObjectOf(const LuaValue& value, const std::type_info& type, std::string_view name);

LuaValue FromSeconds(double seconds);
LuaValue FromDate(LuaEnv& env, int64_t milliseconds);
bool IsObject(const LuaValue& value);
LuaValue MakeObject(LuaEnv& env, const std::type_info& type, std::string_view name, LuaObject::Reach reach);
LuaObject::Reach Owning(std::shared_ptr<void> object);
LuaObject::Reach Watching(void* object, std::weak_ptr<const void> alive);
std::shared_ptr<void> Unowned(void* object);

/// Reads a field of a record through `read`, unless the table has none of that name.
void ReadField(const LuaTable& table, std::string_view name, void* field, void (*read)(const LuaValue&, void*));
void LogMismatch(const Failure& failure);

/// The arguments of a call from a script, read one after the other.
class Arguments {
 public:
  explicit Arguments(LuaArgs args) : args_(args) {}

  const LuaValue& Next();
  LuaArgs Rest();
  void ExpectNoMore();

  /// Throws the mismatch again with the number of the argument that was read last.
  [[noreturn]] void Refuse(const Mismatch& mismatch) const;

 private:
  LuaArgs args_;
  size_t read_ = 0;
};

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

template <class T>
LuaValue MakeObject(LuaEnv& env, LuaObject::Reach reach) {
  return MakeObject(env, typeid(T), typeName<T>, std::move(reach));
}

/// Scripts see an object as its own class when that is exported, else as the class it is held by.
template <class T>
LuaValue MakeObject(LuaEnv& env, const T& object, const std::function<LuaObject::Reach(void*)>& reach) {
  if constexpr (std::is_polymorphic_v<T>) {
    void* const whole = const_cast<void*>(dynamic_cast<const void*>(&object));
    if (env.ClassOf(typeid(object))) return MakeObject(env, typeid(object), {}, reach(whole));
  }
  return MakeObject<T>(env, reach(const_cast<T*>(&object)));
}

template <class T>
LuaValue Shared(LuaEnv& env, const std::shared_ptr<T>& object) {
  if (!object) return {};
  if constexpr (!Object<std::remove_const_t<T>>) {
    if (!PlainRecord<std::remove_const_t<T>> || !env.ClassOf(typeid(T))) return ToLua(env, *object);
  }
  return MakeObject(env, *object, [&](void* address) { return Owning(std::shared_ptr<void>(object, address)); });
}

template <class T>
std::shared_ptr<T> Held(const LuaValue& value) {
  return std::static_pointer_cast<T>(ObjectOf(value, typeid(T), typeName<std::remove_const_t<T>>));
}

/// An argument from a script, kept for the length of the call.
template <class T>
struct Argument {
  using Bare = std::remove_cvref_t<T>;
  using Kept = std::conditional_t<std::is_same_v<Bare, std::string_view>, std::string, Bare>;
  explicit Argument(Arguments& args) : kept(FromLua<Kept>(args.Next())) {}
  Kept&& Get() { return std::move(kept); }
  Kept kept;
};
template <class T>
requires Object<std::remove_const_t<T>> ||(!std::is_const_v<T>)struct Argument<T&> {
  explicit Argument(Arguments& args) : kept(Held<T>(args.Next())) {}
  T& Get() { return *kept; }
  std::shared_ptr<T> kept;
};
template <class T>
struct Argument<T*> {
  explicit Argument(Arguments& args) : kept(FromLua<std::shared_ptr<T>>(args.Next())) {}
  T* Get() { return kept.get(); }
  std::shared_ptr<T> kept;
};
template <class T>
struct Argument<std::span<const T>> : Argument<std::vector<T>> {
  using Argument<std::vector<T>>::Argument;
};
/// As the last parameter, LuaArgs takes all the remaining arguments.
template <>
struct Argument<LuaArgs> {
  explicit Argument(Arguments& args) : kept(args.Rest()) {}
  LuaArgs Get() const { return kept; }
  LuaArgs kept;
};

/// The function type of anything callable. A member function takes its object first, as a `Self`.
template <class F, class Self = void>
struct Signature : Signature<decltype(&F::operator())> {};
template <class R, class... Args, bool safe, class Self>
struct Signature<R (*)(Args...) noexcept(safe), Self> {
  using Type = R(Args...);
};
template <class R, class C, class... Args, bool safe, class Self>
struct Signature<R (C::*)(Args...) noexcept(safe), Self> : Signature<R (*)(Self&, Args...)> {};
template <class R, class C, class... Args, bool safe>
struct Signature<R (C::*)(Args...) noexcept(safe), void> : Signature<R (*)(Args...)> {};
template <class R, class C, class... Args, bool safe, class Self>
struct Signature<R (C::*)(Args...) const noexcept(safe), Self> : Signature<R (C::*)(Args...), Self> {};

template <size_t index, class T>
struct Numbered : Argument<T> {
  using Argument<T>::Argument;
};

template <class Type>
struct Caller;
template <class R, class... Args>
struct Caller<R(Args...)> {
  template <size_t... index>
  struct Pack : Numbered<index, Args>... {
    explicit Pack(Arguments& args) try : Numbered
      <index, Args>(args)... { args.ExpectNoMore(); }
    catch (const Mismatch& mismatch) {
      args.Refuse(mismatch);
    }
  };

  template <class F>
  static LuaValue Call(F&& function, LuaEnv& env, LuaArgs args) {
    return Call(function, env, Arguments(args), std::index_sequence_for<Args...>{});
  }

  template <class F, size_t... index>
  static LuaValue Call(F& function, [[maybe_unused]] LuaEnv& env, Arguments args, std::index_sequence<index...>) {
    Pack<index...> pack(args);
    if constexpr (std::is_void_v<R>) {
      std::invoke(function, static_cast<Numbered<index, Args>&>(pack).Get()...);
      return {};
    } else {
      return ToLua(env, std::invoke(function, static_cast<Numbered<index, Args>&>(pack).Get()...));
    }
  }

  static std::function<R(Args...)> FromScript(LuaFunction function) {
    return [function = std::move(function)](Args... args) -> R {
      [[maybe_unused]] const LuaValue answer = function(args...);
      if constexpr (!std::is_void_v<R>) {
        if (answer.IsNil()) return R{};
        auto result = answer.template As<R>();
        if (result) return *std::move(result);
        LogMismatch(result.error());
        return R{};
      }
    };
  }
};

template <class Self = void, class F>
LuaNative Native(F function) {
  return [function = std::move(function)](LuaEnv& env, LuaArgs args) mutable {
    return Caller<typename Signature<F, Self>::Type>::Call(function, env, args);
  };
}

/// Whether a field is worth a script's look. What is not, such as a mutex or a variant, is left out of its record.
template <class T>
concept Visible =
    !std::is_array_v<T> && !isA<T, std::variant> && (Service<T> || !Object<T> || std::is_copy_constructible_v<T>);

/// Whether a script can make a value for such a field.
template <class T>
concept Writable = std::is_same_v<T, std::string> || isA<T, std::function> || isA<T, std::shared_ptr> ||
    (!Pointer<T> && !Text<T> && !Object<T> && !Callable<T> && !isA<T, std::weak_ptr> && std::is_copy_assignable_v<T>);

template <class T>
void ReadInto(const LuaValue& value, void* field) {
  *static_cast<T*>(field) = FromLua<T>(value);
}

template <class T>
T ReadRecord(const LuaTable& table) {
  T record{};
  ForEachField(record, [&]<class Field>(std::string_view name, Field& field) {
    if constexpr (Writable<Field>) ReadField(table, name, &field, &ReadInto<Field>);
  });
  return record;
}

template <class T>
T ReadContainer(const LuaTable& table) {
  T items{};
  if constexpr (requires { typename T::mapped_type; }) {
    table.ForEach([&](const LuaValue& key, const LuaValue& value) {
      items.emplace(FromLua<typename T::key_type>(key), FromLua<typename T::mapped_type>(value));
    });
  } else if constexpr (requires { std::tuple_size<T>::value; }) {
    for (size_t i = 0; i < items.size(); ++i) items[i] = FromLua<typename T::value_type>(table.Get(i + 1));
  } else {
    for (const LuaValue& value : table.List()) items.insert(items.end(), FromLua<typename T::value_type>(value));
  }
  return items;
}

}  // namespace lua_detail

/// Calls a member function of `self` with a script's arguments. Throws a LuaError for those that do not fit.
template <class Method, class T>
LuaValue CallFromLua(Method method, T& self, LuaEnv& env, LuaArgs args) {
  return lua_detail::Caller<typename lua_detail::Signature<Method>::Type>::Call(std::bind_front(method, &self), env,
                                                                                args);
}

/// Lends an object to scripts for as long as `alive` has not expired.
template <class T>
LuaValue LendToLua(LuaEnv& env, const T& object, const std::weak_ptr<const void>& alive) {
  return lua_detail::MakeObject(env, object, [&](void* address) { return lua_detail::Watching(address, alive); });
}

template <class T>
LuaValue ToLua([[maybe_unused]] LuaEnv& env, const T& value) {
  using namespace lua_detail;
  if constexpr (std::is_same_v<T, std::nullopt_t> || std::is_null_pointer_v<T>) {
    return {};
  } else if constexpr (Wrapper<T>) {
    return ToLua(env, value.ToScript());
  } else if constexpr (SelfConverting<T>) {
    return value.ToScript(env);
  } else if constexpr (std::is_enum_v<T>) {
    return static_cast<int64_t>(value);
  } else if constexpr (std::is_arithmetic_v<T> || std::is_base_of_v<LuaRef, T> || std::is_same_v<T, LuaValue>) {
    return value;
  } else if constexpr (Date<T>) {
    return FromDate(env, value.time_since_epoch().count() * 1000 * T::period::num / T::period::den);
  } else if constexpr (Chrono<T>) {
    return FromSeconds(static_cast<double>(value.count()) * T::period::num / T::period::den);
  } else if constexpr (Text<T>) {
    return std::string_view(value);
  } else if constexpr (Callable<T>) {
    if constexpr (isA<T, std::function>) {
      if (!value) return {};
    }
    return env.NewFunction("function", Native(value));
  } else if constexpr (isA<T, boost::system::result>) {
    if (!value) throw LuaError(value.error().reason);
    if constexpr (!std::is_void_v<typename T::value_type>) return ToLua(env, *value);
    return {};
  } else if constexpr (isA<T, std::shared_ptr>) {
    return Shared(env, value);
  } else if constexpr (isA<T, std::weak_ptr>) {
    const auto held = value.lock();
    return held ? LendToLua(env, *held, value) : LuaValue();
  } else if constexpr (Pointer<T> || isA<T, std::optional>) {
    return value ? ToLua(env, *value) : LuaValue();
  } else if constexpr (Service<T>) {
    return MakeObject<T>(env, [] { return Unowned(static_cast<T*>(T::Find())); });
  } else if constexpr (requires { value.weak_from_this(); }) {
    return LendToLua(env, value, value.weak_from_this());
  } else if constexpr (Object<T>) {
    static_assert(std::is_copy_constructible_v<T>,
                  "Scripts could not tell when this object dies: give them a shared_ptr, a field or LendToLua");
    return MakeObject<T>(env, Owning(std::make_shared<T>(value)));
  } else {
    const LuaTable table = env.NewTable();
    if constexpr (isA<T, std::pair>) {
      table.Set(1, value.first);
      table.Set(2, value.second);
    } else if constexpr (requires { typename T::mapped_type; }) {
      for (const auto& [key, item] : value) table.Set(ToLua(env, key), item);
    } else if constexpr (Container<T>) {
      int64_t index = 0;
      for (const auto& item : value) table.Set(++index, item);
    } else {
      ForEachField(value, [&]<class Field>(std::string_view name, const Field& field) {
        if constexpr (Visible<Field>) table.Set(name, field);
      });
    }
    return table;
  }
}

template <class T>
T FromLua(const LuaValue& value) {
  using namespace lua_detail;
  if constexpr (Wrapper<T>) {
    T wrapper{};
    wrapper.FromScript(FromLua<std::remove_cvref_t<decltype(wrapper.ToScript())>>(value));
    return wrapper;
  } else if constexpr (SelfConverting<T>) {
    T converted{};
    converted.FromScript(value);
    return converted;
  } else if constexpr (std::is_same_v<T, LuaValue>) {
    return value;
  } else if constexpr (std::is_same_v<T, bool>) {
    return BoolOf(value);
  } else if constexpr (std::is_enum_v<T>) {
    return static_cast<T>(FromLua<std::underlying_type_t<T>>(value));
  } else if constexpr (std::is_integral_v<T>) {
    // Scripts have no unsigned numbers: the upper half of a uint64 travels as the negative ones.
    using Limits = std::numeric_limits<std::conditional_t<sizeof(T) == sizeof(int64_t), int64_t, T>>;
    return static_cast<T>(IntegerOf(value, Limits::min(), Limits::max()));
  } else if constexpr (std::is_floating_point_v<T>) {
    return static_cast<T>(NumberOf(value));
  } else if constexpr (Date<T>) {
    return T(typename T::duration(DateOf(value) * T::period::den / (1000 * T::period::num)));
  } else if constexpr (Chrono<T>) {
    return T(static_cast<typename T::rep>(SecondsOf(value) * T::period::den / T::period::num));
  } else if constexpr (std::is_same_v<T, std::string>) {
    return TextOf(value);
  } else if constexpr (std::is_same_v<T, LuaTable>) {
    return value.IsNil() ? T{} : TableOf(value);
  } else if constexpr (std::is_same_v<T, LuaFunction>) {
    return value.IsNil() ? T{} : FunctionOf(value);
  } else if constexpr (isA<T, std::function>) {
    return value.IsNil() ? T{} : Caller<typename Signature<T>::Type>::FromScript(FunctionOf(value));
  } else if constexpr (isA<T, std::optional>) {
    return value.IsNil() ? T{} : T{FromLua<typename T::value_type>(value)};
  } else if constexpr (isA<T, std::shared_ptr>) {
    using Element = std::remove_const_t<typename T::element_type>;
    if constexpr (!Object<Element>) {
      if (!value.IsNil() && !IsObject(value)) return std::make_shared<Element>(FromLua<Element>(value));
    }
    return value.IsNil() ? nullptr : Held<Element>(value);
  } else if constexpr (isA<T, std::pair>) {
    const LuaTable table = TableOf(value);
    return {FromLua<typename T::first_type>(table.Get(1)), FromLua<typename T::second_type>(table.Get(2))};
  } else if constexpr (Container<T>) {
    return ReadContainer<T>(TableOf(value));
  } else if constexpr (PlainRecord<T>) {
    if constexpr (std::is_copy_constructible_v<T>) {
      if (IsObject(value)) return *Held<T>(value);
    }
    return ReadRecord<T>(TableOf(value));
  } else {
    return *Held<T>(value);
  }
}

template <class... Args>
Result<LuaValue> LuaFunction::Call(const Args&... args) const {
  [[maybe_unused]] LuaEnv* const env = Env();
  if (!env) return First({});
  const std::initializer_list<LuaValue> values{ToLua(*env, args)...};
  return First({values.begin(), values.size()});
}

template <class... Args>
LuaValue LuaFunction::operator()(const Args&... args) const {
  [[maybe_unused]] LuaEnv* const env = Env();
  if (!env) return {};
  const std::initializer_list<LuaValue> values{ToLua(*env, args)...};
  return Logged({values.begin(), values.size()});
}

template <class T>
void LuaTable::Set(const LuaValue& key, const T& value) const {
  if (LuaEnv* const env = Env()) SetValue(key, ToLua(*env, value));
}

template <class T>
Result<T> LuaValue::As() const {
  try {
    return Result<T>(boost::system::in_place_value, FromLua<T>(*this));
  } catch (const LuaError& error) {
    return Result<T>(boost::system::in_place_error, Fail("{0}", error.what()));
  }
}

template <class T>
T LuaValue::Or(T fallback) const {
  if (IsNil()) return fallback;
  auto result = As<T>();
  return result ? *std::move(result) : std::move(fallback);
}

}  // namespace vextor
