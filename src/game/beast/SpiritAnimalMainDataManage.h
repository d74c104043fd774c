// The beast that the player is looking at and the panels that are open, which the beasts' page and scripts share.
#pragma once

#include <cstdint>

namespace vextor {

struct SpiritAnimalMainDataManage {
  int64_t curGodBeastGuid = 0;  ///< 0 before the page has been opened
  bool godMsgIsOpen = false;    ///< the beast is being fed
  bool equitIsOpen = false;     ///< a part is taken up ...
  int curEquipIndex = -1;       ///< ... namely this one, from 0; -1 for none
  bool corePanelIsOpen = false;
};

}  // namespace vextor
