#include "game/battle/ui/ScreenPart.h"

#include "game/battle/field/Avatar.h"
#include "game/battle/field/FighterOwners.h"
#include "game/battle/mode/ModBattle.h"
#include "game/hero/HeroEnums.h"
#include "game/hero/HeroTables.h"
#include "game/sdk/SDKUtil.h"

namespace vextor {

const BattleHeroInfo* ScreenPart::Actor() const { return mode.Actor(); }

const Avatar* ScreenPart::BeastOf(int64_t owner) const {
  for (const Avatar* avatar : mode.Avatars()) {
    const HeroMainTableData* row = avatar->tableData;
    if (row && row->heroType == HERO_TYPE_GODBEAST && avatar->battleHeroInfo.owner == owner) return avatar;
  }
  return nullptr;
}

const Avatar* ScreenPart::OwnBeast() const {
  const Avatar* own = BeastOf(GetSelfGuid());
  return own || !FollowedLeader() ? own : BeastOf(*FollowedLeader());
}

Side ScreenPart::GetCurSide() const { return mode.IsPVP() || !Actor() ? mode.teamId : BattlePos(Actor()->pos).side(); }

void Park(const Node& control) { control.Position({999, 999}).Alpha(0).Touchable(false); }

}  // namespace vextor
