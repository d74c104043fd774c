/*
 * Reads the shooter's named constants as numbers, finds a wave by time and offers the look-ups of
 * the data set to the table loader.
 */
#include "game/shooter/ShooterTables.h"

#include "engine/Text.h"
#include "framework/tables/TableLoader.h"

namespace vextor {

// Text that is no number reads as 0, just as an unknown name does.
int MiniGameDataSet::GetIntVal(std::string_view name) const { return ParseNumber<int>(GetStrVal(name)).value_or(0); }

float MiniGameDataSet::GetFloatVal(std::string_view name) const {
  return ParseNumber<float>(GetStrVal(name)).value_or(0);
}

const MiniGameEnemyWaveData* MiniGameDataSet::GetMiniEnemyWaveDataBySec(int second) const {
  // With effectsec 10, 20 and 30, second 15 stops at the 20 and gives the row of 10, and second 40
  // gives the last row. Below 10 the index asked for is -1. The rows must be in rising order of
  // effectsec.
  const auto later = std::ranges::find_if(waveDatas, [second](const auto& wave) { return wave.effectsec > second; });
  return RowAt(waveDatas, later - waveDatas.begin() - 1);
}

template <>
constexpr LookUps lookUpsOf<MiniGameDataSet> =
    Offer<&MiniGameDataSet::GetConstantDataByName, &MiniGameDataSet::GetStrVal, &MiniGameDataSet::GetIntVal,
          &MiniGameDataSet::GetFloatVal, &MiniGameDataSet::GetMiniEnemyData, &MiniGameDataSet::GetMiniBulletData,
          &MiniGameDataSet::GetMiniEnemyWaveData, &MiniGameDataSet::GetMiniEnemyWaveDataBySec>;
template struct TableLoader<MiniGameDataSet>;

}  // namespace vextor
