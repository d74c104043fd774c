// The weather over the city: known to the server, not used by the client.
#pragma once

#include "framework/protocol/Fields.h"

namespace vextor {

/// Asks for the weather.
struct GameMessage_CGWeather {
  static constexpr GameMessageDefine messageId{1465};
  Optional<1, int64_t> playerguid;
  Undeclared undeclared;
};

/// The weather.
struct GameMessage_GCWeatherRet {
  static constexpr GameMessageDefine messageId{1466};
  Optional<1, int64_t> weatherId;
  Undeclared undeclared;
};

MessageFamily CityMessages();

}  // namespace vextor
