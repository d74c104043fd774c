#include "game/secretarea/LuckyDisc.h"
#include "game/secretarea/Relic.h"
#include "game/secretarea/RelicSlots.h"
#include "tests/support/RulesTest.h"

namespace vextor {
namespace {

class RelicRules : public RulesTest {
 protected:
  enum { blade = 1, gourd, gourdWithoutLevels };

  LoadedTable<ConstantDataSet> constants{R"({"constantDatas": [
      {"name": "secretarea_special_halidom_count_max", "value": "3"},
      {"name": "secretarea_special_halidom_count_price", "value": "100"}]})"};
  LoadedTable<SecretareaDataSet> table{R"({
      "SecretareaHalidomAndCurseList": [{"id": 1, "effecttype": 2, "propertyid": 1, "levelmax": 3},
          {"id": 2, "effecttype": 1, "propertyid": 1}, {"id": 3, "effecttype": 1, "propertyid": 9}],
      "SecretareaHalidomLevelList": [{"propertyid": 1, "nextlevelexp": 300}, {"propertyid": 1, "nextlevelexp": 500}]})"};
};

TEST_F(RelicRules, WhatStandsInTheWayOfImproving) {
  using enum ImproveResult;
  const struct {
    const char* name;
    HalidomData relic;
    int money;
    ImproveResult expected;
  } cases[] = {
      {"the price is that of the present level", {.id = +blade, .level = 1}, 499, NoMoney},
      {"just enough", {.id = +blade, .level = 1}, 500, Done},
      {"the table ends before the highest level", {.id = +blade, .level = 2}, 999, HighestLevel},
      {"the highest level", {.id = +blade, .level = 3}, 999, HighestLevel},
      {"a use has its own price", {.id = +gourd, .times = 2}, 100, Done},
      {"too little for a use", {.id = +gourd, .times = 2}, 99, NoMoney},
      {"full goes before the money", {.id = +gourd, .times = 3}, 0, FullyCharged},
      {"a use needs a level row too", {.id = +gourdWithoutLevels, .times = 1}, 999, HighestLevel},
  };
  for (const auto& one : cases) EXPECT_EQ(Relic::Of(one.relic)->ResultOfImproving(one.money), one.expected) << one.name;
}

TEST_F(RelicRules, AShortListOfSlotsIsPaddedAndALongOneKept) {
  ServerSecretData secret;
  secret.UpdateEquipedHalidom({{.id = +blade, .level = 1}});
  RelicSlots few(secret);
  few.Equip(6, *few.At(1));
  few.Equip(7, *few.At(6));  // no such slot
  ASSERT_EQ(few.Records().size(), 6u);
  EXPECT_FALSE(few.Records()[0].id.Has());
  EXPECT_EQ(few.Records()[5].level, 1);

  secret.UpdateEquipedHalidom({{}, {}, {}, {}, {}, {}, {.id = +gourd}});
  EXPECT_EQ(RelicSlots(secret).Records().at(6).id, +gourd);
}

TEST_F(RelicRules, TheDiscComesToRestWithinItsSectorAtAnyFrameRate) {
  for (const float frame : {1 / 120.f, 1 / 60.f, 1 / 15.f, 3.f}) {
    SCOPED_TRACE(frame);
    LuckyDisc disc({}, [] { return std::vector{90, 100}; });
    for (int spin = 0; spin < 2; ++spin) {  // the second from where the first has ended
      disc.ChangeState(ETableState::Acceing);
      for (float seconds = 0; !disc.Advance(frame); seconds += frame) ASSERT_LT(seconds, 30);
      EXPECT_EQ(disc.State(), ETableState::Stop);
      EXPECT_NEAR(360 - std::fmod(disc.Rotation(), 360), 95, 4.01);
    }
  }
}

}  // namespace
}  // namespace vextor
