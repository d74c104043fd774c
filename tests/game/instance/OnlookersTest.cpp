#include "game/instance/InstanceTables.h"
#include "game/instance/Onlookers.h"
#include "tests/support/MirrorTest.h"

namespace vextor {
namespace {

using testing::ElementsAre;
using OnlookersTest = MirrorTest;

TEST_F(OnlookersTest, BoughtPlacesComeFirst) {
  const LoadedTable<ActivityInstanceDataSet> places(R"({"WatchPositionList": [{"id": 1, "locktype": 1, "level": 1},
      {"id": 2, "locktype": 1, "level": 2}, {"id": 3, "locktype": 2}, {"id": 4, "locktype": 2}]})");
  std::vector<std::pair<int, ExpStatus>> slots;
  for (const auto& slot : WatchSlotsOf({{1, 0}, {2, 0}, {3, 0}, {4, 1}})) slots.emplace_back(slot.index, slot.status);
  using enum ExpStatus;
  EXPECT_THAT(slots, ElementsAre(std::pair(4, EmptyOpen), std::pair(1, AbleOpen), std::pair(2, LevelClosed),
                                 std::pair(3, ResourcesClosed)));
}

}  // namespace
}  // namespace vextor
