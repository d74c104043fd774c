// The buildings of the main city. A subject's door adds its own:
//
//   AddBuildings(client, {{"BakeryButton", bakeryPage, 3, LDotBread}});
#pragma once

#include <optional>
#include <variant>

#include "framework/Client.h"
#include "game/common/Refusal.h"

namespace vextor {

struct CityBuilding {
  enum class Lock { ByTable, Never };

  Refusal WhyLocked() const;

  std::string_view name;  ///< of a child of the page's "MainView"
  std::variant<WindowPage, EnforceWindowPage> opens;
  int wave;  ///< 0 to 3: when its title appears at the first entry
  std::optional<NoticeEnum> dot = {}, badge = {};
  Lock lock = Lock::ByTable;
};

struct CityBuildings : std::vector<CityBuilding> {};

inline void AddBuildings(Client& client, std::initializer_list<CityBuilding> buildings) {
  CityBuildings& all = client.Recipes<CityBuildings>();
  all.insert(all.end(), buildings);
}

}  // namespace vextor
