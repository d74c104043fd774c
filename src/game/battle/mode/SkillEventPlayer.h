// Takes the events out of a period and lets them befall the fighters. Each is played once; those that are not for
// playing stay behind. An event may ask for more of the very period that it came from.
#pragma once

#include "game/battle/SkillEventMessages.h"

namespace vextor {

class Avatar;
class ModBattle;

class SkillEventPlayer {
 public:
  explicit SkillEventPlayer(ModBattle& mod) : mod_(mod) {}

  /// Up to and including the next Act, which goes to its fighter for the next strike.
  void ParsePeriod(SkillPeriod& period);

  /// That Act alone.
  void ParsePeriod_Act(SkillPeriod& period);

  /// Everything, for a period that no skill's timeline asks for. An Act waits for its strike only if its fighter is
  /// showing a passive skill.
  void ParseAtOnce(SkillPeriod& period);

  /// Everything, and what its Acts' hits cause, without waiting for a strike.
  void ParseAllLeftPeriod(SkillPeriod& period);

 private:
  void ParseAll(SkillPeriod& period, bool (*strikes)(const Avatar& source));
  void Deliver(SkillEvent_Act act);
  bool HandOver(const SkillEvent& act);
  void Play(const SkillEvent& event) const;

  ModBattle& mod_;
  int depth_ = 0;  // of Acts within the hits of Acts
};

}  // namespace vextor
