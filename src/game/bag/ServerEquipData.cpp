#include "game/bag/ServerEquipData.h"

#include "engine/Capped.h"
#include "framework/tables/ConstantDataTool.h"
#include "framework/tables/LocalizedDataTool.h"
#include "game/equipment/EquipmentTables.h"

namespace vextor {
namespace {

/// A value of a piece to sort by; with a minus, the larger comes first.
struct SortKey {
  constexpr SortKey operator-() const { return {value, true}; }

  int (ServerEquipData::*value)() const;
  bool descending = false;
};

constexpr SortKey byLevel{&ServerEquipData::level}, byQuality{&ServerEquipData::quality},
    byStar{&ServerEquipData::star}, byType{&ServerEquipData::type}, byPart{&ServerEquipData::part},
    bySuit{&ServerEquipData::suitId};

bool Before(const ServerEquipData& a, const ServerEquipData& b, std::initializer_list<SortKey> keys) {
  for (const auto& [value, descending] : keys) {
    const int first = (a.*value)(), second = (b.*value)();
    if (first != second) return (first < second) != descending;
  }
  return a.guid() < b.guid();
}

std::vector<equipAttr> Merged(const std::vector<equipAttr>& attributes) {
  std::vector<equipAttr> merged;
  for (const equipAttr& attribute : attributes) {
    const auto same = std::ranges::find_if(merged, [&](const equipAttr& earlier) {
      return *earlier.propertytype == *attribute.propertytype && *earlier.addtype == *attribute.addtype;
    });
    if (same == merged.end()) {
      merged.push_back(attribute);
    } else {
      same->value = CappedSum(*same->value, attribute.value);
    }
  }
  return merged;
}

}  // namespace

ServerEquipData::ServerEquipData(const equipInfo& record) : equip(record) {
  equip.sub_attr = Merged(record.sub_attr);
  const auto& table = Table<EquipDataSet>();
  if (const auto* card = table.GetEquipCard(record.id)) mainData = table.GetEquipMain(card->equipmainid);
}

int ServerEquipData::colorQuality() const {
  return CappedSum(quality(), level() >= ConstantDataTool::GetIntVal("equip_max_level") ? 1 : 0);
}

int ServerEquipData::type() const { return mainData ? mainData->equiptype : 0; }
int ServerEquipData::part() const { return mainData ? mainData->equippart : 0; }
int ServerEquipData::suitId() const { return mainData ? mainData->suitid : 0; }

const EquipLevelUpCostData* ServerEquipData::LevelUpCost() const {
  if (item) return Table<EquipDataSet>().GetLevelUpCostById(item->id);
  return Table<EquipDataSet>().GetLevelUpCost(type(), part(), star(), level());
}

std::string ServerEquipData::showName() const {
  const auto& table = Table<EquipDataSet>();
  std::string name;
  if (const auto* affix = affixAttr() ? table.GetEquipAffix(affixAttr()->id) : nullptr)
    name += LocalizedDataTool::GetString(affix->namedes);
  if (const auto* suit = suitId() != 0 ? table.GetEquipSuit(suitId()) : nullptr)
    name += LocalizedDataTool::GetString(suit->suitnamedes);
  return name + LocalizedDataTool::GetEquip(type(), part());
}

bool ServerEquipData::IsOfRareClass() const {
  const std::string quality = LocalizedDataTool::GetEquipQualityType(level(), this->quality());
  return quality == "EQUIP_CLASS6" || quality == "EQUIP_CLASS7";
}

bool ServerEquipData::LevelCompareAsc(const ServerEquipData& a, const ServerEquipData& b) {
  return Before(a, b, {byLevel, byQuality, byStar, byType, byPart, bySuit});
}

bool ServerEquipData::LevelCompareDes(const ServerEquipData& a, const ServerEquipData& b) {
  return Before(a, b, {-byLevel, -byQuality, -byStar, byType, byPart, bySuit});
}

bool ServerEquipData::StarCompareAsc(const ServerEquipData& a, const ServerEquipData& b) {
  return Before(a, b, {byStar, byQuality, byLevel, byType, byPart, bySuit});
}

bool ServerEquipData::StarCompareDes(const ServerEquipData& a, const ServerEquipData& b) {
  return Before(a, b, {-byStar, -byQuality, -byLevel, byType, byPart, bySuit});
}

bool ServerEquipData::QualityCompareAsc(const ServerEquipData& a, const ServerEquipData& b) {
  return Before(a, b, {byQuality, byLevel, byStar, byType, byPart, bySuit});
}

bool ServerEquipData::QualityCompareDes(const ServerEquipData& a, const ServerEquipData& b) {
  return Before(a, b, {-byQuality, -byLevel, -byStar, byType, byPart, bySuit});
}

bool ServerEquipData::SuitCompareAsc(const ServerEquipData& a, const ServerEquipData& b) {
  return Before(a, b, {bySuit, byType, byPart, byStar, byQuality, byLevel});
}

bool ServerEquipData::PartCompareAsc(const ServerEquipData& a, const ServerEquipData& b) {
  return Before(a, b, {byPart, -byStar, -byQuality, -byLevel, byType, bySuit});
}

}  // namespace vextor
