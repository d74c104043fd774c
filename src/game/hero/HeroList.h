// The player's heroes as the development page lists them, and the one among them who is shown.
#pragma once

#include "game/unit/ServerHeroData.h"

namespace vextor {

/// 0 lets all pass.
struct HeroFilter {
  int star = 0;
  int colorQuality = 0;
};

class HeroList {
 public:
  enum class Order {
    Best,         ///< by star, quality, level and config id
    CommonsLast,  ///< the same, but the heroes of the lowest quality follow all others
  };

  /// Takes the heroes from the mirror anew, without those that the tables do not know. A selection follows.
  void Refresh(Order order);

  // Each decides which of them are listed.
  void Select(HeroFilter filter = {});
  void SelectOfStart(int star);  ///< the cheapest material first
  void SelectOfSkill(const NormalHero* head, HeroFilter filter = {});

  int Owned() const { return static_cast<int>(all_.size()); }
  int Count() const { return static_cast<int>(listed_.size()); }
  /// Null outside the list.
  HeroPtr At(int index) const;
  /// -1 for a hero who is not listed.
  int IndexOf(int64_t guid) const;
  HeroPtr FirstOfGroup(int group) const;

  /// As the mirror has the hero now, listed or not; null when there is none.
  HeroPtr Current() const;
  int CurrentIndex() const { return IndexOf(curHeroGUID); }

  int64_t curHeroGUID = 0;

 private:
  std::vector<HeroPtr> all_, listed_;
};

}  // namespace vextor
