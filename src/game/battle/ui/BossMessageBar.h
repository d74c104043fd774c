// The strip at the top of the battle screen that stands in for a boss's own bar.
#pragma once

#include "engine/ui/Widget.h"
#include "game/battle/field/BattleHost.h"

namespace vextor {

struct BattleHeroAttr;
struct BattleHeroInfo;

class BossMessageBar : public Widget, public BossStrip {
 public:
  static constexpr std::string_view item = "ui://BattleUI/CmptBossStrip";

  void Init(const Avatar& boss);

  /// With `bRoundRefresh` the buffs and skills as well.
  void RefreshHpBar(bool bRoundRefresh) override;
  void RefreshSpeedBar(const HeroQueueInfo& info, float time) override;
  /// `order` is the boss's place in the queue, 0 for the first.
  void RefreshBossOrder(int order) override;
  /// The boss acts out of its turn.
  void AddEXFire() override;
  void UpdateAllBuff() override;
  void UpdateBuffIcon(int buffId, int life, int layer, int buffGuid) override;

 private:
  void OnInit() override;

  Avatar* Boss() const;
  void ShowPlaceInQueue(int pos);
  void UpdateAllSkill(const BattleHeroInfo& boss);
  void LightRewardBoxes(const BattleHeroAttr& attr) const;
  void OpenMsgWindow(int selectSkill) const;

  int bossGuid_ = 0;
  bool paysGold_ = false;  // the more health the boss loses, the more boxes light up
  RoutineHandle catchUp_;
};

}  // namespace vextor
