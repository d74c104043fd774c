// What feeding has brought: the panel of the level or of the star, and after it one for each skill that has risen.
#pragma once

#include <deque>

#include "game/hero/ui/develop/DevelopPanel.h"

namespace vextor {

class GrowthResults : public DevelopPanel {
 public:
  /// `page` is the whole page.
  GrowthResults(const Node& page, HeroDevelopDataMange& state);

  /// Compares the hero with what it was at the request.
  void Show(Growth growth, const HeroPtr& hero);
  void Hide();

  /// Does what a tap on the panel would; false if none is up.
  bool OnBackKey() const;

 private:
  void ShowLvUpPanel(const HeroPro& before, const HeroPro& now);
  void ShowStarUpPanel(const HeroPro& before, const HeroPro& now);
  void RefreshShowUpPanel(const Node& panel, const HeroPro& before, const HeroPro& now) const;
  void ArmClosing(const Node& panel);
  void ShowNextSkill();

  const Node level_, star_, skill_;
  HeroPtr hero_;
  std::deque<SkillGain> gains_;  // those not shown yet
  Lifetime showing_;
};

}  // namespace vextor
