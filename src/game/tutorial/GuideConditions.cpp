#include "game/tutorial/GuideConditions.h"

#include "engine/Text.h"
#include "framework/time/TimeDataTool.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "game/player/UserClientData.h"
#include "game/story/LevelTables.h"
#include "game/story/ServerSceneData.h"
#include "game/tower/ServerInfiniteTowerData.h"
#include "game/unlock/UnlockTables.h"

namespace vextor {
namespace {

bool IsPassed(std::optional<int> levelId) { return levelId && Mirror<ServerSceneData>().LevelIsFinish(*levelId); }

bool IsLastFloorPassed(std::string_view floor, std::string_view difficulty) {
  const auto number = ParseNumber<int>(floor);
  if (!number) LogSystem::Error("TOWER_FINISH: \"{0}\" is no floor", floor);
  const ServerInfiniteTowerData& tower = Mirror<ServerInfiniteTowerData>();
  return number && (difficulty == "hard" ? tower.HardStage : tower.EasyStage) == int64_t{*number} + 1;
}

bool SystemIsClosed(int id) {
  const auto& table = Table<EntranceUnlockDataSet>();
  const DateTime now = TimeDataTool::GetCurrentTime();
  return id >= 1 && (table.IsInCloseTime1(id, now) || table.IsInCloseTime2(id, now));
}

bool IsTriggered(const GuideData& guide, GuideConditionEnum trigger, std::optional<int> value) {
  const auto conditions = guide.Conditions();
  return std::ranges::any_of(conditions, [&](const auto& first) {
    return first.kind == trigger && Holds(first, value) &&
           std::ranges::all_of(conditions, [&](const auto& other) { return &other == &first || Holds(other); });
  });
}

}  // namespace

bool Holds(const ConditionCell<GuideConditionEnum>& condition, std::optional<int> value) {
  using enum GuideConditionEnum;
  const auto number = ParseNumber<int>(condition.first);
  const LevelInfoData* level = number ? Table<LevelDataSet>().GetLevelInfo(*number) : nullptr;
  const auto isValue = [&](std::string_view text) { return value && ParseNumber<int>(text) == value; };
  switch (condition.kind) {
    case END_STORY: return isValue(condition.first);
    case OPEN_WINDOW: return value && NameOf(WindowPage{*value}) == condition.first;
    case OPEN_EF_WINDOW: return value && NameOf(EnforceWindowPage{*value}) == condition.first;
    case LEVEL_END: return level && isValue(condition.first);
    case FIRST_OPEN_WINDOW:
      return level && Mirror<ServerSceneData>().GetChapterLastLevel(level->groupId, level->difficultyType) == level->id;
    case LEVEL_UP: return number && Mirror<ServerPlayerData>().Known() && Mirror<ServerPlayerData>().level() >= *number;
    case TOWER_FINISH: return IsLastFloorPassed(condition.first, condition.second);
    case LEVEL_PASS: return level && IsPassed(level->id);
    case SEARCH_GOD: return std::ranges::any_of(Split(condition.first, ','), isValue);
    case SYSTEM_OPEN: return !SystemIsClosed(number.value_or(0));
  }
  return false;
}

bool Holds(const ConditionCell<SoftGuideConditionEnum>& condition) {
  using enum SoftGuideConditionEnum;
  const ServerPlayerData& player = Mirror<ServerPlayerData>();
  const auto first = ParseNumber<int>(condition.first), second = ParseNumber<int>(condition.second);
  if (!player.Known()) return false;
  switch (condition.kind) {
    case STAGE_BETWEEN: return IsPassed(first) && !IsPassed(second);
    case LEVEL_BETWEEN: return first && second && *first <= player.level() && player.level() <= *second;
    case FIRST_OPEN_WINDOW:
      return std::ranges::count(Mirror<UserClientData>().softGuideFirstOpenWin, condition.first) == 0;
  }
  return false;
}

const GuideData* GuideDueAt(GuideConditionEnum trigger, std::optional<int> value) {
  constexpr int FirstGuideID = 99999;
  const ServerPlayerData& player = Mirror<ServerPlayerData>();
  const auto& guides = Table<GuideDataSet>().guideList;
  const GuideData* guide = player.Known() ? guides.Find(FirstGuideID) : nullptr;
  for (size_t left = guides.size(); guide && left > 0; --left, guide = guides.Find(guide->nextid)) {  // it may loop
    if (!player.CheckNewBie(guide->id) && IsTriggered(*guide, trigger, value)) return guide;
  }
  return nullptr;
}

std::vector<const SoftGuideData*> SoftGuidesDue() {
  std::vector<const SoftGuideData*> due;
  int highest = 0;
  for (const SoftGuideData& row : Table<GuideDataSet>().softguideList) {
    const auto conditions = row.Conditions();
    if (conditions.empty() || !std::ranges::all_of(conditions, [](const auto& one) { return Holds(one); })) continue;
    due.push_back(&row);
    highest = std::max(highest, row.priority);
  }
  std::erase_if(due, [highest](const SoftGuideData* row) { return row->priority != highest; });
  return due;
}

}  // namespace vextor
