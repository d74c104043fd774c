// What the heads of heroes, enemies, leaders and guardian beasts share.
//
//   ui["list"].Add<HeroHead>().Init(hero).HoldForTip();
#pragma once

#include "engine/ui/Widget.h"
#include "game/unit/UnitLook.h"

namespace vextor {

struct HeroAttr;

/// Gives a node the picture, the text "level" and the pages "colorQuality", "star" and, if it has them, "awake".
void ShowUnitLook(const Node& node, const UnitLook& look);

class UnitHead : public Widget {
 public:
  /// The tip of the unit that it shows at that moment, over `host` or else over its window. Without a unit, nothing.
  virtual void ShowTip(const Node& host = {}) = 0;

  void TapForTip();
  /// The press that opens the tip is no tap.
  void HoldForTip();
};

enum class Portrait { Small, BigHead, Card };

/// The head of a leader or a guardian beast: a picture in one of three styles, and a level.
class PortraitHead : public UnitHead {
 public:
  ~PortraitHead() override;

 protected:
  /// Without a row the picture stays; without a level its text is hidden.
  void ShowPortrait(const HeroMainTableData* row, std::optional<int> level, Portrait style) const;
  void ShowHealth(const HeroAttr& attr, HealthIn mode) const;
};

/// The same for one kind of unit.
template <class Unit>
class PortraitHeadOf : public PortraitHead {
 public:
  UnitHead& Init(std::shared_ptr<Unit> owned, Portrait style = Portrait::Small) {
    unit = std::move(owned);
    if (unit) ShowPortrait(unit->heroMain, unit->GetLevel(), style);
    return *this;
  }

  void Init(const HeroMainTableData* row, std::optional<int> level, Portrait style = Portrait::Small) {
    unit.reset();
    ShowPortrait(row, level, style);
  }

  /// With the health that it has carried over from its last fight.
  UnitHead& InitNoRecovery(std::shared_ptr<Unit> owned, HealthIn mode, Portrait style = Portrait::Small) {
    Init(std::move(owned), style);
    if (unit) ShowHealth(*unit->info.attr, mode);
    return *this;
  }

  std::shared_ptr<Unit> unit;  ///< null when it shows a row
};

/// A small picture with a level, as in the tips of leaders and guardian beasts.
class PortraitIcon : public UnitHead {
 public:
  int lvNum = 0;

 protected:
  void ShowPortrait(const HeroBase* unit);
};

}  // namespace vextor
