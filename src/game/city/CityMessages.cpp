#include "game/city/CityMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

MessageFamily CityMessages() { return Family<GameMessage_CGWeather, GameMessage_GCWeatherRet>(); }

}  // namespace vextor
