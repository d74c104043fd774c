// A material with the amount that is needed of it, and a blessing with its level.
#pragma once

#include "engine/ui/Widget.h"
#include "game/bag/ItemTables.h"
#include "game/battle/SkillTables.h"

namespace vextor {

/// An id that no table has changes nothing.
class ItemIcon : public Widget {
 public:
  static constexpr std::string_view item = "ui://CommonTools/ItemIcon";

  /// Only its picture.
  ItemIcon& Init(int itemId);
  /// With `needNum`, or `showNum` if nothing is needed. With a bar, both: "2/5".
  ItemIcon& Init(int itemId, int64_t showNum, int64_t needNum, bool needBar = false);

  /// All materials are, but those of the lowest grade.
  static bool IsMadeOfLesser(int itemId) { return itemId % 10 != 1; }

  /// Lays its tip over `host`, or else over its window, until the next touch.
  void ShowItemMessage(const Node& host = {}) const;
  void TapForTip();

  std::optional<IItem> row;

 private:
  void ShowProgress(int64_t held, int64_t needed) const;
};

class ItemBless : public Widget {
 public:
  static constexpr std::string_view item = "ui://CommonTools/ItemBless";

  void Init(int skillId);

  std::optional<ISkill> skill;
  const SkillCatalogTableData* skillCat = nullptr;
  int curLV = 0;
};

}  // namespace vextor
