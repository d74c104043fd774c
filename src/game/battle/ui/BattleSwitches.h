// Automatic play, speed and skipping. A tap asks the battle for the change and is remembered for later battles; what
// the battle confirms is what the switch shows.
#pragma once

#include "game/battle/BattleEnums.h"
#include "game/battle/ui/ScreenPart.h"

namespace vextor {

class ScreenGuide;

class BattleSwitches : public ScreenPart {
 public:
  /// Asks for the battle's speed: each wave has a new screen, and another player may have chosen it meanwhile.
  BattleSwitches(Node ui, ModBattle& mode, ScreenGuide& guide);

  void Show(bool shown) const;
  void ParkAll() const;

  /// Unlocks those that the player has come to.
  void InitBtnState();

  /// Asks for the remembered automatic play: once, and whenever the battle and the player's choice differ.
  void RestoreAuto();
  void KeepAuto() { autoRestored_ = true; }

  /// Where others would have to wait for the player, automatic play takes over.
  void OnTurnRunningOut() const;

  // What the battle has confirmed.
  void ShowAuto(bool on) const { auto_.button.Select(on); }
  void SetBattleSpeed(BattleSpeedType speed) const;
  void OnChangeAllMovie(bool skipped) const { skip_.button.Select(!skipped); }

 private:
  struct Switch {
    Node button;
    std::string_view levelConstant;
    bool usable = false;
  };

  /// Tells whether it is usable.
  bool Unlock(Switch& which);
  void OnAutoButton();
  void OnChangeTimeScaleButton();
  void OnJumpAllMovieButton();

  ScreenGuide& guide_;
  Switch auto_{ui["AutoButton"], "guide_lock_auto"};
  Switch skip_{ui["AnimationButton"], "guide_lock_skip_animation"};  // selected while the movies are played
  Switch speed_{ui["SpeedButton"], "guide_lock_accelerate", true};
  bool autoRestored_ = false, skipRestored_ = false;
};

}  // namespace vextor
