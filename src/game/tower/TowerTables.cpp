#include "game/tower/TowerTables.h"

#include "framework/tables/TableLoader.h"
#include "game/bag/DropTables.h"
#include "game/story/LevelTables.h"

namespace vextor {

const DropBoxTableData* InfiniteTowerLevelData::RewardBox() const {
  return Table<DropDataSet>().GetDropBoxData(levelrewardid);
}

const LevelInfoData* InfiniteTowerDataSet::GetInfiniteTowerLevelInfoDataByLayer(
    int layer, InfiniteTowerDifficulty difficulty) const {
  const auto* floor = GetInfiniteTowerInfo(layer);
  if (!floor) return nullptr;
  return Table<LevelDataSet>().GetLevelInfo(difficulty == ITD_HARD ? floor->battlegroup_hard : floor->battlegroup_easy);
}

template <>
constexpr LookUps lookUpsOf<InfiniteTowerDataSet> =
    Offer<&InfiniteTowerDataSet::GetInfiniteTowerInfo, &InfiniteTowerDataSet::GetInfiniteHeroInfo,
          &InfiniteTowerDataSet::GetInfiniteTowerLevelInfoDataByLayer>;
template struct TableLoader<InfiniteTowerDataSet>;

}  // namespace vextor
