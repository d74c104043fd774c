// The heroes that a role has ever had.
#pragma once

#include "practice/server/Player.h"

namespace vextor::practice {

/// If a hero has come who is new to the collection.
void TellOfCollection(Player& player);

/// For a request that may bring a hero: the client hears of the collection after the reply.
template <class Answer>
auto Collecting(Answer answer) {
  return [answer](Player& player, const auto& request) {
    player.Send(answer(player, request));
    TellOfCollection(player);
  };
}

}  // namespace vextor::practice
