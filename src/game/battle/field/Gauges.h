// What a fighter's bar, the boss's strip and the fighter's popup all show in the same way.
#pragma once

#include "engine/ui/Node.h"

namespace vextor {

struct BattleHeroAttr;
struct BuffTableData;

/// Of a bar whose full length is `originMaxHp`. Whoever lives shows at least 3 % of it.
int ShownHp(const BattleHeroAttr& attr);

/// Falls at once, and rises over `seconds`: 0.3 if they are 0.
void MoveSpeedBar(const Node& bar, int timeline, float seconds);

/// "ui://BattleUI/<buffIcon>"
std::string BuffIconAddress(const BuffTableData& buff);

/// Fills a node with the children "ico", "life" and "layer" and the controller "colour".
void ShowBuffIcon(const Node& icon, const BuffTableData& buff, int life, int layer);

}  // namespace vextor
