// Choosing the hero that friends may borrow.
#pragma once

#include "engine/ui/Widget.h"
#include "framework/windows/EnforceWindow.h"
#include "game/unit/ServerHeroData.h"

namespace vextor {

/// One of the player's heroes, marked if it is the one that is lent to friends.
class FriendHeroHead : public Widget {
 public:
  static constexpr std::string_view item = "ui://FriendWindow/FriendHeroHead";

  void Init(const HeroPtr& hero, bool assist) const;
};

class SelectAssistWindow : public EnforceWindow {
 public:
  void SetData(const EventArgs&) override;

 private:
  void OnInit() override;
  void Refresh();

  std::vector<HeroPtr> heroDataList_;
  int64_t selected_ = 0;
};

}  // namespace vextor
