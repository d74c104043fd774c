// What a fighter can be doing. Each state is a timeline.
#pragma once

#include <string_view>

namespace vextor {

enum class StateType {
  none,
  Born,
  Stand,
  Atked,
  Skill,
  Floated,
  FloatedAttacked,
  Atked_Light,
  Fall,
  FallEnd,
  GetUp,
  Swim,
  Stiff,
  Accumulat_Force,
  BeastRecover,
  BeastReady_Start,
  BeastReady_Loop,
  WinStart,
  WinEnd,
  Protect,
  UseItem,
  Dead,
  Thanatos,
};

struct AvatarState {
  StateType stateType;
  StateType endStateType;          ///< follows when the timeline has ended
  std::string_view animationName;  ///< the timeline is "Skill_<prefabName>_<animationName>"
  bool replay;
};

/// Null for `none`.
const AvatarState* GetAvatarState(StateType state);

/// The pose that a buff's `timelinetostand` imposes, or `none`.
StateType PoseOfBuff(std::string_view timelinetostand);

/// A pose that lasts through the others' turns, so that its effects are hidden and shown with the body.
constexpr bool IsCharging(StateType state) {
  return state == StateType::BeastReady_Loop || state == StateType::Accumulat_Force;
}

}  // namespace vextor
