// The tab with a hero's strengths, what to give it, and the line-ups in which it does well.
#pragma once

#include "engine/ui/Widget.h"
#include "game/hero/HeroWindowArgs.h"

namespace vextor {

struct HeroMainTableData;
struct HeroStrategyTableData;
struct RecBattleTableData;

class HeroStrategyWindow : public Widget {
 public:
  static constexpr std::string_view item = "ui://CommentWindow/HeroStrategyWindow";

  void Init(const HeroStrategyArgs& args);

 private:
  void ShowHero(const HeroMainTableData& hero) const;
  void ShowAdvice(const HeroStrategyTableData& strategy) const;
  void ShowLineUp(const RecBattleTableData& battle) const;
  void StartTrial(const std::string& testBattle) const;

  HeroStrategyArgs args_;
};

}  // namespace vextor
