#include "game/battle/field/Gauges.h"

#include "game/battle/BuffTables.h"
#include "game/battle/FighterRecords.h"

namespace vextor {

int ShownHp(const BattleHeroAttr& attr) {
  const int least = static_cast<int>(int64_t{attr.originMaxHp} * 3 / 100);
  return attr.hp > 0 ? std::max(*attr.hp, least) : 0;
}

void MoveSpeedBar(const Node& bar, int timeline, float seconds) {
  if (bar.Value() > timeline) return bar.ValueTo(timeline, 0).Finish();
  bar.ValueTo(timeline, seconds == 0 ? 0.3f : seconds);
}

std::string BuffIconAddress(const BuffTableData& buff) { return "ui://BattleUI/" + buff.buffIcon; }

void ShowBuffIcon(const Node& icon, const BuffTableData& buff, int life, int layer) {
  icon["ico"].Icon(BuffIconAddress(buff));
  icon["life"].Text(life).Show(buff.endless < 1);
  icon["layer"].Text(layer).Show(buff.addtype != 0 && buff.addtype != 2);
  icon.Page("colour", buff.buffMark > 0 ? "blue" : buff.buffMark < 0 ? "red" : "yellow");
}

}  // namespace vextor
