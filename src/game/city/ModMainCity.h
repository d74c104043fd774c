// The mode of all screens outside battles. It decides which page comes first, and recovers after a reconnection.
#pragma once

#include "framework/modes/IMod.h"

namespace vextor {

class ModMainCity : public IMod {
 public:
  void Init(const EventArgs& args) override;

 private:
  void LoadUI(const EventArgs& args);
  void OnReconnect();
};

}  // namespace vextor
