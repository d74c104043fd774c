// Small components that many windows share.
#pragma once

#include "engine/ui/Widget.h"
#include "game/battle/BattleEnums.h"

namespace vextor {

/// A wheel that turns.
class GlobalWaiting : public Widget {
 public:
  static constexpr std::string_view item = "ui://ModalWaiting/GlobalModalWaiting";

  void Update() override;
};

/// Tells on what condition a kind of battle ends.
class CmptConditionEmpty : public Widget {
 public:
  static constexpr std::string_view item = "ui://CommonTools/CmptConditionEmpty";

  /// A kind for which the layout has no page changes nothing.
  void Init(BattleEndModType type);
};

/// Comes with the event UpdateCountDown.
struct CountDownArgs {
  int countDownTime = 0;  ///< seconds
  std::function<void(int64_t left)> handler;
};

/// Seconds that count down, for whoever posts UpdateCountDown, ShowCountDown and HideCountDown.
class CountDownComponent : public Widget {
 public:
  static constexpr std::string_view item = "ui://CommonTools/CountDownComponent";

  static CountDownComponent& Create(const Node& parent, Vec2 position);

  void OnInit() override { Label().Hide(); }
  void Init(const CountDownArgs& countDown);

  /// It follows the three events while `listening` lasts.
  void RegisterEvent(Lifetime& listening);

 private:
  Node Label() const { return ui["countDownLabel"]; }

  RoutineHandle counting_;
};

/// Writes the seconds that are left into the text, down to 0. `tick` learns of each but the first.
Routine CountSeconds(Node text, int seconds, std::function<void(int left)> tick = {});

/// Keeps in the text what `words` say as time passes.
Routine TellByClock(Node text, std::function<std::string()> words);

/// Shows the node's text letter by letter, `interval` seconds apart, then calls `end`.
Routine TypeOut(Node text, float interval, Action end);

}  // namespace vextor
