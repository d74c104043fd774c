#include "game/battle/BackGroundTables.h"

#include "framework/tables/LoadedTable.h"

namespace vextor {

template <>
constexpr LookUps lookUpsOf<GameBackGroundData> = Offer<&GameBackGroundData::GetBackGroundData>;
template struct TableLoader<GameBackGroundData>;

template <>
constexpr LookUps lookUpsOf<TextureAtlasData> = Offer<&TextureAtlasData::GetAtlas, &TextureAtlasData::GetSprite>;
template struct TableLoader<TextureAtlasData>;

}  // namespace vextor
