#include "game/gacha/PityReplay.h"

#include <climits>

#include "game/activity/ServerActivityData.h"
#include "game/gacha/GachaTables.h"
#include "game/hero/HeroTables.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"

namespace vextor {
namespace {

int StageAfter(int stage) {
  const auto& table = Table<GachaDataSet>();
  const GachaPoolSecurity* next = stage < INT_MAX ? table.GetPoolSecurity(stage + 1) : nullptr;
  return ValueOf(next ? next : table.GetDefaultPoolSecurity(), &GachaPoolSecurity::id);
}

}  // namespace

PityState PityState::OfPlayer() {
  const summonerInfo& player = Mirror<ServerPlayerData>().playerData;
  return {player.pyramid_stall, player.pyramid_num};
}

int PityState::Leaves() const { return ValueOf(Table<GachaDataSet>().GetPoolSecurity(stage), &GachaPoolSecurity::num); }

std::vector<PityStep> ReplayPity(PityState start, std::span<const int> qualities, bool baodi10) {
  std::vector<PityStep> steps;
  PityState state = start;
  for (const int quality : qualities) {
    PityStep step{.before = state};
    const bool guaranteed = baodi10 && steps.size() + 1 == qualities.size();
    if (!state.Full() && quality == state.stage) {
      ++state.count;
      step.move = state.Full() ? PityMove::Full : PityMove::Fill;
    } else if (state.Full() && !guaranteed) {
      state = {StageAfter(state.stage), 0};
      step.move = PityMove::Close;
    }
    step.after = state;
    steps.push_back(step);
  }
  return steps;
}

std::vector<PityStep> ReplayOfDraw(PityState before, std::span<const HeroInfo> heroes, int issecurity, bool baodi10) {
  if (issecurity < 1 || before == PityState::OfPlayer() || before.Leaves() < 1) return {};
  std::vector<int> qualities;
  std::ranges::transform(heroes, std::back_inserter(qualities), QualityOfDrawn);
  return ReplayPity(before, qualities, baodi10);
}

int IsSecurity(const GachaPoolManager& pool) {
  return pool.issecurity >= 1 && Mirror<ServerActivityData>().GachaSecurityIsEnable() ? 1 : 0;
}

int QualityOfDrawn(const HeroInfo& hero) {
  return ValueOf(Table<HeroDataSet>().GetHeroData(hero.config_id), &HeroMainTableData::colorQuality);
}

}  // namespace vextor
