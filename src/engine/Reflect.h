// Walks the fields of a plain struct, with their names, at compile time. The protocol codec, the JSON reader and
// writer and the script binding are each one template over this walk.
#pragma once

#include <boost/pfr/core.hpp>
#include <boost/pfr/tuple_size.hpp>

#include <array>
#include <string_view>
#include <type_traits>
#include <utility>

namespace vextor {

/// A struct without constructors, base classes or private fields.
template <class T>
concept Record = std::is_class_v<T> && std::is_aggregate_v<T> && !requires {
  std::tuple_size<T>::value;
};

template <Record T>
inline constexpr size_t fieldCount = boost::pfr::tuple_size_v<T>;

namespace reflect_detail {

// Names are read from the compiler's own text of a function whose template argument is the thing to be named.

/// Lends a T an address at compile time without ever constructing one.
template <class T>
union Specimen {
  constexpr Specimen() : nothing{} {}
  constexpr ~Specimen() {}
  char nothing;
  T value;
};
template <class T>
inline const Specimen<T> specimen;

/// A pointer to a field is accepted as a template argument only inside a class.
template <class T>
struct Address {
  const T* pointer;
};
template <class T>
Address(const T*) -> Address<T>;

template <auto value>
consteval auto TextOfValue() {
  return std::string_view{__PRETTY_FUNCTION__};
}
template <class T>
consteval auto TextOfType() {
  return std::string_view{__PRETTY_FUNCTION__};
}

consteval std::string_view LastIdentifier(std::string_view text) {
  constexpr std::string_view letters = "abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789_";
  text = text.substr(0, text.find_last_of(letters) + 1);
  return text.substr(text.find_last_not_of(letters) + 1);
}

/// A copy of just the name, so that the compiler's long text stays out of the program.
template <size_t size>
struct Name {
  consteval explicit Name(std::string_view name) { name.copy(letters, size); }
  constexpr std::string_view View() const { return {letters, size}; }
  char letters[size + 1]{};
};

template <auto value>
inline constexpr Name<LastIdentifier(TextOfValue<value>()).size()> valueName{LastIdentifier(TextOfValue<value>())};
template <class T>
inline constexpr Name<LastIdentifier(TextOfType<T>()).size()> typeName{LastIdentifier(TextOfType<T>())};

template <class T, size_t... index>
consteval std::array<std::string_view, sizeof...(index)> FieldNames(std::index_sequence<index...>) {
  return {valueName<Address{&boost::pfr::get<index>(specimen<T>.value)}>.View()...};
}

template <class Enum, int first, int... offset>
consteval std::array<std::string_view, sizeof...(offset)> EnumNames(std::integer_sequence<int, offset...>) {
  return {valueName<static_cast<Enum>(first + offset)>.View()...};
}

}  // namespace reflect_detail

// All names below are followed by a zero byte, so their data() can be handed to C.

/// The names of T's fields in the order of their declaration.
template <Record T>
inline constexpr auto fieldNames = reflect_detail::FieldNames<T>(std::make_index_sequence<fieldCount<T>>{});

/// The name of a class or enum without its namespaces: typeName<vextor::MailInfo> is "MailInfo".
template <class T>
inline constexpr std::string_view typeName = reflect_detail::typeName<T>.View();

/// The name of a member, function or enumerator: nameOf<&ServerMailList::SetRead> is "SetRead".
template <auto value>
inline constexpr std::string_view nameOf = reflect_detail::valueName<value>.View();

/// The names of the enumerators from `first` to `last`; where a number has none, its digits stand in.
template <auto first, decltype(first) last>
inline constexpr auto enumNames = reflect_detail::EnumNames<decltype(first), static_cast<int>(first)>(
    std::make_integer_sequence<int, static_cast<int>(last) - static_cast<int>(first) + 1>{});

/// Calls visit(name, field) for every field of the record, in the order of their declaration.
template <class T, class Visit>
requires Record<std::remove_const_t<T>>
constexpr void ForEachField(T& record, Visit&& visit) {
  size_t index = 0;
  boost::pfr::for_each_field(record, [&](auto& field) { visit(fieldNames<std::remove_const_t<T>>[index++], field); });
}

}  // namespace vextor
