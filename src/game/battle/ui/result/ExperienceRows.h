// The result's rows of those who have fought and those who have watched, with their bars of experience.
#pragma once

#include "engine/time/Lifetime.h"
#include "engine/ui/Node.h"
#include "game/battle/BattleGains.h"

namespace vextor {

class ExperienceRows {
 public:
  /// `lists` is the component that holds the result's lists.
  explicit ExperienceRows(Node lists) : lists_(std::move(lists)) {}

  /// Extra experience runs up a little later, unless the rows are cleared by then.
  void Show(const BattleGains& gains);
  void Clear();

  bool announcesLevelUp = true;  ///< a leader's new level opens its popup

 private:
  void AddRows(const Node& list, const std::vector<expChange>& changes, const std::vector<expChange>& extras);
  void SetHeroInfo(const Node& row, const HeroSetMsg& unit, const Node& gainText, float seconds) const;

  Node lists_;
  Lifetime extras_;
};

}  // namespace vextor
