// The four frames of a team, each with its hero's figure, and the heads of its leader and its beast.
#pragma once

#include "engine/ui/Node.h"
#include "game/team/TeamDraft.h"

namespace vextor {

/// Works on the children "heroHead1" to 4, "shadow1" to 4 and "herospine1" to 4 of a node.
class TeamStage {
 public:
  explicit TeamStage(Node ui) : ui_(std::move(ui)) {}

  Node Frame(int frame) const { return Numbered("heroHead{0}", frame); }
  Node Shadow(int frame) const { return Numbered("shadow{0}", frame); }

  /// The frames take taps, and a long press shows a hero's tip.
  void OnTap(const std::function<void(int pos)>& handler);

  /// Only figures that change are made anew. They are loaded one after another, and grow out of nothing.
  void Show(const TeamMembers& members);
  void Clear();
  /// The figure that came last grows once more, from half its size. A second call does nothing.
  void GrowLastFigure();
  bool Loading() const { return loader_.Running(); }

  /// Tells the player's own frames from those of the others in a room.
  void MarkShares(SlotRange own) const;

  /// By frame; a skill below 1, or none, is no blessing.
  void ShowBlessings(const std::vector<int>& skills) const;

  std::function<CarriedHealth(const NormalHero&)> healthOf;  ///< with it, the frames show health
  bool needDoSc = false;                                     ///< figures grow slowly, as when picked by hand

 private:
  struct Slot {
    TeamMember member;
    std::string figure;  // the asset
    bool hosted = false;
  };

  Node Numbered(std::string_view name, int frame) const;
  Node Holder(int frame) const { return Numbered("herospine{0}", frame); }
  void InitFream(int frame, const TeamMember& member) const;
  void CreateSpain(int frame);
  Routine LoadFigures();

  Node ui_;
  std::array<Slot, heroFrames> slots_;
  std::optional<int> lastFigure_;  // its frame
  RoutineHandle loader_;
  Lifetime life_;
};

/// Into the children "itemBless" and "textBless".
void ShowBlessing(const Node& mark, int skill);

/// Fills the children "leaderHead" and "godbeastHead", be they plain heads or those with a health bar.
void ShowTeamHeads(const Node& ui, const TeamDraft& team, std::optional<HealthIn> health = {});

/// A long press on `touch` shows the tip of whoever `head` shows at that moment.
void HoldForTipOf(const Node& touch, const Node& head);

}  // namespace vextor
