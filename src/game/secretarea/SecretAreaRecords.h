// The protocol's records of secretarea.
#pragma once

#include "framework/protocol/Fields.h"

namespace vextor {

struct HalidomData {
  Optional<1, int32_t> id;
  Optional<2, int32_t> level;
  Optional<3, int32_t> times;
  Undeclared undeclared;
};

struct HalidomBoxData {
  Optional<1, int64_t> playerguid;
  Repeated<2, HalidomData> halidombox;
  Undeclared undeclared;
};

struct SecretAreaShopInfo {
  Optional<1, int32_t> secretroomid;
  Optional<2, int32_t> shoprefreshcost;
  Repeated<3, int32_t> goods;
  Optional<4, int32_t> refreshtime;
  Optional<5, int32_t> maxrefreshtime;
  Optional<10, int64_t> playerguid;
  Repeated<11, int32_t> items;
  Undeclared undeclared;
};

}  // namespace vextor
