// One piece of equipment: the server's record with its table row. In a sell list, an entry may be a material instead.
#pragma once

#include <optional>

#include "game/bag/ItemRecords.h"

namespace vextor {

struct EquipLevelUpCostData;
struct EquipMainData;

class ServerEquipData {
 public:
  static constexpr int armor = 1, accessory = 2;  ///< the types; armour has the parts 1 to 6

  /// Further attributes of the same kind are added up into the first of them.
  explicit ServerEquipData(const equipInfo& record);
  explicit ServerEquipData(const itemInfo& material) : item(material) {}

  bool isMateri() const { return item.has_value(); }

  int64_t guid() const { return equip.guid; }
  int star() const { return equip.star; }
  int level() const { return equip.level; }
  int quality() const { return equip.quality; }
  int colorQuality() const;  ///< one better at the highest level
  const equipAttr& mainAttr() const { return *equip.main_attr; }
  const equipAttr* affixAttr() const { return equip.affix_attr->id != 0 ? &*equip.affix_attr : nullptr; }
  const std::vector<equipAttr>& subAttr() const { return equip.sub_attr; }

  // From the table; 0 for a piece that it does not know.
  int type() const;
  int part() const;
  int suitId() const;

  /// What it costs, sells for and yields at its star and level, or as a material; null when the table does not say.
  const EquipLevelUpCostData* LevelUpCost() const;

  /// Affix, suit and part in one word.
  std::string showName() const;

  int64_t equippedHero() const { return equip.equip_hero_guid; }  ///< its wearer's guid, or 0

  /// Of the two best classes.
  bool IsOfRareClass() const;

  // Whether `a` comes before `b`, for sorting.
  static bool LevelCompareAsc(const ServerEquipData& a, const ServerEquipData& b);
  static bool LevelCompareDes(const ServerEquipData& a, const ServerEquipData& b);
  static bool StarCompareAsc(const ServerEquipData& a, const ServerEquipData& b);
  static bool StarCompareDes(const ServerEquipData& a, const ServerEquipData& b);
  static bool QualityCompareAsc(const ServerEquipData& a, const ServerEquipData& b);
  static bool QualityCompareDes(const ServerEquipData& a, const ServerEquipData& b);
  static bool SuitCompareAsc(const ServerEquipData& a, const ServerEquipData& b);
  static bool PartCompareAsc(const ServerEquipData& a, const ServerEquipData& b);

  equipInfo equip;
  const EquipMainData* mainData = nullptr;
  std::optional<itemInfo> item;
};

/// The bag replaces a piece whenever the server sends it again; who keeps the old one sees the old values.
using EquipPtr = std::shared_ptr<ServerEquipData>;

}  // namespace vextor
