// What the tips of heroes, enemies, leaders and guardian beasts share.
#pragma once

#include "game/common/ui/FloatingPanel.h"
#include "game/unit/PropertyManageCtrl.h"

namespace vextor {

struct HeroMainTableData;

class UnitTip : public FloatingPanel {
 public:
  /// Name, quality and attributes: the basic ones in one list, any others in a second.
  static void Fill(const Node& tip, const HeroMainTableData* row, const AttributeRows& attributes);

  /// The short skill tip goes with it.
  void Close() override;
};

}  // namespace vextor
