// What scripts may use of the client. Members are named once, as themselves:
//
//   exports.Export<ServerMailList>().Members<&ServerMailList::SetRead, &ServerMailList::unread>();
//
// A script then writes `list:SetRead(guid)` and `list.unread`, and for what is static `ServerMailList.Limit()`.
#pragma once

#include <map>
#include <typeindex>

#include "engine/lua/LuaConvert.h"

namespace vextor {

namespace lua_detail {

/// How scripts use a field of some type in an object that they hold.
struct FieldAccess {
  FieldGetter get = nullptr;             ///< gives a copy; null for a field that is always seen as an object
  FieldSetter set = nullptr;             ///< null for one that cannot be written
  const std::type_info* part = nullptr;  ///< of a field that can be seen as an object
  std::string_view partName;
  void* (*follow)(void* field) = nullptr;  ///< of a unique_ptr
};

template <class V>
void* Follow(void* field) {
  return const_cast<void*>(static_cast<const void*>(static_cast<V*>(field)->get()));
}

template <class V>
consteval FieldAccess AccessTo() {
  using Bare = std::remove_const_t<V>;
  FieldAccess access;
  if constexpr (isA<Bare, std::unique_ptr>) {
    access = AccessTo<const typename Bare::element_type>();
    access.follow = Follow<Bare>;
  } else {
    access.set = setterOf<V>;
    if constexpr (!Object<Bare>) access.get = GetField<Bare>;
    if constexpr (Object<Bare> || (PlainRecord<Bare> && !Wrapper<Bare> && !SelfConverting<Bare>)) {
      access.part = &typeid(Bare);
      access.partName = typeName<Bare>;
    }
  }
  return access;
}

template <class V>
inline constexpr FieldAccess accessTo = AccessTo<V>();

template <class T, class = std::make_index_sequence<fieldCount<T>>>
struct AccessToRecord;
template <class T, size_t... index>
struct AccessToRecord<T, std::index_sequence<index...>> {
  static constexpr const FieldAccess* fields[] = {&accessTo<typename FieldsOf<T>::template Type<index>>...};
};

template <class T, auto member>
void* FieldOf(void* self) {
  return const_cast<void*>(static_cast<const void*>(&(static_cast<T*>(self)->*member)));
}

/// One name of `Members`. Which of these are set tells its kind.
struct Member {
  std::string_view name;
  const Binding* binding = nullptr;    ///< a function, to which `address` points
  const FieldAccess* field = nullptr;  ///< a field: a static one at `address`, or else found by `of`
  const void* address = nullptr;
  void* (*of)(void* self) = nullptr;
  int64_t number = 0;  ///< an enumerator
};

template <auto value>
inline constexpr auto constant = value;

template <class T, auto member>
consteval Member MemberOf() {
  using Kind = decltype(member);
  if constexpr (std::is_enum_v<Kind>) {
    return {.name = nameOf<member>, .number = static_cast<int64_t>(member)};
  } else if constexpr (std::is_member_object_pointer_v<Kind>) {
    using V = std::remove_reference_t<decltype(std::declval<T&>().*member)>;
    return {.name = nameOf<member>, .field = &accessTo<V>, .of = FieldOf<T, member>};
  } else if constexpr (std::is_member_function_pointer_v<Kind>) {
    return {.name = nameOf<member>, .binding = &Bound<Kind, T>::binding, .address = &constant<member>};
  } else if constexpr (Callable<Kind>) {
    return {.name = nameOf<member>, .binding = &Bound<Kind>::binding, .address = &constant<member>};
  } else {
    return {.name = nameOf<member>, .field = &accessTo<std::remove_pointer_t<Kind>>, .address = member};
  }
}

template <class T>
std::shared_ptr<void> NewRecord() {
  return Adopt(new T{}, Delete<T>);
}

}  // namespace lua_detail

/// One exported class, apart from any environment.
struct LuaClassInfo {
  /// Both take the object first, which is nil when a script goes through the class. `set` may be empty.
  struct Property {
    LuaNative get, set;
  };

  // What LuaClass calls. `function` is of the type that the binding is for, and is copied.
  void AddMembers(const lua_detail::Member* members, size_t count);
  void AddFunction(std::string_view name, const lua_detail::Binding& binding, const void* function);
  void AddProperty(std::string_view name, const lua_detail::Binding& binding, const void* function);
  void AddStatic(std::string_view name, const lua_detail::Binding& binding, const void* function);
  void AddFactory(const lua_detail::Binding& binding, const void* function);
  void AddConstant(std::string_view name, LuaValue value);
  void AddEnumerators(const std::string_view* names, int first, int last);
  void AddInstance(void* (*find)());
  void AddRecord(const lua_detail::RecordShape& shape, const lua_detail::FieldAccess* const* fields,
                 std::shared_ptr<void> (*make)());

  /// Its own or a base's; null when there is none.
  const Property* FindProperty(std::string_view name) const;

