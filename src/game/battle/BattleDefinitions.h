// The rows of skills, buffs, talents and weather as the records that the battle library understands.
#pragma once

#include "game/battle/DefinitionMessages.h"

namespace vextor {

struct BattleGodBeastInfo;

/// Every row of those tables, in their order; the library gets it once, when it starts.
GameBattle_InitSkill GetInitSkillMsg();

/// "name:a,b; name:c" gives an operation for each piece, an empty piece included; "revert" gives none but the flag.
EffectOpsList ParseEffectLogic(std::string_view effects);

/// An empty record for an unknown weather.
WeatherSkillInfo GetWeatherSkillInfo(int weatherId);

/// Adds a beast's energy and core to `info`. `selectCore` counts from 1; one that the beast lacks means its first.
void GetBattleGodbeastData(int id, BattleGodBeastInfo& info, int selectCore);

}  // namespace vextor
