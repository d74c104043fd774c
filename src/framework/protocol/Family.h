// Compiles the codec of a family of records. Only the family's .cpp includes this, and names each of its records and
// enums once:
//
//   MessageFamily MailMessages() { return Family<MailReadState, MailInfo, GameMessage_CGReadMail>(); }
#pragma once

#include "framework/protocol/Costs.h"
#include "framework/protocol/RecordCodec.h"

namespace vextor {

/// An enum's values are found by trying the numbers from -32 to 127. Its family names those that lie further out.
template <class Enum>
inline constexpr std::array<Enum, 0> farValues{};

namespace family_detail {

template <class T>
consteval FieldType Describe(uint32_t number, FieldLabel label, int32_t fallback = 0) {
  FieldType field{.number = number, .label = label, .kind = kindOf<T>, .fallback = fallback};
  if constexpr (kindOf<T> == FieldKind::Record || kindOf<T> == FieldKind::Enum) field.type = &TypeOf<T>;
  return field;
}

template <class Field>
constexpr auto described = nullptr;
template <uint32_t number, class T, int32_t fallback>
constexpr FieldType described<Optional<number, T, fallback>> = Describe<T>(number, FieldLabel::Optional, fallback);
template <uint32_t number, class T>
constexpr FieldType described<Required<number, T>> = Describe<T>(number, FieldLabel::Required);
template <uint32_t number, class T>
constexpr FieldType described<Repeated<number, T>> = Describe<T>(number, FieldLabel::Repeated);

template <class T, size_t... index>
consteval auto DescribeFields(std::index_sequence<index...>) {
  static_assert(std::is_same_v<boost::pfr::tuple_element_t<sizeof...(index), T>, Undeclared>,
                "a record ends with its Undeclared");
  std::array<FieldType, sizeof...(index)> fields{described<boost::pfr::tuple_element_t<index, T>>...};
  constexpr uint32_t largestNumber = 2047;
  for (size_t i = 0; i != fields.size(); ++i) {
    fields[i].name = fieldNames<T>[i];
    if (fields[i].number <= (i ? fields[i - 1].number : 0) || fields[i].number > largestNumber)
      throw "field numbers ascend from 1 to at most 2047";
  }
  return fields;
}

template <class T>
constexpr auto fields = DescribeFields<T>(std::make_index_sequence<fieldCount<T> - 1>{});

/// The compiler's text of all the values at once, which costs a fraction of asking for each name: enumerators appear as
/// "vextor::DONATE_HERO", other numbers as "(vextor::DonateType)4".
template <class Enum, Enum... value>
consteval const char* TextOfValues() {
  return __PRETTY_FUNCTION__;
}

/// The declared ones among some numbers, with copies of their names.
struct FoundValues {
  template <class Enum, Enum... value>
  static consteval FoundValues Among() {
    constexpr int32_t numbers[] = {value...};
    const char* text = TextOfValues<Enum, value...>();
    for (int equals = 0; equals < 2;) equals += *text++ == '=';  // "[with Enum = X; Enum ...value = {"
    FoundValues found;
    for (const int32_t number : numbers) {
      const char* name = text;
      bool declared = true;
      for (; *text != ',' && *text != '}' && *text != '>'; ++text) {
        if (*text == ':') name = text + 1;
        if (*text == '(') declared = false;
      }
      if (declared) {
        found.numbers[found.count] = number;
        found.starts[found.count++] = found.length;
        while (name != text) found.letters[found.length++] = *name++;
        ++found.length;
      }
      ++text;
    }
    return found;
  }

  int32_t numbers[160]{};
  size_t starts[160]{}, count = 0, length = 0;
  char letters[4096]{};
};

template <class Enum, size_t... near, size_t... far>
consteval FoundValues FindValues(std::index_sequence<near...>, std::index_sequence<far...>) {
  return FoundValues::Among<Enum, static_cast<Enum>(static_cast<int32_t>(near) - 32)..., farValues<Enum>[far]...>();
}

template <class Enum>
constexpr FoundValues found = FindValues<Enum>(std::make_index_sequence<160>{},
                                               std::make_index_sequence<farValues<Enum>.size()>{});

template <class Enum>
constexpr reflect_detail::Name<found<Enum>.length> valueNames{{found<Enum>.letters, found<Enum>.length}};

template <class Enum>
constexpr auto values = [] {
  std::array<EnumValue, found<Enum>.count> values{};
  for (size_t i = 0; i != values.size(); ++i)
    values[i] = {valueNames<Enum>.letters + found<Enum>.starts[i], found<Enum>.numbers[i]};
  return values;
}();

/// Unlike typeName, this keeps the records that T is nested in.
template <class T>
consteval std::string_view NestedName() {
  constexpr std::string_view text = reflect_detail::TextOfType<T>(), space = "vextor::";
  const size_t start = text.rfind(space) + space.size();
  return text.substr(start, text.size() - 1 - start);
}
template <class T>
constexpr reflect_detail::Name<NestedName<T>().size()> name{NestedName<T>()};

template <class T>
constexpr ProtocolType type = [] {
  ProtocolType type{.name = name<T>.View(),
                    .identity = &typeid(T),
                    .size = sizeof(T),
                    .create = []() -> void* { return new T{}; },
                    .destroy = [](void* value) { delete static_cast<T*>(value); }};
  if constexpr (std::is_enum_v<T>) {
    type.values = values<T>;
  } else {
    type.fields = fields<T>;
    type.read = ReadRecord<T>;
    type.write = WriteRecord<T>;
  }
  if constexpr (Message<T> && !requires { T::onlySent; }) type.id = T::messageId;
  return type;
}();

template <class T>
bool Spends([[maybe_unused]] std::string_view body) {
  if constexpr (SpendingSometimes<T>) {
    const Result<T> request = Decode<T>(body);
    return request && T::spendsIf(*request);
  }
  return true;
}

template <class T>
void NoteCost() {
  if constexpr (Spending<T>) {
    Cost& cost = Costs()[T::messageId];
    cost.spends = Spends<T>;
    if constexpr (requires { T::otherAnswers; }) cost.otherAnswers = T::otherAnswers;
  }
}

}  // namespace family_detail

/// Defines what Linked<T> declares.
template <class T>
struct Listed {
  static constexpr const ProtocolType* type = &family_detail::type<T>;
  [[gnu::used]] friend const ProtocolType& ListedInItsFamily(Linked<T>) { return *type; }
};

template <class... Types>
MessageFamily Family() {
  (static_cast<void>(Listed<Types>::type), ...);
  (family_detail::NoteCost<Types>(), ...);
  static const ProtocolType* const types[] = {&ListedInItsFamily(Linked<Types>{})...};
  return {types};
}

/// For the records that the battle logic reads and writes.
template <class... Types>
MessageFamily BattleFamily() {
  return {Family<Types...>().types, true};
}

}  // namespace vextor