  std::string name;
  const std::type_info* type = nullptr;
  std::map<std::string, std::vector<LuaNative>, std::less<>> functions;  ///< of one name: the first that fits runs
  std::map<std::string, Property, std::less<>> properties;
  std::map<std::string, LuaValue, std::less<>> constants;
  std::vector<LuaNative> constructors;
  std::shared_ptr<void> (*copy)(const void*) = nullptr;  ///< of a plain record only
  void* (*findInstance)() = nullptr;                     ///< of a service only
  std::shared_ptr<const LuaClassInfo> base;
  void* (*toBase)(void*) = nullptr;
};

template <class T>
class LuaClass;

/// The classes that an environment is given. It is filled once and serves every environment made afterwards.
class LuaExports {
 public:
  /// Exporting a class again adds to it. A Single gets its `Instance` by itself, and its static functions
  /// refuse a script while there is none.
  /// A plain record needs no export to
  /// travel as a table; with one, scripts also see its fields where it is shared, and make one as `IntArg{intValue=3}`.
  template <class T>
  LuaClass<T> Export() {
    return LuaClass<T>(*this);
  }

  /// Several plain records: those that events carry.
  template <class... T>
  void Records() {
    (Export<T>(), ...);
  }

  /// A table of functions that belong to no class.
  LuaClass<void> Export(std::string_view name);

  const auto& Classes() const { return classes_; }

 private:
  template <class>
  friend class LuaClass;
  const std::shared_ptr<LuaClassInfo>& Info(std::string_view name, const std::type_info* type);

  std::map<std::string, std::shared_ptr<LuaClassInfo>, std::less<>> classes_;
};

template <class T>
class LuaClass {
 public:
  LuaClass(LuaExports& exports, std::string_view name) : exports_(exports), info_(*exports.Info(name, nullptr)) {}

  explicit LuaClass(LuaExports& exports) : exports_(exports), info_(*exports.Info(typeName<T>, &typeid(T))) {
    if constexpr (lua_detail::Service<T>) {
      info_.AddInstance(lua_detail::FindService<T>);
    } else if constexpr (lua_detail::PlainRecord<T> && !std::is_empty_v<T>) {
      using namespace lua_detail;
      info_.AddRecord(FieldsOf<T>::shape, AccessToRecord<T>::fields, NewRecord<T>);
      if constexpr (std::is_copy_constructible_v<T>) info_.copy = Copy<T>;
    }
  }

  /// Functions and fields, static or not, and enumerators, each under its own name. A const field is read-only.
  template <auto... members>
  LuaClass& Members() {
    static constexpr lua_detail::Member list[] = {lua_detail::MemberOf<T, members>()...};
    info_.AddMembers(list, sizeof...(members));
    return *this;
  }

  /// For overloads, default arguments and what scripts call by another name. A lambda that takes a T& first is a
  /// member function. Of several functions with one name, a call runs the first that its arguments fit.
  template <class F>
  LuaClass& Function(std::string_view name, F function) {
    info_.AddFunction(name, lua_detail::Bound<F, T>::binding, &function);
    return *this;
  }

  /// Read as `object.name`; `get` is a member function or a lambda that takes the object.
  template <class Get>
  LuaClass& Property(std::string_view name, Get get) {
    info_.AddProperty(name, lua_detail::Bound<Get, T>::binding, &get);
    return *this;
  }

  /// The same, and written through `set`, which takes the object and the value.
  template <class Get, class Set>
  LuaClass& Property(std::string_view name, Get get, Set set) {
    Property(name, get);
    info_.properties[std::string(name)].set = lua_detail::Native(lua_detail::Bound<Set, T>::binding, &set);
    return *this;
  }

  /// Read as `Class.name`; `get` takes nothing.
  template <class Get>
  LuaClass& Static(std::string_view name, Get get) {
    info_.AddStatic(name, lua_detail::Bound<Get>::binding, &get);
    return *this;
  }

  LuaClass& Constant(std::string_view name, LuaValue value) {
    info_.AddConstant(name, std::move(value));
    return *this;
  }

  /// The enumerators with the numbers from `first` to `last`.
  template <auto last, int first = 0>
  requires std::is_enum_v<T> LuaClass& Values() {
    info_.AddEnumerators(enumNames<static_cast<T>(first), last>.data(), first, static_cast<int>(last));
    return *this;
  }

  /// Scripts make objects by calling the class: `Dice(6)`.
  template <class... Args>
  LuaClass& Constructor() {
    return Factory([](Args... args) { return std::make_shared<T>(args...); });
  }

  /// The same with any function in place of a constructor.
  template <class F>
  LuaClass& Factory(F make) {
    info_.AddFactory(lua_detail::Bound<F>::binding, &make);
    return *this;
  }

  /// A T has all that is exported of Parent, and is accepted where a Parent is asked for.
  template <class Parent>
  LuaClass& Base() {
    info_.base = exports_.Info(typeName<Parent>, &typeid(Parent));
    info_.toBase = [](void* object) -> void* { return static_cast<Parent*>(static_cast<T*>(object)); };
    return *this;
  }

 private:
  LuaExports& exports_;
  LuaClassInfo& info_;
};

}  // namespace vextor
