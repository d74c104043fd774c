#include "game/unit/HeroBase.h"

#include "game/hero/HeroTables.h"

namespace vextor {

int HeroBase::GetNormalHeroGroupId() const { return heroMain ? heroMain->idgroup : 0; }

}  // namespace vextor
