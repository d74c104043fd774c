#include "framework/windows/WindowPage.h"

#include <algorithm>

#include "engine/Reflect.h"
#include "framework/OwnNumbers.h"

namespace vextor {
namespace {

template <class Id, size_t... number>
constexpr auto Names(std::index_sequence<number...>) {
  return std::array{nameOf<static_cast<Id>(number)>...};
}

template <class Id>
constexpr auto listed = Names<Id>(std::make_index_sequence<static_cast<size_t>(Id::Length)>{});

template <class Id>
std::string_view Name(Id id) {
  const auto number = static_cast<size_t>(id);
  return number < listed<Id>.size() ? listed<Id>[number] : OwnNumbers::NameOf(id);
}

}  // namespace

std::string_view NameOf(WindowPage page) { return Name(page); }
std::string_view NameOf(EnforceWindowPage popup) { return Name(popup); }

bool IsWindow(WindowPage page) {
  using enum WindowPage;
  return page > Null && page != LogoWindow && page != GuildWindow && !NameOf(page).empty();
}

bool IsWindow(EnforceWindowPage popup) {
  using enum EnforceWindowPage;
  constexpr std::array retired{SpiritAnimalMainWindow, BattleEndWindow, LeaderDevelopWindow,
                               MissionGuideWindow,     LucyStoreWindow, GuildPlayerInfoWindow};
  return popup > Null && std::ranges::count(retired, popup) == 0 && !NameOf(popup).empty();
}

template <class Number>
std::optional<Number> WindowNamed(std::string_view name) {
  if (const auto found = std::ranges::find(listed<Number>, name); found != listed<Number>.end())
    return Number(found - listed<Number>.begin());
  for (const auto& [number, own] : OwnNumbers::Of<Number>()) {
    if (own == name) return Number{number};
  }
  return std::nullopt;
}
template std::optional<WindowPage> WindowNamed(std::string_view name);
template std::optional<EnforceWindowPage> WindowNamed(std::string_view name);

}  // namespace vextor
