#include "framework/windows/BackKey.h"

#include "engine/ui/Stage.h"
#include "framework/windows/UIManager.h"

namespace vextor {

Subscription BackKeyToWindows(std::function<bool()> ready) {
  return Stage::Instance().backKey.Connect([ready = std::move(ready)](bool& taken) {
    if (ready && !ready()) return;
    taken = true;
    Windows().OnClickMachineBack();
  });
}

}  // namespace vextor
