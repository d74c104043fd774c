// A team as a row of heads: its leader, its guardian beast and its heroes. The layouts name these nodes in many ways,
// so the window says which they are.
//
//   LineupView{ui["leader"], ui["godBeast"], ui.Family("heroHead{0}", heroFrames)}.Show(Lineup::Of(detail));
#pragma once

#include "game/team/TeamDraft.h"
#include "game/unit/ui/UnitHead.h"

namespace vextor {

/// A unit of which only its looks are known, as in a record or of a fighter. It has no tip.
struct UnitSketch {
  const HeroMainTableData* row = nullptr;  ///< null for an empty place
  int level = 0, star = 0, fashionId = 0;
};

struct LineupSketch {
  UnitSketch leader, beast;
  std::vector<UnitSketch> heroes;
};

/// A head for which there is no unit is emptied; units for which there is no head are not shown.
struct LineupView {
  /// Refills the list with so many heads, to be the `heroes`.
  static std::vector<Node> HeadsIn(const Node& list, size_t count);

  void Show(const Lineup& team) const;
  void Show(const LineupSketch& team) const;

  /// For other players' heroes, whose level cap is nobody's business.
  void HideMaxMarks() const;

  Node leader, beast;  ///< empty handles where the window has no such head
  std::vector<Node> heroes;
  Portrait style = Portrait::Small;
};

}  // namespace vextor
