// The mode between the login and the city, in which the player's state is fetched behind the loading screen.
#pragma once

#include "framework/modes/IMod.h"

namespace vextor {

class ModFetchData : public IMod {
 public:
  void Init(const EventArgs&) override;

 private:
  void OnFetchDataFinish();
};

}  // namespace vextor
