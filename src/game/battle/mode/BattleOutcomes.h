// How each type of battle comes to its result window. BattleKinds.cpp tells which type uses which of these.
#pragma once

namespace vextor {

class ModBattle;
struct GameMessage_GCAnabasisInstanceFightResultRET;
struct GameMessage_GCInfiniteTowerFightResultRET;
struct GameMessage_GCInstanceFightResultRET;
struct GameMessage_GCInvitePVPFightResultRET;
struct GameMessage_GCLeaveSceneRET;
struct GameMessage_GCPVCFightResultRET;
struct GameMessage_GCPVCTrainFightResultRET;
struct GameMessage_GCPVPFightResultRET;
struct GameMessage_GCSearchGodsFightResultRET;

// Where the logic runs in the client, the client reports the end.

void SendStoryResult(ModBattle& mod);
void OnLeaveSceneRET(const GameMessage_GCLeaveSceneRET& reply);
void SendPlotResult(ModBattle& mod);
/// No server is asked.
void ShowTestResult(ModBattle& mod);

// Where it runs on a room server, the verdict comes unasked.

void InfiniteTowerbattleend(ModBattle& mod, const GameMessage_GCInfiniteTowerFightResultRET& verdict);
void OnEndOfChallenge(ModBattle& mod, const GameMessage_GCInstanceFightResultRET& verdict);
void OnEndOfAnabasisInstanceFight(ModBattle& mod, const GameMessage_GCAnabasisInstanceFightResultRET& verdict);
void OnEndOfPVP(ModBattle& mod, const GameMessage_GCInvitePVPFightResultRET& verdict);
void OnEndOfFetchPVP(ModBattle& mod, const GameMessage_GCPVPFightResultRET& verdict);
void OnEndOfPVCArena(ModBattle& mod, const GameMessage_GCPVCFightResultRET& verdict);
void OnEndOfTrainArena(ModBattle& mod, const GameMessage_GCPVCTrainFightResultRET& verdict);
void OnSearchGodFightEnd(ModBattle& mod, const GameMessage_GCSearchGodsFightResultRET& verdict);

/// After the arena's result popup: what has become of the player's tier.
void BattleEntEvents(ModBattle& mod, const GameMessage_GCPVCFightResultRET& verdict);

/// From a real-time battle back to its page.
void OnEndBack(ModBattle& mod);

}  // namespace vextor
