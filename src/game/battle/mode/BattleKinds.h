// The types of battle: which mode a start record leads to, and what each adds to ModBattle.
#pragma once

namespace vextor {

class Client;
class ModBattle;
struct GameBattle_Init;
struct LevelStoryData;

/// A mode for every type but the secret area, which brings its own; and, for scripts, what the types do on their
/// events.
void AddBattleModes(Client& client);

/// Switches to the mode of the record's type. A record of any other type is dropped.
void OnBattleInit(const GameBattle_Init& record);

/// The step of the story whose bullet comments the battle shows. All test battles share one; null for most others.
const LevelStoryData* StepWithComments(const ModBattle& mod);

}  // namespace vextor
