// One level of a challenge or awakening instance: whether it is open, and what it costs.
#pragma once

#include "game/common/Refusal.h"
#include "game/instance/InstanceTables.h"
#include "game/story/LevelTables.h"
#include "game/story/ServerSceneData.h"

namespace vextor {

struct InstanceLevel {
  enum class Company { Alone, TeamRoom };

  Company MeantFor() const {
    return chanllengeInfo->instancemod > INSTANCE_SINGLE ? Company::TeamRoom : Company::Alone;
  }
  ChallengeState State() const;
  /// A challenge with all its stars may be fought at the raised cost, for more.
  bool OffersEfficient() const;
  bool IsEfficient() const;
  int Cost() const;  ///< stamina
  Refusal WhyLocked() const;

  const ChallengeInstanceTableData* chanllengeInfo;
  const LevelInfoData* levelInfo;
};

}  // namespace vextor
