// While one exists, neither touches nor the back key reach any node. In a routine, it gives them back also when the
// routine is broken off.
#pragma once

#include "engine/ui/Stage.h"

namespace vextor {

class InputPause {
 public:
  InputPause() {
    ++underWay_;
    Stage::Instance().inputEnabled = false;
  }
  InputPause(const InputPause&) = delete;
  InputPause& operator=(const InputPause&) = delete;
  ~InputPause() {
    if (--underWay_ == 0) Stage::Instance().inputEnabled = true;
  }

 private:
  static inline int underWay_ = 0;
};

}  // namespace vextor
