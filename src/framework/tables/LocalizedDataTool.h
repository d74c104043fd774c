// The texts of the player's edition. A missing one shows as its key or its id; nothing fails.
#pragma once

#include "engine/Format.h"

namespace vextor {

struct LocalizedDataTool {
  static std::string GetString(std::string_view key);
  static std::string GetString(int id);
  /// Empty when there is no such text: for the columns of a table that may be left out.
  static std::string GetDescriptById(int id);

  static std::string GetStringWithFormat(std::string_view key, const auto&... args) {
    return Format(GetString(key), args...);
  }

  // The names of equipment and attributes; empty for a number that has none.

  /// The slot of armour (type 1) or of an accessory (type 2).
  static std::string GetEquip(int equipType, int equipPart);

  /// By the number of further attributes, until the piece has reached the highest level.
  static std::string GetEquipQuality(int level, int attrCount) {
    return GetString(GetEquipQualityType(level, attrCount));
  }

  /// The key of that text.
  static std::string GetEquipQualityType(int level, int attrCount);

  /// A bonus in percent (add type 1) or in points (2).
  static std::string GetEquipAttr(int attrType, int addType);
  static std::string GetAttr(int attrType);
};

struct ChineseStringUtility {
  /// Whether there is a character from U+4E00 to U+9FA5.
  static bool ContainsChinese(std::string_view text);

  /// Character by character, without a look at the words that they form.
  static std::string traditionalized(std::string_view text);
};

}  // namespace vextor
