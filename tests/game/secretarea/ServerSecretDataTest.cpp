#include "game/secretarea/SecretAreaRequests.h"
#include "game/secretarea/SecretAreaTables.h"
#include "game/secretarea/ServerSecretData.h"
#include "tests/support/RulesTest.h"

namespace vextor {
namespace {

class Relics : public RulesTest {
 protected:
  Relics() {
    Receive(GameMessage_GCSecretAreaInfoRET{
        .halidomlist = {{.id = 1, .level = 1, .times = 5}, {.id = 2, .times = 0}, {.id = 99}},
        .halidombox = {{.id = 2, .times = 1}, {.id = 99}, {.id = 1, .level = 1}},
        .cursehalidomlist = {4, 4, 4}});
  }

  LoadedTable<SecretareaDataSet> table{R"({"SecretareaHalidomAndCurseList": [
      {"id": 1}, {"id": 2, "effecttype": 1}, {"id": 3}, {"id": 4, "iscurse": 1}]})"};
  ServerSecretData& secret = Mirror<ServerSecretData>();
};

TEST_F(Relics, AnUnknownOneLeavesItsSlotEmptyAndAUsedUpOneTheBag) {
  EXPECT_EQ(secret.halidomBag.size(), 1u);
  EXPECT_EQ(secret.GetEquipedHalidomIndex(1), 3);
  EXPECT_EQ(secret.GetWillDispearedHalidom().size(), 1u);
  Script("mirror:SendSecretAreaEquipHalidom(mirror.serverSecretData:GetEquipedList())");
  const auto slots = Sent<GameMessage_CGSecretAreaEquipHalidom>().at(0).halidombox;
  ASSERT_EQ(slots.size(), 3u);
  EXPECT_EQ(slots[1].id, 0);
}

TEST_F(Relics, APurchaseTellsOfEachOnceAndTheOwnedFirst) {
  const auto results = secret.UpdateLuckyDrawHaliDom(
      {{.id = 3, .level = 1}, {.id = 1, .level = 2}, {.id = 99}, {.id = 1, .level = 2, .times = 3}});
  const auto story = [](const auto& r) {
    return std::tuple(r.id, r.isNew, r.isUp, r.startLevel, r.startExp, r.endLevel, r.endExp);
  };
  ASSERT_EQ(results.size(), 2u);
  EXPECT_EQ(story(results[0]), std::tuple(1, false, true, 1, 5, 2, 3));
  EXPECT_EQ(story(results[1]), std::tuple(3, true, false, 1, 0, 1, 0));
  EXPECT_EQ(secret.equipedHalidomList[2]->halidomData.level, 2);
  EXPECT_TRUE(secret.halidomInBag(3));
}

TEST_F(Relics, HigherLevelsCarryMoreCurses) {
  Constants({{"secretarea_class_1", 3}, {"secretarea_class_2", 5}, {"secretarea_class_3", 7}});
  for (const auto& [level, curses] : {std::pair{1, 0}, {2, 1}, {4, 2}, {5, 2}, {6, 3}, {INT32_MAX, 3}}) {
    EXPECT_EQ(std::ssize(secret.GetCurseList(level)), curses) << level;
  }
}

}  // namespace
}  // namespace vextor
