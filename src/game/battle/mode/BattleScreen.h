// The windows of a battle as its mode knows them. The folder `ui` has them.
#pragma once

#include "engine/Single.h"
#include "framework/windows/SmartResWindow.h"

namespace vextor {

class BossStrip;
class ModBattle;

/// The mode opens one for every wave.
class BattleScreen : public SmartResWindow {
 public:
  /// Chooses the acting fighter's first skill.
  virtual void OnSkill1Click() = 0;

  /// Shows or hides the controls, for a skill's show or a step of a tutorial.
  virtual void SeastSkillHideBattletUI(bool isShow) = 0;

  /// Plays the lines of a tutorial's step; BattleScreenHooks::guideDialogsEnded tells their end.
  virtual void SetBattleDiaLogList(const std::vector<int>& dialogIds) = 0;

  /// The player's guardian beast is on its way to its turn.
  virtual void SetGodBeastProcessBar(int timeLine, float time) = 0;

  /// Null while the screen shows no boss.
  virtual BossStrip* BossBar() const = 0;
};

/// Makes them.
class BattleWindows : public Single<BattleWindows> {
 public:
  virtual ~BattleWindows() = default;

  /// The mode disposes it before it ends.
  virtual std::shared_ptr<BattleScreen> Screen(ModBattle& mode) const = 0;

  /// It asks for the screen (OnCountDownOver) and stays until that has its first round.
  virtual std::shared_ptr<SmartResWindow> StartBanner() const = 0;
  virtual std::shared_ptr<SmartResWindow> WaveBanner(int waves, int wave) const = 0;
};

}  // namespace vextor
