// Who stands on the field of a room's battle.
#pragma once

#include <span>

#include "game/battle/BattleMessages.h"
#include "game/room/RoomRecords.h"
#include "practice/server/Player.h"

namespace vextor::practice {

/// As the role stored it last.
const TeamInfo& MainTeamOf(Player& player);

/// The role's own units in full, with an entry for each of the four hero slots.
TeamDetailInfo DetailOf(Player& player, const TeamInfo& team);

/// The team of somebody whom the server plays: a leader, a beast and these heroes, all of that level.
TeamDetailInfo ComputerTeam(int64_t owner, int level, std::span<const int> heroIds);

/// The role as other players see it.
BattlePlayerInfo BattlePlayerOf(const Player& player);

/// A level's waves, weather and rules, without the player's side. `InitBattleGroupData` adds other waves.
GameBattle_Init LevelFight(int levelId);
/// With that team on the player's side.
GameBattle_Init LevelFight(int levelId, const Player& player, const TeamDetailInfo& team);

/// In the place of whoever has that slot, for the player to command.
void AddGuest(GameBattle_Init& start, const Player& player, BattleHeroInfo guest, int slot);

/// Whom a victory trains: guests and those whose places they take are none of them.
TeamInfo OwnFighters(const GameBattle_Init& start);

/// At 1 to 6, for the player to command. Heroes whose `playerguid` is somebody else's are played by the library.
void AddOwnTeam(GameBattle_Init& start, const Player& player, const TeamDetailInfo& team);

/// As the only wave, at 11 to 16, played by the library.
void AddOpponent(GameBattle_Init& start, int64_t owner, const TeamDetailInfo& team);

}  // namespace vextor::practice
