/*
 * Takes a jump text apart at its commas and follows the route that was added for its kind and
 * place. The routes lie in one list held by the client, which AddJumps extends and FollowJump
 * searches. "URL" is dealt with first and needs no route.
 */
#include "game/common/ParamJump.h"

#include "engine/LogSystem.h"
#include "engine/Text.h"
#include "engine/device/Device.h"
#include "framework/Client.h"
#include "framework/windows/UIManager.h"

namespace vextor {
namespace {

void OpenAddress(std::string_view url) {
  const Result<> opened = Device::OpenUrl(url);
  if (!opened) LogSystem::Error("ParamJump URL: {0}", opened.error().reason);
}

bool IsBarred(const JumpRoute& route) { return route.whyNot && Refused(route.whyNot()); }

}  // namespace

std::optional<int> Jump::Number() const { return ParseNumber<int>(detail.value_or("")); }

void AddJumps(Client& client, std::initializer_list<JumpRoute> routes) {
  JumpRoutes& all = client.Recipes<JumpRoutes>();
  all.insert(all.end(), routes);
}

std::function<void(const Jump&)> ToPage(WindowPage page, EventArgs args) {
  return [=](const Jump&) { Windows().GoToPage(page, args); };
}

void FollowJump(std::string_view text, History history) {
  const auto parts = Split(text, ',');
  const auto part = [&](size_t n) { return n < parts.size() ? std::optional(parts[n]) : std::nullopt; };
  const Jump jump{parts.front(), part(1), part(2), history};
  if (jump.kind == "URL") {
    if (jump.place) OpenAddress(text.substr(text.find(',') + 1));  // an address may hold commas
    return;
  }

  const JumpRoutes& routes = Client::Instance().Recipes<JumpRoutes>();
  if (std::ranges::count(routes, jump.kind, &JumpRoute::kind) == 0)
    return LogSystem::Error("ParamJump param1 Error :{0}", jump.kind);
  const auto find = [&](std::optional<std::string_view> place) {
    // Without a place only a route that has none matches. Of two equal routes the one added first
    // wins.
    return std::ranges::find_if(routes, [&](auto& route) { return route.kind == jump.kind && route.place == place; });
  };

  // For "Shop,Base Shop" these are the route of "Shop" alone and that of "Base Shop"; for plain
  // "Shop" both are the same.
  const auto kindAlone = find({}), route = find(jump.place);
  // A barred kind ends the jump before its place is looked at. Asking also tells the player why,
  // so nothing more is shown here.
  if (jump.place && kindAlone != routes.end() && IsBarred(*kindAlone)) return;
  if (route != routes.end()) {
    if (!IsBarred(*route)) route->lead(jump);
  } else if (jump.place) {
    LogSystem::Error("ParamJump {0} param2 Error :{1}", jump.kind, *jump.place);
  }
}

}  // namespace vextor
