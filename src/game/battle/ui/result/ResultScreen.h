// How a battle's result is revealed: a banner with the experience, a box with the rewards, then the way back.
#pragma once

#include "game/battle/ui/result/ExperienceRows.h"
#include "game/battle/ui/result/ReturnPanel.h"

namespace vextor {

class ResultScreen {
 public:
  /// The page lets the player skip the banner but never moves on by itself, and keeps a new level to itself.
  enum class Host { Popup, Page };

  /// Begins at once. `whileOpen` is the window's, and must end before this does.
  ResultScreen(SmartResWindow& window, Lifetime& whileOpen, Host host, BattleEndArg outcome);

 private:
  /// Transitions, a timer and taps race to lead on. Whichever comes late finds the stage passed, and does nothing.
  enum class Stage { Banner, Armed, Box, Leaving };

  bool IsTest() const { return outcome_.battleEndModType == BattleEndModType::isTest; }
  void HideAll(std::initializer_list<std::string_view> paths) const;
  void After(std::string_view transition, void (ResultScreen::*step)());

  void InitUI();
  void ShowResult();
  void SetHeroBattleEndInfo();
  void PlayWinLoseEffect();
  void ShowHeroAndFixItem();
  void OnTap();
  void QuickNextStep();
  Routine SetEffectProcess();
  void BackOrAgain();
  void AfterShowResult() { returnPanel_.Open(life_); }
  void EndTestBattle();

  SmartResWindow& window_;
  Lifetime& life_;
  const Node ui_;
  const Host host_;
  const BattleEndArg outcome_;
  BattleGains gains_;
  Stage stage_ = Stage::Banner;
  bool experienceShown_ = false;
  ExperienceRows experience_;
  ReturnPanel returnPanel_;
};

}  // namespace vextor
