// What strengthening a piece takes and brings.
#pragma once

#include <span>

#include "game/bag/ServerEquipData.h"
#include "game/common/LevelProjection.h"
#include "game/equipment/EquipmentMessages.h"

namespace vextor {

int EquipMaxLevel();
inline bool IsAtMaxLevel(const ServerEquipData& piece) { return piece.level() >= EquipMaxLevel(); }

/// Where the piece would stand after eating `feed`.
LevelProjection ProjectStrengthening(const ServerEquipData& piece, std::span<const EquipPtr> feed);

/// "+15%" or "+120": its main attribute at that level. Empty for one that is added in neither way.
std::string MainAttrTextAt(const ServerEquipData& piece, int level);

/// What the next level does to the further attributes, as a page of the controller "AttributeStrengthen".
struct SubAttrHint {
  static SubAttrHint Of(const ServerEquipData& piece);

  std::string_view page = "none";  ///< or "add", "strengthen"
  bool isLast = false;             ///< the level after it is the highest
};

/// The places of the further attributes that are new or have grown.
std::vector<int> ChangedSubAttrs(const ServerEquipData& before, const ServerEquipData& after);

/// The feed as the server is told it.
struct StrengtheningFeed {
  static StrengtheningFeed Of(std::span<const EquipPtr> feed);

  std::vector<int64_t> pieces;
  std::vector<FeedEquip> materials;  ///< in the order in which each first occurs
};

}  // namespace vextor
