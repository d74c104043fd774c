// Which requests cost the player something, be it the way into a fight. Their declarations say so:
//
//   static constexpr bool spends = true;
//   static constexpr auto spendsIf = [](const auto& said) { return said.chattype == ChatType_item; };
//
// Each family notes them here, for those who know a message by its id alone.
#pragma once

#include <map>
#include <string_view>

#include "framework/protocol/GameMessageDefine.h"

namespace vextor {

template <class M>
concept SpendingSometimes = requires {
  M::spendsIf;
};
template <class M>
concept Spending = SpendingSometimes<M> || requires {
  M::spends;
};

struct Cost {
  bool (*spends)(std::string_view body);            ///< whether a request with that content does
  std::span<const GameMessageDefine> otherAnswers;  ///< besides the message of the next id
};

/// By the request's id. It is complete once the doors have been called.
inline std::map<GameMessageDefine, Cost>& Costs() {
  static std::map<GameMessageDefine, Cost> costs;
  return costs;
}

}  // namespace vextor
