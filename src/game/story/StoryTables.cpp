#include "game/story/StoryTables.h"

#include "framework/tables/ScriptTables.h"
#include "framework/tables/TableLoader.h"

namespace vextor {

template <>
constexpr LookUps lookUpsOf<StoryDataSet> = [](LuaExports& exports) {
  Offer<&StoryDataSet::GetStoryCharacter>(exports);
  OfferIfAny<&StoryDataSet::GetStoryData>(exports);
};
template struct TableLoader<StoryDataSet>;

}  // namespace vextor
