#include <gmock/gmock.h>

#include "game/beast/BeastTables.h"
#include "game/leader/LeaderTables.h"
#include "game/story/LevelTables.h"
#include "game/unit/PropertyManageCtrl.h"

namespace vextor {
namespace {

std::vector<std::string> ValuesIn(const AttributeRows& rows) {
  std::vector<std::string> values;
  for (const AttributeRow& row : rows) values.push_back(row.value);
  return values;
}

TEST(Attributes, AUnitShowsWhatItWearsApartExceptInTheLastThree) {
  const HeroAttr unit{.Attack = IntAbilityScore{2'000'000'000, 2'000'000'000},
                      .Defence = IntAbilityScore{40},
                      .MaxHp = IntAbilityScore{1200, 300},
                      .Speed = IntAbilityScore{116},
                      .CriRate = FloatAbilityScore{15.f, 5.f},
                      .CriDamage = FloatAbilityScore{150.f, 20.f},
                      .ExceptionRate = FloatAbilityScore{0.35f}};
  EXPECT_THAT(
      ValuesIn(PropertyManageCtrl::Rows(unit)),
      testing::ElementsAre("1200 + 300", "2000000000 + 2000000000", "40", "116", "15% +5%", "170%", "0.35%", "0%"));
  EXPECT_EQ(PropertyManageCtrl::GetIntAbilityString(*unit.Attack, /*needCombine=*/true), "4000000000");
  EXPECT_EQ(PropertyManageCtrl::SplitHeroPropertyValue("1200 + 300").val2, " 300");
  EXPECT_FALSE(PropertyManageCtrl::SplitHeroPropertyValue("170%").haveEquipValue);
}

TEST(Attributes, TablesAreReadInDisplayOrder) {
  const LeaderFabaoProperty artifact{
      .hp = 1, .atk = 2, .speed = 3, .def = 4, .crirate = 5, .cridamage = 6, .exceptionrate = 7, .exceptionresist = 8};
  EXPECT_THAT(ValuesIn(PropertyManageCtrl::Rows(&artifact)),
              testing::ElementsAre("1", "2", "4", "3", "5", "6", "7", "8"));
  const EnemyPropertyData enemy{.HP = 1, .ATK = 2, .SPEED = 3, .DEF = 4, .CRIRATE = 5, .CriDamage = 6};
  EXPECT_THAT(ValuesIn(PropertyManageCtrl::Rows(enemy)), testing::ElementsAre("1", "2", "4", "3", "5%"));
  EXPECT_EQ(PropertyManageCtrl::GetHeroPropertyValue(ATE_CRIDAMAGE, enemy), 0);

  const GodbeastExpData now{.SPEED = 5, .DEF = 1}, next{.SPEED = 5, .DEF = 2};
  EXPECT_EQ(PropertyManageCtrl::GetHeroChangeValue(3, &now, &next), ATE_DEFENCE);
  EXPECT_EQ(PropertyManageCtrl::GetHeroChangeValue(4, &now, &next), 0);
  EXPECT_EQ(PropertyManageCtrl::GetHeroChangeValue(4, &now, nullptr), 1);
  EXPECT_EQ(PropertyManageCtrl::GetPropertyValue(9, &now), 0);
}

}  // namespace
}  // namespace vextor
