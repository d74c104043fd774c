#include "game/player/Unlocks.h"

#include <set>

#include "engine/LogSystem.h"
#include "engine/Text.h"
#include "framework/windows/UIManager.h"
#include "game/biography/PlotTables.h"
#include "game/biography/ServerBiographyList.h"
#include "game/hero/ServerHeroData.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "game/player/UnlockTables.h"
#include "game/shop/ShopTables.h"
#include "game/story/ServerSceneData.h"

namespace vextor {
namespace {

enum class Condition { None, PlayerLevel, HeroWithStars, History, Difficulty };

bool Reached(int playerLevel, int storyLevel) {
  return Mirror<ServerPlayerData>().level() >= playerLevel &&
         (storyLevel == 0 || Mirror<ServerSceneData>().LevelIsFinish(storyLevel));
}

/// `seen` ends the walk where rows name each other.
bool IsOpen(const EntranceUnlockTableData* row, std::set<int>& seen) {
  if (!row || !seen.insert(row->id).second || !Reached(row->unlocklv, row->unlocklevel)) return false;
  return row->unlockfunction.empty() || std::ranges::any_of(row->unlockfunction, [&](int id) {
           return IsOpen(Table<EntranceUnlockDataSet>().GetEntranceUnlockData(id), seen);
         });
}

bool IsLock(const EntranceUnlockTableData* row, LockWarning warning) {
  const bool locked = WindowIsLock(row);
  if (locked && row && warning == LockWarning::Show) Windows().ShowPopWarningByIndex(row->prompt_des);
  return locked;
}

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

void ServerEntranceOpen::InitEntranceData(std::vector<int> ids, std::vector<int> switches) {
  ids_ = std::move(ids);
  switches_ = std::move(switches);
}

bool ServerEntranceOpen::Closed(int id) const {
  const size_t place = std::ranges::find(ids_, id) - ids_.begin();
  return place < std::min(ids_.size(), switches_.size()) && switches_[place] == 1;
}

bool WindowIsLock(const EntranceUnlockTableData* unlockData) {
  std::set<int> seen;
  return !IsOpen(unlockData, seen);
}

bool WindowIsLock(WindowPage page, LockWarning warning) {
  return IsLock(Table<EntranceUnlockDataSet>().GetEntranceUnlockData(page), warning);
}

bool WindowIsLock(EnforceWindowPage popup, LockWarning warning) {
  return IsLock(Table<EntranceUnlockDataSet>().GetEntranceUnlockData(popup), warning);
}

bool MainMapEntranceIsLock(int id, LockWarning warning) {
  const ServerEntranceOpen& server = Mirror<ServerEntranceOpen>();
  const auto& table = Table<EntranceUnlockDataSet>();
  const auto* announced = table.GetEntranceOpenData(id);
  if (server.Known() ? server.Closed(id) : announced && announced->isopen == 1) {
    if (warning == LockWarning::Show) Windows().ShowPopWarningByIndex("SYSTEM_COMING_SOON");
    return true;
  }
  return !server.Known() && IsLock(table.GetEntranceUnlockData(id), warning);
}

bool ShopIsLock(const ShopData* shop) { return shop && !Reached(shop->playerlvlimit, shop->battlelvlimit); }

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
