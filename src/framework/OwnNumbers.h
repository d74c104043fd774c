// The names of numbers that a subject has of its own. Events, pages, popups, red dots and modes are numbers, and those
// that the game has long known stand in a list beside their enum. The next one is a constant in its subject's headers,
// so that nobody else is compiled for it, and the door tells its name (Client::Name):
//
//   inline constexpr MessageDefine OnBreadBaked{1201};
#pragma once

#include <map>
#include <string>
#include <typeindex>

namespace vextor {

class OwnNumbers {
 public:
  using Names = std::map<int, std::string>;

  /// Those of the client; none while there is no client.
  template <class Id>
  static const Names& Of() {
    return Find(typeid(Id));
  }

  /// Empty for a number to which no door has given a name.
  template <class Id>
  static std::string_view NameOf(Id number) {
    const auto name = Of<Id>().find(static_cast<int>(number));
    return name == Of<Id>().end() ? "" : std::string_view(name->second);
  }

  void Add(std::type_index kind, int number, std::string_view name) { names_[kind].emplace(number, name); }

 private:
  static const Names& Find(std::type_index kind);

  std::map<std::type_index, Names> names_;
};

}  // namespace vextor
