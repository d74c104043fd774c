// A fighter's card during a battle: who it is, its skills, and what lies on it.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/battle/AvatarArgs.h"
#include "game/battle/FighterRecords.h"

namespace vextor {

struct HeroMainTableData;

class BattleBuffInfoWindow : public EnforceWindowOf<AvatarArgs> {
  void OnInit() override;
  void Refresh() override;

  void InitHeroInfo(const HeroMainTableData& row) const;
  void InitHeroSkill();
  void InitHeroBuff() const;
  void ChangeShowMsg(int index, int skillId) const;

  BattleHeroInfo hero_;  // as it was at the opening; the battle goes on beneath
};

}  // namespace vextor
