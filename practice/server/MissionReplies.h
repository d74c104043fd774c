// What other subjects of the practice server need of missions.
#pragma once

#include "game/mission/MissionEnums.h"
#include "practice/server/Player.h"

namespace vextor::practice {

/// What missions count, by their `missionlogic`.
enum class Deed { BattleWon = 1, Draw = 2, Purchase = 3, HeroRaised = 6 };

/// Counts it, and tells the client of every mission that has moved since it last heard.
void CountDeed(Player& player, Deed deed, int times = 1);

/// Those of that type begin anew: what has been done before counts no longer.
void BeginMissions(Player& player, MissionTypes type);

/// Its reward waits.
bool MissionIsDone(Player& player, int missionId);

/// Tells the client how the mission stands now, if there is one of that id.
void PushMission(Player& player, int missionId);

}  // namespace vextor::practice
