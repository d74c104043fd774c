// The battle screen: a frame that takes its parts through each round.
#pragma once

#include "game/battle/mode/BattleScreen.h"

namespace vextor {

struct RoundStartArgs;

class BattleUIWindow : public BattleScreen {
 public:
  explicit BattleUIWindow(ModBattle& mode);
  ~BattleUIWindow() override;

  void OnSkill1Click() override;
  void SeastSkillHideBattletUI(bool isShow) override;
  void SetBattleDiaLogList(const std::vector<int>& dialogIds) override;
  void SetGodBeastProcessBar(int timeLine, float time) override;
  BossStrip* BossBar() const override;

 private:
  struct Parts;

  void OnInit() override;
  void OnShown() override;
  void OnHide() override;

  void ListenToBattle();
  void OnRoundStart(const RoundStartArgs& round);
  void OnFirstRoundStart();
  void OnLaterRoundStart(bool isSelf);
  void OnRoundStartPlay();
  void OnBattleEnd();
  void OnQuitButton();
  void OnGameStateChangeBattle();
  void ShowOrHideUI(bool hide);
  void InitDanmuButton();
  void ChangeAutoState(bool on);
  void InitBossBar();

  ModBattle& mode_;
  std::unique_ptr<Parts> parts_;  // from OnInit on
  bool hasChat_ = false;
  bool isFirstTime_ = true;  // no round has begun
  bool isHide_ = true;       // the skill buttons have slid out
  bool hideUIFlag_ = false;  // a skill's show has hidden the controls
  bool bossIsNew_ = false;   // its strip is filled once more when its record has come
};

}  // namespace vextor
