// The first line of a free function that scripts may replace as an operation of ServerDataManager:
//
//   if (OverriddenOnMirror<SendMsgHeroAwake>(guid)) return;
#pragma once

#include "engine/lua/Override.h"
#include "game/player/ServerDataManager.h"

namespace vextor {

template <auto function, class... Args>
auto OverriddenOnMirror(const Args&... args) {
  using R = typename lua_detail::Signature<decltype(function)>::Returns;
  return Overridden<HookName("ServerDataManager", nameOf<function>), R>(&Mirror(), args...);
}

}  // namespace vextor
