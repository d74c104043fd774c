// One level of a challenge or awakening instance: what it costs, and the way into it.
#pragma once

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

  /// Goes on to the team page or the rooms' lobby, or tells the player why not.
  void OnClickRequestEnterChallengrRoom(Company company) const;

  const ChallengeInstanceTableData* chanllengeInfo;
  const LevelInfoData* levelInfo;
};

}  // namespace vextor
