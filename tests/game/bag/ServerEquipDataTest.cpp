#include "game/bag/ServerEquipData.h"
#include "tests/support/MirrorTest.h"

namespace vextor {
namespace {

using Equipment = MirrorTest;

TEST_F(Equipment, AddsUpAttributesOfOneKind) {
  const ServerEquipData piece(equipInfo{.sub_attr = {{.propertytype = 1, .addtype = 2, .value = 10},
                                                     {.propertytype = 1, .addtype = 1, .value = 3},
                                                     {.propertytype = 1, .addtype = 2, .value = 5}}});
  ASSERT_EQ(piece.subAttr().size(), 2u);
  EXPECT_EQ(piece.subAttr()[0].value, 15);
  EXPECT_EQ(piece.subAttr()[1].value, 3);
}

TEST_F(Equipment, SortsByItsKeysAndLastByGuid) {
  std::vector<ServerEquipData> pieces;
  pieces.emplace_back(equipInfo{.guid = 4, .star = 1, .level = 9, .quality = 2});
  pieces.emplace_back(equipInfo{.guid = 3, .star = 5, .level = 1, .quality = 1});
  pieces.emplace_back(equipInfo{.guid = 2, .star = 1, .level = 9, .quality = 2});
  pieces.emplace_back(equipInfo{.guid = 1, .star = 3, .level = 5, .quality = 4});
  for (const auto& [before, expected] : {std::pair{&ServerEquipData::LevelCompareAsc, "3124"},
                                         {&ServerEquipData::LevelCompareDes, "2413"},
                                         {&ServerEquipData::QualityCompareDes, "1243"},
                                         {&ServerEquipData::PartCompareAsc, "3124"}}) {
    std::ranges::sort(pieces, before);
    std::string order;
    for (const ServerEquipData& piece : pieces) order += std::to_string(piece.guid());
    EXPECT_EQ(order, expected);
  }
}

}  // namespace
}  // namespace vextor
