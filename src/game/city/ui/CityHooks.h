// Where other subjects take part in the city page: tutorials, start-up notices, the chat strip and the news board.
#pragma once

#include "engine/Single.h"
#include "engine/ui/Node.h"

namespace vextor {

struct CityHooks : Single<CityHooks> {
  CityHooks() = default;

  Signal<Node> entered;  ///< the entrance is over; with the page's content
  Signal<> left;
};

}  // namespace vextor
