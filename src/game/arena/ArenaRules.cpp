#include "game/arena/ArenaRules.h"

#include "engine/Capped.h"
#include "framework/tables/ConstantDataTool.h"
#include "framework/time/TimeDataTool.h"
#include "game/story/StoryEnums.h"

namespace vextor {

const PVCClassTableData* GetPVCLevelDataByScore(int64_t score) {
  return FirstRow(Table<PVCClassDataSet>().PVCClassList, [score](const PVCClassTableData& tier) {
    return tier.classstart <= score && score <= tier.classend;
  });
}

const PVCClassTableData* GetPVCNextLevelDataByScore(int64_t score) {
  const PVCClassTableData* tier = GetPVCLevelDataByScore(score);
  return tier && tier != &Table<PVCClassDataSet>().PVCClassList.back() ? tier + 1 : tier;
}

std::string GetPVCLevelByScore(int64_t score) {
  return ValueOf(GetPVCLevelDataByScore(score), &PVCClassTableData::classicon);
}

FightSeries FightSeries::OfMatch(int win, int lose) {
  return {win, lose, ConstantDataTool::GetIntVal("pvc_wrestle_round_win"),
          ConstantDataTool::GetIntVal("pvc_wrestle_round_lose")};
}

FightSeries FightSeries::OfCoach(const PVCTrain& coach) {
  return {coach.win, coach.lose, ConstantDataTool::GetIntVal("pvc_train_round_win"),
          ConstantDataTool::GetIntVal("pvc_train_round_lose")};
}

CoachState StateOf(const PVCTrain& coach) {
  if (coach.unlock == 0) return CoachState::Lock;
  return TimeDataTool::GetCurrentTimeAsLong() >= coach.resetTime ? CoachState::Ready : CoachState::Prepare;
}

std::optional<TierProgress> TierProgress::After(const GameMessage_GCPVCFightResultRET& fight) {
  const auto& tiers = Table<PVCClassDataSet>();
  const PVCClassTableData* tier = tiers.GetPVPData(fight.duan);
  if (!tier) return {};

  const int64_t score = *fight.score;
  const PVCClassTableData* below = tiers.GetPVPData(tier->id - 1);
  TierProgress progress{.tier = tier};
  if (fight.succeed != BATTLE_SUCESS) {
    progress.outcome = Outcome::Lost;
  } else if (below && score - below->scorewin <= below->classend) {
    progress.outcome = Outcome::Promoted;
    progress.gained = below->scorewin;
  } else {
    progress.gained = tier->scorewin;
  }
  progress.before = score - progress.gained;
  progress.tierSize = int64_t{tier->classend} - tier->classstart + 1;
  progress.inTier = std::min(score - tier->classstart, progress.tierSize);

  const PVCClassTableData* next = GetPVCNextLevelDataByScore(std::min<int64_t>(score, tier->classend));
  if (next && next != tier) {
    progress.next = next;
    progress.needed = std::max<int64_t>(next->classstart - score, 0);
  }
  return progress;
}

rewardsInfo ComebineRes(rewardsInfo rewards) {
  std::vector<itemInfo> merged;
  for (const itemInfo& item : rewards.items) {
    auto kind = std::ranges::find_if(merged, [&](const itemInfo& known) { return *known.id == *item.id; });
    if (kind == merged.end()) kind = merged.insert(kind, {.id = *item.id});
    kind->nums = CappedSum(*kind->nums, item.nums);
  }
  rewards.items = std::move(merged);
  return rewards;
}

}  // namespace vextor
