// The room server. Every battle that the client does not run by itself is fought here, by the same library.
#pragma once

#include "engine/time/Lifetime.h"
#include "game/battle/BattleMessages.h"
#include "game/room/RoomEnums.h"
#include "practice/server/Player.h"

namespace vextor::practice {

/// A player has one room at most. It stands still while they are not connected.
class RoomBattle : public std::enable_shared_from_this<RoomBattle> {
 public:
  static constexpr int32_t serverId = 1;

  /// Pays, and pushes the mode's result. The player has won if `end.winTeam` is 1.
  using Verdict = std::function<void(Player&, const GameBattle_BattleEnd& end)>;

  /// A new room, in place of any earlier one. The reply names `guid` and `serverId`.
  static RoomBattle& Grant(Player& player, RoomType type);
  /// Null while the player has none.
  static RoomBattle* Of(Player& player);
  static void Close(Player& player);

  RoomBattle(Player& player, RoomType type, int64_t guid);
  ~RoomBattle();

  /// Begins once the player has entered. The record's room and type are filled in here. A room may hold one fight
  /// after another.
  void Fight(GameBattle_Init start, Verdict verdict);

  /// The fighters of that record as the library would set them up, without a fight.
  GameBattle_Init LineUp(GameBattle_Init start) const;

  bool Entered() const { return entered_; }
  bool Fighting() const { return fight_ && !over_; }
  /// There is something to come back to.
  bool Unfinished() const { return Fighting() || onReturn; }

  // What the client's requests mean.
  void Enter();
  void Loaded();
  void HeardHeartBeat() { startArrived_ = true; }
  void Tell(GameMessageDefine id, const std::string& body);
  void SetSpeed(float speed);
  void Surrender();
  /// The player has agreed, in the city, to come back: the client has nothing of the battle on its screen.
  void ExpectFromCity() { onScreen_ = false; }
  void ReEnter();

  Player& player;
  const RoomType type;
  const int64_t guid;

  int staminaPaid = 0;  ///< for the entry; comes back, but for one point, unless the player wins

  // For a room that is more than one fight. All may stay empty.
  Action onEntered, onLoaded;                            ///< when no fight is waiting for it
  Action onReturn;                                       ///< after a cut between fights; without it the room is over
  Action onClosed;                                       ///< the player has left for good
  std::function<void(const GameBattle_Init&)> announce;  ///< hands the library's start record over, in place of 5001
  Action beforeStart;  ///< the client has loaded a fight, and is about to be told its start
  std::function<void(const GameBattle_RoundLogic&)> onRound;
  Lifetime life;

 private:
  struct Library;

  GameBattle_Init InThisRoom(GameBattle_Init start) const;
  void Begin();
  void Announce();
  void Resume();
  void Relay();
  void Finish(const GameBattle_BattleEnd& end);
  void Check(const Result<>& call);
  Routine Run();

  std::unique_ptr<Library> library_;  // of the present fight, once it has begun
  std::optional<GameBattle_Init> fight_;
  Verdict verdict_;
  bool entered_ = false, onScreen_ = false, started_ = false, startArrived_ = false, over_ = false;

  // What a client that comes back is told again.
  std::optional<GameBattle_BattleStart> battleStart_;
  std::optional<GameBattle_RoundStart> roundStart_;
  double roundBegan_ = 0;                            // by the library's clock
  std::optional<GameBattle_StageStart> stageStart_;  // if it is later than the round

  Lifetime running_;
};

}  // namespace vextor::practice
