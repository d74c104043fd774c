#include "framework/windows/NoticeCenter.h"

#include <utility>

#include "engine/time/Loop.h"
#include "framework/Client.h"

namespace vextor {
namespace {

using enum NoticeEnum;

struct Branch {
  NoticeEnum parent, child;
};

/// Once each, or as often as a subject's door lists it. The kinds that subjects have of their own
/// (framework/OwnNumbers.h) are further children of the root.
constexpr Branch tree[] = {
    {TBRoot, TBNewAllCharacter},
    {TBNewAllCharacter, TBNewAllHeroEquip},
    {TBNewAllHeroEquip, LNewAllHero},
    {TBNewAllHeroEquip, LNewAllEquip},
    {TBNewAllCharacter, LNewAllGodBeast},

    {TBRoot, TBDotAllCharacter},
    {TBDotAllCharacter, LDotHeroPiece},
    {TBDotAllCharacter, TBDotAllGodBeastUpgrade},
    {TBDotAllGodBeastUpgrade, TBDotGodBeastUpgrade},  // beast
    {TBDotGodBeastUpgrade, LDotGodBeastEquipLevel},   // equipment, beast
    {TBDotAllCharacter, TBDotAllLeaderSkillChange},
    {TBDotAllLeaderSkillChange, TBDotLeaderSkillChange},  // leader
    {TBDotLeaderSkillChange, LDotLeaderSkillChange},      // skill, leader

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
    {LDotGuideMission, LDotGuideIndex},  // mission group

    {TBRoot, TBDotActivity},
    {TBDotActivity, TBDotActivityPage},
    {TBDotActivityPage, LDotActivityIndex},  // place in the list of activities
    {TBDotActivity, TBDotAnnocementPage},
    {TBDotAnnocementPage, LDotAnnocementIndex},  // place among the announcements that the player sees
    {TBDotAnnocementPage, LDotAnnocementHaveNew},

    {TBRoot, TBDotShop},
    {TBDotShop, LDotShopFirstIndex},            // shop name
    {LDotShopFirstIndex, LDotShopSecondIndex},  // shop tag
    {LDotShopSecondIndex, LDotShopThreeIndex},  // the same tag

    {TBRoot, TBDotCarnival},
    {TBDotCarnival, LDotCarnivalDayIndex},  // day, from 0
    {TBDotCarnival, LDotCarnivalScore},

    {TBRoot, TBDotAllChapterBox},
    {TBDotAllChapterBox, LDotNewChapter},
    {TBDotAllChapterBox, LDotChapterBox},  // chapter

    {TBRoot, LDotNewMail},

    {TBRoot, TBDotAllGacha},
    {TBDotAllGacha, LDotGacha},  // pool
    {TBDotAllGacha, LDotHeroAchivesRecord},
    {LDotHeroAchivesRecord, LDotHeroAchivesClass},  // quality, 3 to 7
    {LDotHeroAchivesRecord, LDotHeroAchives},       // archive
    {TBRoot, TBNewAllGachaPool},
    {TBNewAllGachaPool, LNewGachaPool},  // pool

    {TBRoot, TBDotAchivesMission},
    {TBDotAchivesMission, LDotAchivesMission},
    {LDotAchivesMission, LDotHeroAchivesMission},  // archive
    {LDotHeroAchivesMission, LDotAchivesRecordMission},
    {TBRoot, TBNewAchivesMission},
    {TBNewAchivesMission, LNewAchivesMission},
    {LNewAchivesMission, LNewHeroAchivesMission},  // archive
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
    : rules_(Client::Instance().windows.notices),
      frame_(Loop::Instance().On(FrameStep::Late, [this, next = 0.0]() mutable {
        // The clock, the device and scripts change things without a word: no dot is wrong for longer than a second.
        if (const double now = Time::Now(TimeBase::Real); now >= next) {
          next = now + 1;
          SetUpdate();
        }
        Update();
      })) {}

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
  const auto add = [&](NoticeEnum child) {
    const auto listed = rules_.nodes.find(child);
    if (listed == rules_.nodes.end()) return node.children.push_back({child, {}, {}});
    for (const NoticeParam param : listed->second(node.param)) node.children.push_back({child, param, {}});
  };
  for (const auto& [parent, child] : tree) {
    if (parent == node.type) add(child);
  }
  if (node.type == TBRoot) {
    for (const NoticeEnum own : rules_.checks | std::views::keys) {
      if (own > TBNewAchivesMission) add(own);
    }
  }
  for (NoticeNode& child : node.children) Grow(child);
}

void NoticeCenter::Update() {
  if (!std::exchange(needUpdate_, false)) return;
  // Receivers are told only after the walk, so they may change the tree or ask for another pass.
  Answers answers;
  UpdateNode(root_, answers);
  for (const auto& [key, have] : answers) {
    if (const auto receivers = receivers_.find(key); receivers != receivers_.end()) receivers->second.Emit(have);
  }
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
  const auto [known, isNew] = answers.try_emplace({node.type, node.param});
  bool& have = known->second;
  if (node.children.empty()) {
    if (isNew) have = CheckHaveNotice(node.type, node.param);
    return have;
  }
  have = false;
  for (const NoticeNode& child : node.children) have |= CheckNode(child, answers);
  return have;
}

}  // namespace vextor
