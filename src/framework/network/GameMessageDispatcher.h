// Which handler a received message goes to. The doors fill it through Client::On and Client::OnAnyResult.
#pragma once

#include <functional>
#include <optional>
#include <set>
#include <unordered_map>

#include "engine/Format.h"
#include "framework/event/EventArgs.h"
#include "framework/event/MessageDefine.h"
#include "framework/protocol/GameMessageDefine.h"

namespace vextor {

class GameMessageDispatcher {
 public:
  struct Handler {
    /// Set for a handler that is to see only successes; any other result gets the standard error display.
    int32_t (*resultOf)(const EventArgs& message) = nullptr;
    std::function<void(const EventArgs& message, const EventArgs& attach)> call;
    std::optional<MessageDefine> event;  ///< posted afterwards, with the message
  };

  /// Replaces the id's handler, if it has one.
  void RegisterHandler(GameMessageDefine id, Handler handler) { handlers_[id] = std::move(handler); }

  /// A message without a handler is dropped in silence, which the answer tells.
  bool Dispatch(GameMessageDefine id, const EventArgs& message, const EventArgs& attach) const;

  /// The messages that are handled while the resources are updated. Other handlers need managers that come later.
  std::set<GameMessageDefine> duringUpdate;

  /// How ShowError reaches the screen.
  std::function<void(std::string text)> showWarning = [](const std::string&) {};

  /// For Handler::call: `handler` takes the M and the request's attached object, the M alone, or nothing.
  template <Message M, class Callable>
  static auto CallOf(Callable handler) {
    return [handler](const EventArgs& message, [[maybe_unused]] const EventArgs& attach) {
      const M* record = message.As<M>();
      if (!record) return;
      if constexpr (std::is_invocable_v<Callable, const M&, const EventArgs&>) {
        handler(*record, attach);
      } else if constexpr (std::is_invocable_v<Callable>) {
        handler();
      } else {
        handler(*record);
      }
    };
  }

  /// For Handler::resultOf. A push, which has no result, always counts as a success.
  template <Message M>
  static int32_t ResultOf([[maybe_unused]] const EventArgs& message) {
    if constexpr (requires { requires std::same_as<typename decltype(M::result)::Value, int32_t>; }) {
      if (const M* record = message.As<M>()) return record->result;
    }
    return 0;
  }

 private:
  std::unordered_map<GameMessageDefine, Handler> handlers_;
};

/// The standard error display: the server's text for a `result` as a passing warning, with `args` in its placeholders.
/// Nobody hears of what the client has asked by itself (Unprompted.h).
void ShowError(int32_t result, std::initializer_list<FormatArg> args = {});

}  // namespace vextor
