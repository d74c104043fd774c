// A run through the secret area, which takes one room of the room server from its start to its end. It leads from
// room to room, and has the fights, draws, blessings and boxes. What else a room holds is answered elsewhere:
//
//   SecretRun* run = SecretRun::In(player, SECRETAREA_TYPE_REST);
//   if (!run) return GameMessage_RCSecretAreaHealRET{.result = wrongSecretRoom};
//   run->room.allHeroHp = ...;
//   run->FinishRoom();
#pragma once

#include "game/secretarea/SecretRoomMessages.h"
#include "practice/server/RoomBattle.h"

namespace vextor {

struct SecretareaMapInfoTableData;
struct SecretareaRoomContentTableData;
}  // namespace vextor

namespace vextor::practice {

/// What a role's runs have achieved.
struct SecretProgress {
  int cleared = 0;         ///< the highest level
  bool rewardBox = false;  ///< the latest run's box has been opened
};

class SecretRun {
 public:
  static constexpr int32_t mapId = 1;  ///< of every level

  /// The level is open, and the role has a free entry or the stamina. A race has a price of its own, and no free entry.
  static bool CanEnter(Player& player, int difficulty, int racePrice = 0);

  /// Takes the entry's price. The first room is announced when the client enters `battle`, at once if it has. The
  /// first of the players chooses the roads.
  static SecretRun& Start(RoomBattle& battle, int difficulty, std::vector<BattlePlayerInfo> players,
                          TeamDetailInfo team, int racePrice = 0);

  /// Null while the player is on no run.
  static SecretRun* Of(Player& player);
  /// Null unless they stand in a room of that type, and its business is not yet done.
  static SecretRun* In(Player& player, SecretAreaRoomType type);

  SecretRun(RoomBattle& battle, int difficulty) : player(battle.player), difficulty(difficulty), battle_(battle) {}

  const SecretareaMapInfoTableData& Place() const;
  const SecretareaRoomContentTableData& Content() const;
  int SecondsLeft() const { return secondsLeft_; }

  /// The party as the battle library sets it up from `room`, with health and blessings.
  std::vector<BattleHeroInfo> Fighters() const;

  /// At once, whether or not a road leads there.
  void EnterRoom(int place);

  /// The room's business is done: after a moment to look at the outcome, the crossroads comes unasked.
  void FinishRoom();
  /// The same without that moment.
  void OpenCrossroads();

  /// Earns money, as far as the cap allows. Gives how much that was.
  int Gain(int64_t money);

  Player& player;
  const int difficulty;

  /// The run as its rooms are announced, and told again after a cut. Change it in place: team_detail, allHeroHp,
  /// eventid, the passive skills, shopinfo, playerhalidombox.
  GameMessage_RCStartSecretAreaRoomRET room;
  std::vector<int32_t> items;  ///< the player's battle items, one for each slot; -1 for a free one

 private:
  friend void AddSecretRunReplies(class PracticeServer& server);

  enum class Phase { Business, Fight, Blessing, Finished, Crossroads, OnTheRoad };

  // From room to room
  void Furnish();
  void Announce();
  void Announce(GameBattle_Init field);
  void OnLoaded();
  void Begin(Phase phase, int seconds);
  /// As the client tells whoever is about to give the run up: the entry's price, less what has been had of it.
  void PromiseStamina() const;
  Routine CountDown();
  void Ready();
  void SendCrossroads() const;
  GameMessage_RCSelectRoadRET TakeRoad(int place);

  // Fights, and what they bring
  TeamDetailInfo ArmedParty() const;
  GameBattle_Init WithParty(GameBattle_Init start) const;
  void Judge(const GameBattle_BattleEnd& end);
  void KeepHealth(const std::vector<BattleHeroInfo>& fighters);
  void Draw();
  GameMessage_RCSecretAreaSelectItemRET Bless(const GameMessage_CRSecretAreaSelectItem& request);

  // The box
  GameMessage_RCSecretAreaOpenBoxRET OpenBox();
  GameMessage_RCSecretAreaConfirmEquipRET ConfirmFind(const GameMessage_CRSecretAreaConfirmEquip& request);

  RoomBattle& battle_;
  Phase phase_ = Phase::Business;
  int secondsLeft_ = 0;  // 0 while the phase has no end of its own
  int nextPlace_ = 0;
  bool loaded_ = false;                                       // the time runs only while the client shows the room
  std::optional<GameMessage_RCSecretAreaStartItemRET> draw_;  // until its blessing is given
  int64_t find_ = 0;                                          // the piece from the box
  Lifetime clock_;
};

}  // namespace vextor::practice
