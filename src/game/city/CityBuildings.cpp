#include "game/city/CityBuildings.h"

#include "game/unlock/Unlocks.h"

namespace vextor {

Refusal CityBuilding::WhyLocked() const {
  if (lock == Lock::Never) return {};
  return std::visit([](auto window) { return vextor::WhyLocked(window); }, opens);
}

}  // namespace vextor
