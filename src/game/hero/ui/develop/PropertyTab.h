// A hero's level, attributes and skills.
#pragma once

#include "game/hero/ui/develop/DevelopPanel.h"

namespace vextor {

class PropertyTab : public DevelopPanel {
 public:
  PropertyTab(const Node& tab, HeroDevelopDataMange& state) : DevelopPanel(tab, state) {}

  void Show(const NormalHero& hero) const;

 private:
  void ShowAttributes(const NormalHero& hero) const;
  void RefreashLevelAndExp(const NormalHero& hero) const;
  void RefreasHeroSkill(const NormalHero& hero) const;
};

}  // namespace vextor
