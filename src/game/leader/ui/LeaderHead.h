// A leader's head and icon.
#pragma once

#include "game/unit/LeaderHero.h"
#include "game/unit/ui/UnitHead.h"

namespace vextor {

class LeaderHead : public PortraitHeadOf<LeaderHero> {
 public:
  static constexpr std::string_view item = "ui://CommonTools/LeaderHead";

  void ShowTip(const Node& host = {}) override;
};

class LeaderIcon : public PortraitIcon {
 public:
  static constexpr std::string_view item = "ui://CommonTools/LeaderIcon";

  LeaderIcon& Init(std::shared_ptr<LeaderHero> leader) {
    leaderHero = std::move(leader);
    ShowPortrait(leaderHero.get());
    return *this;
  }
  void ShowTip(const Node& host = {}) override;

  std::shared_ptr<LeaderHero> leaderHero;
};

}  // namespace vextor
