#include "game/bag/ui/BuffItemList.h"

#include "framework/tables/LocalizedDataTool.h"
#include "framework/time/TimeDataTool.h"
#include "game/bag/BagEnums.h"
#include "game/bag/DropTables.h"
#include "game/bag/ServerBuffData.h"
#include "game/common/ui/UITool.h"
#include "game/player/ServerDataManager.h"

namespace vextor {
namespace {

bool EndsByUse(const buffInfo& buff) { return buff.dislodgetype == BUFFTYPE_REMAINTIMES; }

Routine ShowRestTime(Node text, DateTime end) {
  for (std::string left; !(left = TimeDataTool::RemainTime(end, /*isSecond=*/false)).empty();) {
    text.Text(left);
    co_await Seconds(1);
  }
  text.Text(LocalizedDataTool::GetString("DROPBUFF_LESS_THEN_1MIN"));
}

}  // namespace

void BuffItemList::InitBuffList() {
  Clear();
  ui.Page("type", 0);
  const std::vector<buffInfo>& buffs = Mirror().serverBuffData->infos;
  const bool anyTimed = !std::ranges::all_of(buffs, EndsByUse);

  for (const buffInfo& buff : buffs) {
    const auto* config = Table<DropBuffDataSet>().GetDropBuffByID(buff.id);
    if (!config) continue;
    const Node row = ui["buffList"].Add();
    row.Page("state", EndsByUse(buff) && anyTimed ? 1 : 0);  // its uses are saved while a timed buff lasts
    row["icon"].Icon(UITool::GetPublicRes(config->pic));
    row["icon/corner"].Icon(UITool::GetPublicRes(config->pic2));
    row["buffName"].Text(LocalizedDataTool::GetString(config->name));
    row["buffInfo"].Text(LocalizedDataTool::GetString(config->des));
    if (EndsByUse(buff)) {
      row["buffTime"].Text(LocalizedDataTool::GetStringWithFormat("DROPBUFF_TIMES", buff.remain_times));
    } else {
      clocks_.Run(ShowRestTime(row["buffTime"], TimeDataTool::GetDateTime(buff.invalid_time)));
    }
  }
}

void BuffItemList::Clear() {
  clocks_.End();
  ui["buffList"].Clear();
}

}  // namespace vextor
