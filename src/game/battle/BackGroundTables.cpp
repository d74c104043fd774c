#include "game/battle/BackGroundTables.h"

#include "framework/tables/TableLoader.h"

namespace vextor {

void GameBackGroundData::SetBackGroundData(const BackGroundData& data) {
  const auto known = std::ranges::find(backGroundData, data.backGroundID, &BackGroundData::backGroundID);
  if (known != backGroundData.end()) *known = data;
}

template <>
constexpr LookUps lookUpsOf<GameBackGroundData> = Offer<&GameBackGroundData::GetBackGroundData>;
template struct TableLoader<GameBackGroundData>;

template <>
constexpr LookUps lookUpsOf<TextureAtlasData> = Offer<&TextureAtlasData::GetAtlas, &TextureAtlasData::GetSprite>;
template struct TableLoader<TextureAtlasData>;

}  // namespace vextor
