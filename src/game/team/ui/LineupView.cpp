#include "game/team/ui/LineupView.h"

#include "game/beast/ui/GodbeastHead.h"
#include "game/leader/ui/LeaderHead.h"
#include "game/unit/ui/HeroHead.h"

namespace vextor {
namespace {

template <class Head>
void ShowSketchIn(const Node& node, const UnitSketch& unit, Portrait style) {
  if (!node) return;
  node.As<Head>().Init(unit.row, unit.row ? std::optional(unit.level) : std::nullopt, style);
  if (!unit.row) node["icon"].Icon("");
}

template <class Head, class Unit>
void ShowUnitIn(const Node& node, const std::shared_ptr<Unit>& unit, Portrait style) {
  if (!unit || !unit->heroMain) return ShowSketchIn<Head>(node, {}, style);
  if (node) node.As<Head>().Init(unit, style);
}

}  // namespace

std::vector<Node> LineupView::HeadsIn(const Node& list, size_t count) {
  std::vector<Node> heads;
  list.Clear();
  while (heads.size() < count) heads.push_back(list.Add<HeroHead>().ui);
  return heads;
}

void LineupView::Show(const Lineup& team) const {
  ShowUnitIn<LeaderHead>(leader, team.leader, style);
  ShowUnitIn<GodbeastHead>(beast, team.beast, style);
  for (size_t place = 0; place < heroes.size(); ++place)
    heroes[place].As<HeroHead>().Init(place < team.heroes.size() ? team.heroes[place] : nullptr);
}

void LineupView::Show(const LineupSketch& team) const {
  ShowSketchIn<LeaderHead>(leader, team.leader, style);
  ShowSketchIn<GodbeastHead>(beast, team.beast, style);
  for (size_t place = 0; place < heroes.size(); ++place) {
    const UnitSketch hero = place < team.heroes.size() ? team.heroes[place] : UnitSketch{};
    heroes[place].As<HeroHead>().Init(hero.row, hero.level, hero.star, hero.fashionId);
  }
}

void LineupView::HideMaxMarks() const {
  for (const Node& head : heroes) head["max"].Hide();
}

}  // namespace vextor
