// Where other subjects take part in the battle screen.
// Bullet comments begin at the event OnFightEnd, and are asked for by OpenBattleSendDanmu.
#pragma once

#include "engine/Single.h"
#include "engine/ui/Node.h"

namespace vextor {

struct BattleScreenHooks : Single<BattleScreenHooks> {
  BattleScreenHooks() = default;

  /// The first round of a wave has begun, with the level and the wave.
  Signal<int, int> waveBegun;
  /// The lines given to SetBattleDiaLogList are over.
  Signal<> guideDialogsEnded;

  /// The node for the chat strip; a test battle has none.
  Signal<Node> chatShown;
  Signal<> chatHidden;

  /// In the secret area, the screen is ready for the event OnRfreshItemList.
  Signal<> itemsWanted;
};

/// For the tutorials: the node at a path of the battle screen, and where the finger points. Without a screen they
/// answer an empty node and (0, 0).
Node GetBattleChildGObj(std::string_view path);
Vec2 GetBattleChildPos(std::string_view path);

}  // namespace vextor
