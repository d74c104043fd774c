#include "framework/tables/LocalizedDataTool.h"

#include <opencc/SimpleConverter.hpp>

#include "engine/Utf8.h"
#include "framework/tables/ConstantDataTool.h"
#include "framework/tables/TextTables.h"

namespace vextor {
namespace {

// Text keys for the numbers from 1 on.
constexpr std::string_view armorParts[] = {"EQUIPMENT_PART11", "EQUIPMENT_PART12", "EQUIPMENT_PART13",
                                           "EQUIPMENT_PART14", "EQUIPMENT_PART15", "EQUIPMENT_PART16"};
constexpr std::string_view accessoryParts[] = {"EQUIPMENT_PART21"};
constexpr std::string_view equipQualities[] = {"EQUIP_CLASS3", "EQUIP_CLASS4", "EQUIP_CLASS5", "EQUIP_CLASS6"};
constexpr std::string_view attributes[] = {"HP",      "ATTACK",    "SPEED",         "DEFENCE",
                                           "CRIRATE", "CRIDAMAGE", "EXCEPTIONRATE", "EXCEPTIONRESIST"};
constexpr auto bonusesInPoints = std::span(attributes).first<4>();
constexpr std::string_view bonusesInPercent[] = {"HPADDITION", "ATTACKADDITION", "SPEEDADDITION", "DEFENCEADDITION",
                                                 "CRIRATE",    "CRIDAMAGE",      "EXCEPTIONRATE", "EXCEPTIONRESIST"};

constexpr int armor = 1, accessory = 2;
constexpr int inPercent = 1, inPoints = 2;

std::string_view KeyOf(std::span<const std::string_view> keys, int number) {
  return number >= 1 && number <= std::ssize(keys) ? keys[number - 1] : "";
}

}  // namespace

std::string LocalizedDataTool::GetString(std::string_view key) {
  const auto* set = FindTable<DescriptionDataSet>();
  return set ? set->GetClientDescription(key) : std::string(key);
}

std::string LocalizedDataTool::GetString(int id) {
  const auto* set = FindTable<DescriptionDataSet>();
  const auto* row = set ? set->GetDescriptionData(id) : nullptr;
  return row ? row->DescriptionText : std::to_string(id);
}

std::string LocalizedDataTool::GetDescriptById(int id) {
  const auto* set = FindTable<DescriptionDataSet>();
  return set ? set->GetDescription(id) : "";
}

std::string LocalizedDataTool::GetEquip(int equipType, int equipPart) {
  if (equipType == armor) return GetString(KeyOf(armorParts, equipPart));
  return equipType == accessory ? GetString(KeyOf(accessoryParts, equipPart)) : "";
}

std::string LocalizedDataTool::GetEquipQualityType(int level, int attrCount) {
  if (level >= ConstantDataTool::GetIntVal("equip_max_level")) return "EQUIP_CLASS7";
  return std::string(KeyOf(equipQualities, attrCount));
}

std::string LocalizedDataTool::GetEquipAttr(int attrType, int addType) {
  if (addType == inPercent) return GetString(KeyOf(bonusesInPercent, attrType));
  return addType == inPoints ? GetString(KeyOf(bonusesInPoints, attrType)) : "";
}

std::string LocalizedDataTool::GetAttr(int attrType) { return GetString(KeyOf(attributes, attrType)); }

bool ChineseStringUtility::ContainsChinese(std::string_view text) {
  // UTF-8 sorts as the characters do, and the first byte of one is never found inside another.
  constexpr std::string_view first = "\u4E00", last = "\u9FA5";
  for (; text.size() >= first.size(); text.remove_prefix(1)) {
    const std::string_view character = text.substr(0, first.size());
    if (character >= first && character <= last) return true;
  }
  return false;
}

std::string ChineseStringUtility::traditionalized(std::string_view text) {
  constexpr size_t characterBytes = 3;
  static const opencc::SimpleConverter converter("s2t.json");
  std::string converted;
  while (!text.empty()) {
    const std::string_view character = text.substr(0, characterBytes);
    const bool chinese = ContainsChinese(character) && ToUtf8(ToCodePoints(character)) == character;
    converted += chinese ? converter.Convert(std::string(character)) : std::string(1, text.front());
    text.remove_prefix(chinese ? characterBytes : 1);
  }
  return converted;
}

}  // namespace vextor
