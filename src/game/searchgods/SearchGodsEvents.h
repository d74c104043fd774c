// What the events and windows of the search for the gods are given.
#pragma once

namespace vextor {

/// Of OnSearchGodsBothLevel: the grade on show has both its levels.
struct SearchGodsBothLevelEventArg {
  int gradeId = 0;
};

/// Opens what is known of a region of the search for gods.
struct IntelligenceWndArgs {
  int searchid = 0;
};

}  // namespace vextor
