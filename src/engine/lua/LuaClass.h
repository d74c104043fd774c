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

/// One exported class, apart from any environment.
struct LuaClassInfo {
  /// Both take the object first, which is nil when a script goes through the class. `set` may be empty.
  struct Property {
    LuaNative get, set;
  };

  void AddFunction(std::string_view name, LuaNative function);
  void AddProperty(std::string_view name, LuaNative get, LuaNative set);
  void AddConstant(std::string_view name, LuaValue value);

  /// Its own or a base's; null when there is none.
  const Property* FindProperty(std::string_view name) const;

  std::string name;
  const std::type_info* type = nullptr;
  std::map<std::string, std::vector<LuaNative>, std::less<>> functions;  ///< of one name: the first that fits runs
  std::map<std::string, Property, std::less<>> properties;
  std::map<std::string, LuaValue, std::less<>> constants;
  std::vector<LuaNative> constructors;
  std::shared_ptr<void> (*copy)(const void*) = nullptr;  ///< of a plain record only
  std::shared_ptr<const LuaClassInfo> base;
  void* (*toBase)(void*) = nullptr;
};

namespace lua_detail {

template <class V>
auto* PartIn(V& field) {
  if constexpr (isA<std::remove_const_t<V>, std::unique_ptr>) {
    return field.get();
  } else {
    return &field;
  }
}

/// Compiled once for each type of field, whatever its class.
template <class V>
void AddField(LuaClassInfo& info, std::string_view name, V& (*of)(void*)) {
  using Part = std::remove_cvref_t<decltype(*PartIn(std::declval<V&>()))>;
  const auto owner = [type = info.type, name = info.name](const LuaValue& self) { return ObjectOf(self, *type, name); };
  LuaNative set;
  if constexpr (!std::is_const_v<V> && Writable<V>) {
    set = [=](LuaEnv&, LuaArgs args) {
      V value = FromLua<V>(args[1]);
      of(owner(args[0]).get()) = std::move(value);
      return LuaValue();
    };
  }
  const auto get = [=](LuaEnv& env, LuaArgs args) -> LuaValue {
    const auto self = owner(args[0]);
    if (!PartIn(of(self.get()))) return {};
    if constexpr (!Object<Part>) {
      if (!PlainRecord<Part> || !env.ClassOf(typeid(Part))) return ToLua(env, of(self.get()));
    }
    // The part is looked for in its owner at each use, so it cannot be reached after either has gone.
    return MakeObject<Part>(env, [=, self = args[0]] {
      const auto held = owner(self);
      return std::shared_ptr<void>(held, const_cast<Part*>(PartIn(of(held.get()))));
    });
  };
  info.AddProperty(name, get, std::move(set));
}

}  // namespace lua_detail

template <class T>
class LuaClass;

/// The classes that an environment is given. It is filled once and serves every environment made afterwards.
class LuaExports {
 public:
  /// Exporting a class again adds to it. A Single gets its `Instance` by itself. A plain record needs no export to
  /// travel as a table; with one, scripts also see its fields where it is shared, and make one as `IntArg{intValue=3}`.
  template <class T>
  LuaClass<T> Export() {
    return LuaClass<T>(*this);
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
      Static("Instance", [] { return static_cast<T*>(T::Find()); });
    } else if constexpr (lua_detail::PlainRecord<T> && !std::is_empty_v<T>) {
      RecordFields(std::make_index_sequence<fieldCount<T>>{});
    }
  }

  /// Functions and fields, static or not, and enumerators, each under its own name. A const field is read-only.
  template <auto... members>
  LuaClass& Members() {
    (Member<members>(), ...);
    return *this;
  }

  /// For overloads, default arguments and what scripts call by another name. A lambda that takes a T& first is a
  /// member function. Of several functions with one name, a call runs the first that its arguments fit.
  template <class F>
  LuaClass& Function(std::string_view name, F function) {
    using Self = std::conditional_t<std::is_member_function_pointer_v<F>, T, void>;
    info_.AddFunction(name, lua_detail::Native<Self>(std::move(function)));
    return *this;
  }

  /// Read as `object.name`; `get` is a member function or a lambda that takes the object.
  template <class Get>
  LuaClass& Property(std::string_view name, Get get) {
    using Self = std::conditional_t<std::is_member_function_pointer_v<Get>, T, void>;
    info_.AddProperty(name, lua_detail::Native<Self>(std::move(get)), {});
    return *this;
  }

  /// Read as `Class.name`; `get` takes nothing.
  template <class Get>
  LuaClass& Static(std::string_view name, Get get) {
    info_.AddProperty(name, lua_detail::Native([get](LuaArgs) -> decltype(auto) { return get(); }), {});
    return *this;
  }

  LuaClass& Constant(std::string_view name, LuaValue value) {
    info_.AddConstant(name, std::move(value));
    return *this;
  }

  /// The enumerators with the numbers from `first` to `last`.
  template <auto last, int first = 0>
  requires std::is_enum_v<T> LuaClass& Values() {
    for (int number = first; const std::string_view name : enumNames<static_cast<T>(first), last>) {
      if (name.front() > '9') Constant(name, number);  // a number without an enumerator is named by its digits
      ++number;
    }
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
    info_.constructors.push_back(lua_detail::Native(std::move(make)));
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
  template <auto member>
  void Member() {
    using Kind = decltype(member);
    if constexpr (std::is_enum_v<Kind>) {
      Constant(nameOf<member>, static_cast<int64_t>(member));
    } else if constexpr (std::is_member_object_pointer_v<Kind>) {
      lua_detail::AddField(
          info_, nameOf<member>, +[](void* self) -> auto& { return static_cast<T*>(self)->*member; });
    } else if constexpr (std::is_member_function_pointer_v<Kind> || lua_detail::Callable<Kind>) {
      Function(nameOf<member>, member);
    } else {
      StaticField(nameOf<member>, member);
    }
  }

  template <size_t... index>
  void RecordFields(std::index_sequence<index...>) {
    (lua_detail::AddField(
         info_, fieldNames<T>[index],
         +[](void* self) -> auto& { return boost::pfr::get<index>(*static_cast<T*>(self)); }),
     ...);
    if constexpr (std::is_copy_constructible_v<T>) {
      info_.copy = [](const void* record) -> std::shared_ptr<void> {
        return std::make_shared<T>(*static_cast<const T*>(record));
      };
    }
    info_.constructors = {lua_detail::Native([](const LuaValue& fields) {
      return std::make_shared<T>(fields.IsNil() ? T{} : lua_detail::ReadRecord<T>(lua_detail::TableOf(fields)));
    })};
  }

  template <class V>
  void StaticField(std::string_view name, V* field) {
    LuaNative set;
    if constexpr (lua_detail::Writable<V>)
      set = lua_detail::Native([field](LuaValue, V value) { *field = std::move(value); });
    info_.AddProperty(
        name, [field](LuaEnv& env, LuaArgs) { return ToLua(env, *field); }, std::move(set));
  }

  LuaExports& exports_;
  LuaClassInfo& info_;
};

}  // namespace vextor
