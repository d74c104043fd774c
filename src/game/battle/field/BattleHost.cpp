#include "game/battle/field/BattleHost.h"

#include "game/battle/field/Avatar.h"

namespace vextor {

Avatar* FighterAt(int pos) { return BattleHost::Current() ? BattleHost::Current()->GetAvatarByPos(pos) : nullptr; }

GameBattle_RoundStart* CurrentRound() {
  return BattleHost::Current() ? BattleHost::Current()->GetCurRoundInfo() : nullptr;
}

BossStrip* StripOf(const Avatar& avatar) {
  return avatar.battleHeroInfo.isBoss && BattleHost::Current() ? BattleHost::Current()->GetBossStrip() : nullptr;
}

}  // namespace vextor
