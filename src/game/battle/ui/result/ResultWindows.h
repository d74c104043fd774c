// The windows that close a battle.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/battle/ui/result/ResultScreen.h"

namespace vextor {

/// Of most battles. OnBattleEndResult opens it.
class BattleEndNewWindow : public EnforceWindow {
  void OnInit() override;
  void SetData(const EventArgs& args) override;

  std::optional<ResultScreen> screen_;
};

/// The same as a page. Opened without a BattleEndArg, it shows a loss that brought nothing.
class BattleEndWindow : public PageWindow {
  void OnInit() override;
  void InitData(const EventArgs& args) override;
  bool ReturnsAfterBattle() const override { return false; }

  std::optional<ResultScreen> screen_;
};

/// Of the fight that pays in coins for the damage done.
class GoldCoinBattleEndWindow : public EnforceWindowOf<GoldBattleEndArg> {
  void OnInit() override;
  void Refresh() override;
};

/// The player's level has risen.
class LeaderLvUpWindow : public EnforceWindowOf<LeaderLvUpWindowArg> {
  void OnInit() override;
  void OnShown() override { OpenAnim(); }
  void Refresh() override;
  void OpenEffect();
};

}  // namespace vextor
