#include "game/bag/ui/BuffItemList.h"

#include "framework/event/EventSystem.h"
#include "framework/tables/ConstantDataTool.h"
#include "framework/tables/LocalizedDataTool.h"
#include "framework/time/TimeDataTool.h"
#include "game/bag/BagEnums.h"
#include "game/bag/DropTables.h"
#include "game/bag/ServerBuffData.h"
#include "game/battle/BattleRoom.h"
#include "game/common/ui/UITool.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "game/story/LevelTables.h"

namespace vextor {
namespace {

bool EndsByUse(const buffInfo& buff) { return buff.dislodgetype == BUFFTYPE_REMAINTIMES; }

/// The time appears with the first tick, a second later.
Routine ShowRestTime(Node text, DateTime end) {
  std::string left;
  do {
    text.Text(left);
    co_await Seconds(1);
    left = TimeDataTool::RemainTime(end, /*isSecond=*/false);
  } while (!left.empty());
  text.Text(LocalizedDataTool::GetString("DROPBUFF_LESS_THEN_1MIN"));
}

/// Its uses are saved while a timed buff lasts.
bool IsHeldBack(const buffInfo& buff) {
  return EndsByUse(buff) && !std::ranges::all_of(Mirror<ServerBuffData>().infos, EndsByUse);
}

/// The level of the current battle; null if there is none, or if buffs do not count there.
const LevelInfoData* LevelWithBuffs() {
  constexpr int story = 1;
  const BattleRoom* battle = BattleRoom::Find();
  const auto* level = battle ? Table<LevelDataSet>().GetLevelInfo(battle->config_id) : nullptr;
  if (!level || Mirror<ServerPlayerData>().level() < ConstantDataTool::GetIntVal("dropbuff_level_limit"))
    return nullptr;
  return level->gameplayType == story && level->difficultyType < 1 ? nullptr : level;
}

bool CountsIn(const DropBuffConfigTableData& buff, int gameplayType) {
  return buff.gameplaytype.empty() || (gameplayType != 0 && std::ranges::count(buff.gameplaytype, gameplayType) > 0);
}

}  // namespace

void BuffItemList::OnInit() {
  Clear();
  Life().Keep(RegisterEvent(MessageDefine::OnUpdateBuffUp, [this] {
    if (ui.Page("type") == 0) return InitBuffList();
    InitTimeList();
  }));
}

void BuffItemList::InitBuffList() {
  Clear();
  ui.Page("type", 0);
  const auto configOf = [](const buffInfo& buff) { return Table<DropBuffDataSet>().GetDropBuffByID(buff.id); };
  const auto buffs = RowsWhere(Mirror<ServerBuffData>().infos, configOf);
  ui["buffList"].Rows(buffs.size(), [&](int index, Node row) {
    const buffInfo& buff = *buffs[index];
    const DropBuffConfigTableData& config = *configOf(buff);
    row.Page("state", IsHeldBack(buff) ? 1 : 0);
    FillRow(row["icon"], row["buffTime"], buff, config);
    row["buffName"].Text(LocalizedDataTool::GetDescriptById(config.name));
    row["buffInfo"].Text(LocalizedDataTool::GetDescriptById(config.des));
  });
}

void BuffItemList::InitTimeList() {
  Clear();
  ui.Page("type", 1);
  const LevelInfoData* level = LevelWithBuffs();
  if (!level) return;
  for (const buffInfo& buff : Mirror<ServerBuffData>().infos) {
    const auto* config = Table<DropBuffDataSet>().GetDropBuffByID(buff.id);
    if (!config || IsHeldBack(buff) || !CountsIn(*config, level->gameplayType)) continue;
    const Node row = ui["timeList"].Add();
    FillRow(row["icon"], row["time"], buff, *config);
  }
}

void BuffItemList::FillRow(const Node& icon, const Node& time, const buffInfo& buff,
                           const DropBuffConfigTableData& config) {
  icon.Icon(UITool::GetPublicRes(config.pic)).Page("type", 0);
  icon["corner"].Icon(UITool::GetPublicRes(config.pic2));
  if (EndsByUse(buff)) {
    time.Text(LocalizedDataTool::GetStringWithFormat("DROPBUFF_TIMES", buff.remain_times));
  } else {
    clocks_.Run(ShowRestTime(time, TimeDataTool::GetDateTime(buff.invalid_time)));
  }
}

void BuffItemList::Clear() {
  clocks_.End();
  ui["buffList"].Clear();
  ui["timeList"].Clear();
}

std::vector<int> BuffItemList::GetItemList() {
  std::vector<int> ids;
  for (const buffInfo& buff : Mirror<ServerBuffData>().infos) ids.push_back(buff.id);
  return ids;
}

}  // namespace vextor
