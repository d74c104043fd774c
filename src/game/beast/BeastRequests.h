// What the player asks of the server for guardian beasts. Scripts can replace each.
#pragma once

#include <cstdint>

namespace vextor {

void SendMsgGodBeastLevelUp(int equipSlot, int64_t beastGuid);
void SendMsgSelfGodBeastLevelUp(int64_t beastGuid);
void SendMsgOneKeyGodBeastLevelUp(int64_t beastGuid);
void SendMsgMaterialCombine(int recipe, int times);
void SendMsgSelectCore(int index, int64_t beastGuid);  ///< `index` counts from 0

}  // namespace vextor
