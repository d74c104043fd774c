#include "game/biography/PlotConditions.h"

#include "engine/LogSystem.h"
#include "engine/Text.h"
#include "game/biography/PlotTables.h"
#include "game/biography/ServerBiographyList.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "game/unit/ServerHeroData.h"

namespace vextor {
namespace {

enum class Condition { None, PlayerLevel, HeroWithStars, History, Difficulty };

/// "5;1001": a hero of the group 1001 with exactly five stars.
std::optional<bool> HasHeroWithStars(std::string_view parameter) {
  const auto parts = Split(parameter, ';');
  if (parts.size() != 2) return std::nullopt;
  const auto stars = ParseNumber<int>(parts[0]), group = ParseNumber<int>(parts[1]);
  if (!stars || !group) return std::nullopt;
  return std::ranges::any_of(Mirror<ServerHeroData>().GetNormalHeroList(), [&](const auto& hero) {
    return hero->GetNormalHeroGroupId() == group && hero->GetStar() == stars;
  });
}

}  // namespace

bool CheckCondition(const PlotPointConectDataTable& connectData, int index, const PlotProgress* story) {
  const PlotPointOptionData* option = RowAt(connectData.optionList, index);
  if (!option) return false;
  const auto number = ParseNumber<int>(option->conditionparameter);
  switch (Condition{option->condition}) {
    case Condition::None: return true;
    case Condition::PlayerLevel:
      if (number) return Mirror<ServerPlayerData>().level() >= *number;
      break;
    case Condition::HeroWithStars:
      if (const auto has = HasHeroWithStars(option->conditionparameter)) return *has;
      break;
    case Condition::History:
      if (number) return story && std::ranges::count(story->finishedHistory, *number) > 0;
      break;
    case Condition::Difficulty:
      if (number) return story && story->difficult >= *number;
      break;
    default: LogSystem::Error("剧情连接表{0}的第{1}的条件类型无法解析", connectData.id, index + 1); return false;
  }
  LogSystem::Error("剧情连接表{0}的第{1}个条件无法解析", connectData.id, index + 1);
  return false;
}

bool CheckCondition(const PlotPointConectDataTable& connectData, int index) {
  const BiographyPtr story = Mirror<ServerBiographyList>().GetCurPlotStory();
  if (!story) return CheckCondition(connectData, index, nullptr);
  const PlotProgress progress{story->difficult(), {story->historyList.begin(), story->historyList.end()}};
  return CheckCondition(connectData, index, &progress);
}

}  // namespace vextor
