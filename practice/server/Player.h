// What the practice server remembers of one role, for as long as the process lives.
#pragma once

#include <any>
#include <map>
#include <typeindex>

#include "game/player/PlayerRecords.h"
#include "practice/server/Session.h"

namespace vextor::practice {

class Player {
 public:
  /// A subject's share of the state: `player.State<Mailbox>()`. It is made at its first use, so a T's default is what
  /// a new role begins with.
  template <class T>
  T& State() {
    std::any& state = states_[typeid(T)];
    return state.has_value() ? std::any_cast<T&>(state) : state.emplace<T>();
  }

  /// Lost while the player is not connected.
  template <Message M>
  void Send(const M& message) const {
    if (session) session->Send(message);
  }

  summonerInfo summoner;
  Session* session = nullptr;
  int64_t upToDate = 0;  ///< until when its days, weeks and months have begun; 0 before it first plays

 private:
  std::map<std::type_index, std::any> states_;
};

}  // namespace vextor::practice
