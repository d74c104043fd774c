// Tells the battle library who fights whom: builds a battle's start record from the mirror and the tables.
// The records lack only their room, which BattleManager::StartBattle fills in.
#pragma once

#include <functional>
#include <span>

#include "engine/Result.h"
#include "game/battle/BattleMessages.h"

namespace vextor {

struct GameMessage_GCEnterSceneRET;
struct GodBeastInfo;
struct HeroInfo;
struct LeaderInfo;
struct LevelInfoData;

/// A story level with the reply's team. It notes in the mirror when a friend's hero was borrowed.
Result<GameBattle_Init> SceneStartRecord(const GameMessage_GCEnterSceneRET& reply);

/// A level of a biography with the current team.
Result<GameBattle_Init> PlotStartRecord(int levelId);

/// Every fighter that can be summoned; the library gets them once, when it starts.
GameBattle_InitSummoned GetInitSummonedMsg();

// Fighters, without position and owner.

BattleHeroInfo InitBattleLeaderInfoFromData(const LeaderInfo& leader);
BattleHeroInfo InitBattleGodBeastFromData(const GodBeastInfo& beast);
BattleHeroInfo InitBattleNormalHeroFromData(const HeroInfo& hero);

/// From the tables alone; an empty record for an unknown hero. `propertyId` is its EnemyPropertyData, if it has any.
BattleHeroInfo InitBattleHeroFromData(int heroId, int propertyId);

// The pieces that test battles are made of too.

/// A fighter with its id and name, and what its row says of its nature.
BattleHeroInfo InitBattleHeroDetailFromTable(int heroId);

/// Fills the next slot of both skill lists; a skill of neither SkillType leaves them as they are.
void AddSkillSlot(BattleHeroInfo& fighter, int skillId, int skillType);

/// The four slots of the hero's row, each at the level that `levelOf` gives for the slot and its group.
void AddRowSkills(BattleHeroInfo& fighter, const std::function<int(int slot, int group)>& levelOf);
void InitHiddenPassiveSkill(BattleHeroInfo& fighter);
void AddSuitSkills(BattleHeroInfo& fighter, int suitId);

/// Enemies, weather and rules.
void InitBattleLevelData(GameBattle_Init& record, const LevelInfoData& level);
void InitBattleGroupData(GameBattle_Init& record, int battleGroupId);

/// The heroes whose skill movie the player has seen today.
std::vector<int> GetCurrentHeroOyiReleaseList();

/// Appends the ids above 0.
void AppendIds(std::vector<int32_t>& list, std::span<const int> ids);

/// An attribute that nothing worn adds to.
inline AttrDetail BaseValue(auto value) { return {.baseVal = static_cast<float>(value)}; }

}  // namespace vextor
