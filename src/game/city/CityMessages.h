// The messages of city.
#pragma once

#include "framework/protocol/Fields.h"

namespace vextor {

struct GameMessage_CGWeather {
  static constexpr GameMessageDefine messageId{1465};
  Optional<1, int64_t> playerguid;
  Undeclared undeclared;
};

struct GameMessage_GCWeatherRet {
  static constexpr GameMessageDefine messageId{1466};
  Optional<1, int64_t> weatherId;
  Undeclared undeclared;
};

MessageFamily CityMessages();

}  // namespace vextor
