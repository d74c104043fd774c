#include "game/battle/field/StateType.h"

#include <algorithm>

namespace vextor {

const AvatarState* GetAvatarState(StateType state) {
  using enum StateType;
  static constexpr AvatarState states[] = {
      {Born, Stand, "born", false},
      {Stand, Stand, "stand", true},
      {Atked, Stand, "atked", false},
      {Skill, Stand, "skill01", false},
      {Floated, Floated, "floated", true},
      {FloatedAttacked, Floated, "atked_floated", false},
      {Atked_Light, Stand, "atked_light", false},
      {Fall, none, "fall", true},
      {FallEnd, GetUp, "fallend", false},
      {GetUp, Stand, "getup", false},
      {Swim, Swim, "swim", true},
      {Stiff, Stiff, "stiff", true},
      {Accumulat_Force, Accumulat_Force, "accumulat_force", false},
      {BeastRecover, Stand, "recover", false},
      {BeastReady_Start, BeastReady_Loop, "skill01_ready_start", false},
      {BeastReady_Loop, none, "skill01_ready_loop", true},
      {WinStart, WinEnd, "win_start", false},
      {WinEnd, WinEnd, "win_end", true},
      {Protect, Stand, "protect", false},
      {UseItem, Stand, "useitem", false},
      {Dead, Dead, "dead", false},
      {Thanatos, Thanatos, "thanatos", true},
  };
  const auto found = std::ranges::find(states, state, &AvatarState::stateType);
  return found == std::end(states) ? nullptr : found;
}

StateType PoseOfBuff(std::string_view timelinetostand) {
  using enum StateType;
  const std::string_view name = timelinetostand.substr(0, timelinetostand.find(','));
  for (const StateType pose : {Stiff, Swim, Accumulat_Force, Thanatos}) {
    if (GetAvatarState(pose)->animationName == name) return pose;
  }
  return none;
}

}  // namespace vextor
