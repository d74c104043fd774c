// Where other subjects take part in the battle screen. A door fills in its share in a step of Phase::PostInitOther.
// Bullet comments begin at the event OnFightEnd, and are asked for by OpenBattleSendDanmu.
#pragma once

#include "engine/Single.h"
#include "engine/ui/Node.h"

namespace vextor {

enum class DialogCheckPoint { RoundStart = 1, RoundPlay, RoundEnd, FirstRound };

/// A moment at which somebody may have something to say. At a round's start, the skill is that of the round before.
struct BattleDialogKey {
  int config = 0;  ///< the level; 1 in the introduction's battle
  int heroId = 0, skillId = 0, group = 0, targetId = 0;
  DialogCheckPoint checkPoint = DialogCheckPoint::RoundStart;
  int stage = 0;
};

struct BattleScreenHooks : Single<BattleScreenHooks> {
  BattleScreenHooks() = default;

  /// The lines for a moment, which count as spoken from then on.
  std::function<std::vector<int>(const BattleDialogKey&)> pickDialogs = [](auto&) { return std::vector<int>(); };
  /// A wave is about to begin, and every line may be spoken again.
  Signal<> dialogsReset;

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
