#include "framework/windows/NoticeCenter.h"

#include <utility>

#include "engine/time/Loop.h"
#include "framework/Client.h"

namespace vextor {
namespace {

using enum NoticeEnum;

enum class Count {
  One,
  Listed,  ///< as many as the subject's door lists; none until it does
};

struct Branch {
  NoticeEnum parent, child;
  Count count = Count::One;
};

/// The kinds that subjects have of their own (framework/OwnNumbers.h) are further children of the root.
constexpr Branch tree[] = {
    {TBRoot, TBNewAllCharacter},
    {TBNewAllCharacter, TBNewAllHeroEquip},
    {TBNewAllHeroEquip, LNewAllHero},
    {TBNewAllHeroEquip, LNewAllEquip},
    {TBNewAllCharacter, LNewAllGodBeast},

    {TBRoot, TBDotAllCharacter},
    {TBDotAllCharacter, LDotHeroPiece},
    {TBDotAllCharacter, TBDotAllGodBeastUpgrade},
    {TBDotAllGodBeastUpgrade, TBDotGodBeastUpgrade, Count::Listed},  // beast
    {TBDotGodBeastUpgrade, LDotGodBeastEquipLevel, Count::Listed},   // equipment, beast
    {TBDotAllCharacter, TBDotAllLeaderSkillChange},
    {TBDotAllLeaderSkillChange, TBDotLeaderSkillChange, Count::Listed},  // leader
    {TBDotLeaderSkillChange, LDotLeaderSkillChange, Count::Listed},      // skill, leader

    {TBRoot, LDotSocial},
    {LDotSocial, LDotSocialFriend},
    {LDotSocialFriend, LDotFriendApplys},
    {LDotSocial, LDotSocialGuild},
    {LDotSocialGuild, LDotGuildCheckIn},
    {LDotSocialGuild, LDotGuildApplys},
    {LDotSocial, LDotGuildDuty},
    {LDotGuildDuty, LDotGuildDutyIndex0},
    {LDotGuildDutyIndex0, LdotGuildDutyLastReward},
    {LDotGuildDutyIndex0, LdotGuildDutyDutyReward},

    {TBRoot, TBDotAllMission},
    {TBDotAllMission, LDotGrowMission},
    {TBDotAllMission, LDotDailyMission},
    {TBDotAllMission, LDotGuideMission},
    {LDotGuideMission, LDotGuideIndex, Count::Listed},  // mission group

    {TBRoot, TBDotActivity},
    {TBDotActivity, TBDotActivityPage},
    {TBDotActivityPage, LDotActivityIndex, Count::Listed},  // place in the list of activities
    {TBDotActivity, TBDotAnnocementPage},
    {TBDotAnnocementPage, LDotAnnocementIndex, Count::Listed},  // place among the announcements that the player sees
    {TBDotAnnocementPage, LDotAnnocementHaveNew},

    {TBRoot, TBDotShop},
    {TBDotShop, LDotShopFirstIndex, Count::Listed},            // shop name
    {LDotShopFirstIndex, LDotShopSecondIndex, Count::Listed},  // shop tag
    {LDotShopSecondIndex, LDotShopThreeIndex, Count::Listed},  // the same tag

    {TBRoot, TBDotCarnival},
    {TBDotCarnival, LDotCarnivalDayIndex, Count::Listed},  // day, from 0
    {TBDotCarnival, LDotCarnivalScore},

    {TBRoot, TBDotAllChapterBox},
    {TBDotAllChapterBox, LDotNewChapter},
    {TBDotAllChapterBox, LDotChapterBox, Count::Listed},  // chapter

    {TBRoot, LDotNewMail},

    {TBRoot, TBDotAllGacha},
    {TBDotAllGacha, LDotGacha, Count::Listed},  // pool
    {TBDotAllGacha, LDotHeroAchivesRecord},
    {LDotHeroAchivesRecord, LDotHeroAchivesClass, Count::Listed},  // quality, 3 to 7
    {LDotHeroAchivesRecord, LDotHeroAchives, Count::Listed},       // archive
    {TBRoot, TBNewAllGachaPool},
    {TBNewAllGachaPool, LNewGachaPool, Count::Listed},  // pool

    {TBRoot, TBDotAchivesMission},
    {TBDotAchivesMission, LDotAchivesMission},
    {LDotAchivesMission, LDotHeroAchivesMission, Count::Listed},  // archive
    {LDotHeroAchivesMission, LDotAchivesRecordMission},
    {TBRoot, TBNewAchivesMission},
    {TBNewAchivesMission, LNewAchivesMission},
    {LNewAchivesMission, LNewHeroAchivesMission, Count::Listed},  // archive
    {LNewHeroAchivesMission, LNewAchivesRecordMission},

    {TBRoot, TBNewPortraitAndFrame},
    {TBNewPortraitAndFrame, LNewAllPortrait},
    {TBNewPortraitAndFrame, LNewAllPortraitFrame},

    {TBRoot, TBDotGamePlay},
    {TBRoot, TBDotInfiniteTower},
    {TBRoot, TBDotInfiniteTowerReward},

    {TBRoot, TBDotPVCAndPVP},
    {TBDotPVCAndPVP, TBDotPVC},
    {TBDotPVC, LDotPVCTrain},
    {TBDotPVC, LDotPVCRecord},
};

}  // namespace

NoticeCenter::NoticeCenter()
    : rules_(Client::Instance().windows.notices), frame_(Loop::Instance().On(FrameStep::Late, [this] { Update(); })) {}

void NoticeCenter::Init() {
  if (!root_.children.empty()) return;
  Grow(root_);
  SetUpdate();
}

void NoticeCenter::RefreshActivityNode() {
  for (NoticeNode& branch : root_.children) {
    if (branch.type != TBDotActivity && branch.type != TBDotCarnival) continue;
    branch.children.clear();
    Grow(branch);
  }
  SetUpdate();
}

Subscription NoticeCenter::RegisterReceiver(Receiver receiver, NoticeEnum kind, NoticeParam param) {
  SetUpdate();
  return receivers_[{kind, param}].Connect(std::move(receiver));
}

std::optional<NoticeParam> NoticeCenter::FindNode(NoticeEnum kind, int first) const {
  std::optional<NoticeParam> found;
  const std::function<void(const NoticeNode&)> look = [&](const NoticeNode& node) {
    if (node.type == kind && node.param.first == first) found = node.param;
    for (const NoticeNode& child : node.children) look(child);
  };
  look(root_);
  return found;
}

bool NoticeCenter::CheckHaveNotice(NoticeEnum kind, NoticeParam param) const {
  const auto check = rules_.checks.find(kind);
  return check != rules_.checks.end() && check->second(param);
}

void NoticeCenter::Grow(NoticeNode& node) const {
  const auto add = [&](NoticeEnum child, Count count) {
    if (count == Count::One) {
      node.children.push_back({child, {}, {}});
    } else if (const auto listed = rules_.nodes.find(child); listed != rules_.nodes.end()) {
      for (const NoticeParam param : listed->second(node.param)) node.children.push_back({child, param, {}});
    }
  };
  for (const auto& [parent, child, count] : tree) {
    if (parent == node.type) add(child, count);
  }
  if (node.type == TBRoot) {
    for (const NoticeEnum own : rules_.checks | std::views::keys) {
      if (own > TBNewAchivesMission) add(own, rules_.nodes.contains(own) ? Count::Listed : Count::One);
    }
  }
  for (NoticeNode& child : node.children) Grow(child);
}

void NoticeCenter::Update() {
  if (!std::exchange(needUpdate_, false)) return;
  // Receivers are told only after the walk, so they may change the tree or ask for another pass.
  Answers answers;
  UpdateNode(root_, answers);
  for (const auto& [key, have] : answers) receivers_[key].Emit(have);
}

bool NoticeCenter::Heard(const NoticeNode& node) const {
  const auto receivers = receivers_.find({node.type, node.param});
  return receivers != receivers_.end() && receivers->second.Count() > 0;
}

void NoticeCenter::UpdateNode(const NoticeNode& node, Answers& answers) const {
  if (Heard(node)) {
    CheckNode(node, answers);
  } else {
    for (const NoticeNode& child : node.children) UpdateNode(child, answers);
  }
}

bool NoticeCenter::CheckNode(const NoticeNode& node, Answers& answers) const {
  bool have = node.children.empty() && CheckHaveNotice(node.type, node.param);
  for (const NoticeNode& child : node.children) have |= CheckNode(child, answers);
  if (Heard(node)) answers[{node.type, node.param}] = have;
  return have;
}

}  // namespace vextor
