// The last stage of a result: both teams' pictures, the stars, the stamina, and the buttons that leave the battle.
#pragma once

#include "framework/windows/PageWindow.h"
#include "game/battle/BattleEndArgs.h"

namespace vextor {

class ReturnPanel {
 public:
  ReturnPanel(SmartResWindow& window, Node panel, const BattleEndArg& outcome)
      : window_(window), ui_(std::move(panel)), outcome_(outcome) {}

  /// Photographs the two halves of the battlefield as it is now.
  void GetTeamPic() const;

  /// `life` bounds the count-down of a team room.
  void Open(Lifetime& life);

  /// For a layout whose button says that there is no next level.
  static void OnCanNotNextButton();

  Action onAgain;  ///< in place of the usual way to fight again

 private:
  bool Is(std::initializer_list<BattleEndModType> kinds) const;
  bool IsInstance() const { return Is({BattleEndModType::Challenge, BattleEndModType::ActivityInstance}); }
  bool BelongsToTeamRoom() const;
  /// The one that has been fought; null if the tables lack it.
  const LevelInfoData* Level() const;
  int StaminaFor(const LevelInfoData& level) const;

  void PlacePhotos() const;
  void ShowStaminaAndTip() const;
  void ShowButtons() const;
  void ShowReternContext(const LevelInfoData& level);
  void ShowStars(const LevelInfoData& level) const;
  Routine ReturnByItself();

  bool Check();
  void LeaveWith(FightEndParam choice);
  void OnReturnButton() { LeaveWith(outcome_.IsWin() ? FightEndParam::WIN : FightEndParam::LOSE); }
  void OnAgainButton();
  void OnBattleButton();

  SmartResWindow& window_;
  Node ui_;
  const BattleEndArg& outcome_;
  RoutineHandle countDown_;
};

}  // namespace vextor
