// The panel of the player's buffs, each with the time or the uses that it has left.
#pragma once

#include "engine/ui/Widget.h"

namespace vextor {

class BuffItemList : public Widget {
 public:
  static constexpr std::string_view item = "ui://CommonTools/CmptUpList";

  /// From the mirror, as it is now.
  void InitBuffList();
  void Clear();

 private:
  Lifetime clocks_;
};

}  // namespace vextor
