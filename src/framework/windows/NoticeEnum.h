// The kinds of red dots ("Dot") and of "new" badges ("New"). Scripts know the numbers. A new kind is no row of this
// list, for which the whole game would be compiled: see framework/OwnNumbers.h.
#pragma once

#include <functional>
#include <map>
#include <vector>

namespace vextor {

enum class NoticeEnum {
  LNewAllHero = 0,
  LNewEquipSuit = 1,
  LNewAllEquip = 2,
  LNewAllGodBeast = 3,
  LNewAllPortrait = 4,
  LNewAllPortraitFrame = 5,
  LNewGachaPool = 6,
  LDotHeroPiece = 7,
  LDotGodBeastEquipLevel = 8,
  LDotDailyMission = 9,
  LDotGrowMission = 10,
  LDotGuideMission = 11,
  LDotGuideIndex = 12,
  LDotChapterBox = 13,
  LDotChapterDifficultyBox = 14,
  LDotLeaderSkillChange = 15,
  LDotNewChapter = 16,
  LDotNewMail = 17,
  LDotGacha = 18,
  LDotHeroAchivesRecord = 19,
  LDotHeroAchives = 20,
  LDotHeroAchivesClass = 21,
  LDotAchivesMission = 22,
  LNewAchivesMission = 23,
  LDotHeroAchivesMissionClass = 24,
  LNewHeroAchivesMissionClass = 25,
  LDotHeroAchivesMission = 26,
  LNewHeroAchivesMission = 27,
  LDotAchivesRecordMission = 28,
  LNewAchivesRecordMission = 29,
  LDotActivityIndex = 30,
  LDotCarnivalDayIndex = 31,
  LDotCarnivalScore = 32,
  LDotAnnocementIndex = 33,
  LDotAnnocementHaveNew = 34,
  LDotShopFirstIndex = 35,
  LDotShopSecondIndex = 36,
  LDotShopThreeIndex = 37,
  LDotSocial = 38,
  LDotSocialFriend = 39,
  LDotFriendApplys = 40,
  LDotSocialGuild = 41,
  LDotGuildCheckIn = 42,
  LDotGuildApplys = 43,
  LDotGuildDuty = 44,
  LDotGuildDutyIndex0 = 45,
  LdotGuildDutyDutyReward = 46,
  LdotGuildDutyLastReward = 47,
  LDotPVCTrain = 48,
  LDotPVCRecord = 49,
  TBRoot = 50,
  TBNewAllHeroEquip = 51,
  TBNewAllCharacter = 52,
  TBNewEquipType = 53,
  TBDotGodBeastUpgrade = 54,
  TBDotAllGodBeastUpgrade = 55,
  TBDotAllCharacter = 56,
  TBDotAllMission = 57,
  TBDotAllChapterBox = 58,
  TBDotAllLeaderSkillChange = 59,
  TBDotLeaderSkillChange = 60,
  TBDotAllGacha = 61,
  TBDotActivity = 62,
  TBDotActivityPage = 63,
  TBDotAnnocementPage = 64,
  TBDotShop = 65,
  TBDotCarnival = 66,
  TBNewPortraitAndFrame = 67,
  TBNewAllGachaPool = 68,
  TBDotGamePlay = 69,
  TBDotInfiniteTower = 70,
  TBDotInfiniteTowerReward = 71,
  TBDotPVCAndPVP = 72,
  TBDotPVC = 73,
  TBDotAchivesMission = 74,
  TBNewAchivesMission = 75,
};

/// Tells apart the nodes of one kind: a chapter, a draw pool; a skill and then its leader.
struct NoticeParam {
  int first = 0, second = 0;

  auto operator<=>(const NoticeParam&) const = default;
};

/// What the subjects' doors say about their kinds.
struct NoticeRules {
  using HaveNotice = std::function<bool(NoticeParam)>;

  /// The parameters of the nodes of one kind under the node whose parameter is `parent`.
  using Nodes = std::function<std::vector<NoticeParam>(NoticeParam parent)>;

  std::map<NoticeEnum, HaveNotice> checks;
  std::map<NoticeEnum, Nodes> nodes;  ///< of the kinds that exist once for each chapter, leader, shop ...
};

}  // namespace vextor
