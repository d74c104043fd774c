#include <gmock/gmock.h>

#include "framework/tables/LoadedTable.h"
#include "framework/tables/TextTables.h"
#include "game/battle/SkillTables.h"
#include "game/leader/LeaderSkillProgress.h"
#include "game/leader/LeaderTables.h"

namespace vextor {
namespace {

class LeaderSkills : public testing::Test {
  LoadedTable<LeaderMainDataSet> leaders_{R"({"LeaderFabaoTalentList": [{"id": 2, "isstrength": 1}],
    "LeaderSkillUnlockList": [{"skillid": 1, "enhancedtalent": [1]}, {"skillid": 2, "enhancedtalent": [1, 2]},
      {"skillid": 3, "unlocklevel": 9}, {"skillid": 4, "unlocktalentgroupid": 1},
      {"skillid": 5, "unlocklevel": 9, "unlocktalentgroupid": 1}]})"};
  LoadedTable<TalentDataSet> talents_{R"({"TalentList": [{"id": 100, "talent_group_id": 1, "talentname_des": 7},
    {"id": 101, "talent_group_id": 1, "level": 1}, {"id": 102, "talent_group_id": 1, "level": 2},
    {"id": 200, "talent_group_id": 2}, {"id": 201, "talent_group_id": 2, "level": 1}]})"};
  LoadedTable<DescriptionDataSet> texts_{R"({"DescriptionList": [{"id": 7, "DescriptionText": "Glow"}],
    "clientDescriptionList": [{"id": "LEADER_SKLII_LOCK_T", "DescriptionText": "level {0} and {0}."},
      {"id": "LEADER_SKLII_LOCK_F", "DescriptionText": "level {0}"},
      {"id": "LEADER_SKLII_LOCK_S", "DescriptionText": "learn {0}"}]})"};
};

TEST_F(LeaderSkills, TalentsRaiseTheLevelAndReachTheLines) {
  const auto describe = [](int skill, const std::vector<int>& talents) {
    const auto progress = LeaderSkillProgress::Of(skill, talents, 1);
    std::string text = std::to_string(progress.level) + ":";
    for (const auto& line : progress.lines) text += std::to_string(line.number) + (line.reached ? "+" : "-");
    return text;
  };
  EXPECT_EQ(describe(1, {}), "1:1-2-");
  EXPECT_EQ(describe(1, {101}), "1:1+2-");
  EXPECT_EQ(describe(2, {}), "1:2-3-5-");
  EXPECT_EQ(describe(2, {102}), "3:2+3+5-") << "a strengthening group adds one, lit or not";
  EXPECT_EQ(describe(2, {102, 200}), "3:2+3+5-");
  EXPECT_EQ(describe(2, {102, 201}), "4:2+3+5-");
  EXPECT_EQ(describe(4, {102}), "1:1-2-") << "the lines of the group that unlocks it";
  EXPECT_EQ(describe(99, {102}), "1:");
}

TEST_F(LeaderSkills, TheLockNamesWhatIsNeeded) {
  EXPECT_EQ(LeaderSkillProgress::Of(3, {}, 8).lock, "level 9");
  EXPECT_EQ(LeaderSkillProgress::Of(3, {}, 9).lock, Refusal());
  EXPECT_EQ(LeaderSkillProgress::Of(4, {100}, 9).lock, "learn Glow");
  EXPECT_EQ(LeaderSkillProgress::Of(5, {101}, 8).lock, "level 9 and Glow.");
  EXPECT_EQ(LeaderSkillProgress::Of(5, {101}, 9).lock, Refusal());
}

}  // namespace
}  // namespace vextor
