// An island as the expedition's page shows it.
#pragma once

#include "engine/ui/Widget.h"

namespace vextor {

struct AnabasisInstanceDataTable;

/// The page "type" of an island that is no boss's. It ends in a blank.
inline constexpr std::string_view commonIsland = "common ";

/// The mark of one of its levels.
class StageComponent : public Widget {
 public:
  static constexpr std::string_view item = "ui://ExpeditionWindow/StageComponent";

  void Init(bool cleared) const { ui.Select(cleared); }
};

class IslandComponeot : public Widget {
 public:
  static constexpr std::string_view item = "ui://ExpeditionWindow/IslandComponent";
  static constexpr int shownLevels = 3;

  /// `index` is its place on the page, by which it is found again after a fight.
  void Init(const AnabasisInstanceDataTable& island, int index) const;
};

}  // namespace vextor
