// Runs the battles whose logic is in the client: opens their rooms in the battle library and carries records both ways.
#pragma once

#include "engine/Signal.h"
#include "engine/Single.h"
#include "engine/time/Lifetime.h"
#include "game/battle/BattleLuaInterface.h"
#include "game/battle/BattleMessages.h"
#include "game/battle/TestStagegMsg.h"

namespace vextor {

struct GameMessage_GCEnterSceneRET;

class BattleManager : public Single<BattleManager> {
 public:
  /// Loads the library and hands it the definitions.
  BattleManager();
  ~BattleManager();

  bool IsInit() const { return isInit_; }

  // Each of these opens a room. The library's answer then switches to the battle's mode.

  /// A story level, with the team that the reply names.
  void OnEnterSceneRet(const GameMessage_GCEnterSceneRET& reply);
  /// A level of a biography, with the current team.
  void OnEnterPlotInstanceStoryRet(int levelId);
  /// The battle that the asset "Test/name.json" describes. False, and no change, if that is missing or broken.
  bool BattleTest(const std::string& name, bool isIntroBattle, std::optional<TestStagegMsg> wayBack = {});
  bool EnterTestBattle() { return BattleTest("testBattle", false); }
  void EnterIntroBattle() { BattleTest("introBattle", true); }
  /// A hero's trial, which leads back to the page that offered it.
  void NewTestStagMsg(const std::string& name, TestStagegMsg wayBack);
  /// Any start record; the room's guid and the library's type are filled in.
  void StartBattle(Result<GameBattle_Init> record);

  /// A room is open, and its battle about to begin: until then the screen is empty.
  bool IsOpening() const { return opening_.Running(); }

  /// The background that the last test battle asked for.
  int GetTestBattleBackRound() const { return testBackGround_; }

  /// Asks the logic of the battle on the screen, wherever it runs, to end it at once.
  static void ForceEndBattle(bool win);

  void SendMsgToLua(int64_t roomGuid, GameMessageDefine id, const Result<std::string>& body);
  void TickRoom(int64_t roomGuid);
  void DestoryBattleRoom(int64_t roomGuid);

  /// Whether the library has failed in that room, which is then neither ticked nor heard any more.
  bool IsBroken(int64_t roomGuid) const { return brokenRoom_ == roomGuid; }

  /// The library has failed in that room. Unless its battle can do without, it is abandoned.
  void Break(int64_t roomGuid, const Failure& failure);

  /// For a battle that cannot go on: leads back to the city, and there tells the player `text`.
  void Abandon(std::string text);
  /// The same for a battle that has ended and gets no result; with the server's reason, if it has given one.
  void AbandonWithoutResult(int32_t serverError = 0);

  std::optional<TestStagegMsg> curHeroMsg;  ///< of the last trial, until the page that it leads back to drops it
  bool isTestPlay = false;                  ///< a trial is beginning

  LuaValue testBattleSetting;  ///< kept for the scripts; the client does not read it

 private:
  Result<> Init();
  void OnBattleMsg(GameMessageDefine id, std::string_view bytes);
  Result<> Checked(Result<> call);

  BattleLuaInterface luaInter_;
  bool isInit_ = false;
  std::optional<Failure> badAnswer_;  // of the call into the library that is under way
  std::optional<int64_t> brokenRoom_;
  bool hasBegun_ = false;  // the library has answered the latest start record
  int testBackGround_;
  RoutineHandle opening_;
  Subscription awaitingCity_;
};

}  // namespace vextor
