// The team editor's way of seating onlookers.
#pragma once

#include "game/team/ui/SlotPickers.h"

namespace vextor {

std::unique_ptr<SlotPicker> PickOnlookers(TeamEditing& editing);

}  // namespace vextor
