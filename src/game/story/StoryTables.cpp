#include "game/story/StoryTables.h"

#include "framework/tables/LoadedTable.h"

namespace vextor {

template <>
constexpr LookUps lookUpsOf<StoryDataSet> = Offer<&StoryDataSet::GetStoryData, &StoryDataSet::GetStoryCharacter>;
template struct TableLoader<StoryDataSet>;

}  // namespace vextor
