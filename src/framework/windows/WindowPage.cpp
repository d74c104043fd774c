#include "framework/windows/WindowPage.h"

#include <algorithm>

#include "engine/Reflect.h"

namespace vextor {
namespace {

template <class Id, size_t... number>
constexpr auto Names(std::index_sequence<number...>) {
  return std::array{nameOf<static_cast<Id>(number)>...};
}

template <class Id>
std::string_view Name(Id id) {
  static constexpr auto names = Names<Id>(std::make_index_sequence<static_cast<size_t>(Id::Length)>{});
  return static_cast<size_t>(id) < names.size() ? names[static_cast<size_t>(id)] : "";
}

}  // namespace

std::string_view NameOf(WindowPage page) { return Name(page); }
std::string_view NameOf(EnforceWindowPage popup) { return Name(popup); }

bool IsWindow(WindowPage page) {
  using enum WindowPage;
  return page > Null && page < Length && page != LogoWindow && page != GuildWindow;
}

bool IsWindow(EnforceWindowPage popup) {
  using enum EnforceWindowPage;
  constexpr std::array retired{SpiritAnimalMainWindow, BattleEndWindow, LeaderDevelopWindow,
                               MissionGuideWindow,     LucyStoreWindow, GuildPlayerInfoWindow};
  return popup > Null && popup < Length && std::ranges::count(retired, popup) == 0;
}

}  // namespace vextor
