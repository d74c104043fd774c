#include "game/gacha/ui/DrawShow.h"

#include "engine/scene/Figure.h"
#include "framework/resources/AssetPath.h"
#include "framework/windows/UIManager.h"
#include "game/gacha/GachaResultArgs.h"
#include "game/hero/HeroTables.h"

namespace vextor {

void ShowQualityEffect(const Node& holder, int quality) {
  if (quality >= 0 && quality < std::ssize(EFFECT_RES) && !EFFECT_RES[quality].empty())
    holder.Effect(EFFECT_RES[quality]);
}

bool ShowDrawnFigure(const Node& holder, const HeroMainTableData& hero) {
  const std::string path = AssetPath::HeroUISpine(hero.animID, 0);
  auto figure = std::dynamic_pointer_cast<Figure>(holder.Hosted());
  if (hero.animID.empty()) {
    figure = nullptr;
  } else if (figure) {
    figure->Load(path);
  } else {
    figure = std::make_shared<Figure>(path);
  }
  const bool found = figure && !figure->IsStandIn();
  if (found && figure->Animation().empty()) figure->Play("a");
  holder.Host(found ? figure : nullptr);
  return found;
}

void ShowRarity(const Node& ui, const HeroMainTableData& hero) {
  ui.Page("colorQuality", hero.colorQuality);
  if (ui.HasController("IsSpHero")) ui.Page("IsSpHero", hero.issp == 1 ? "Yes" : "No");
}

const HeroMainTableData& RowOfDrawn(int heroId) {
  static const HeroMainTableData unknown;
  const auto* row = Table<HeroDataSet>().GetHeroData(heroId);
  return row ? *row : unknown;
}

void FlySpark(const Node& spark, Vec2 from, Vec2 to) {
  spark.Position(from).Effect("ui_trail01").Move(to, sparkFlight, Ease::InCubic);
}

void ShowPortraitsOf(const rewardsdata& reward) {
  if (!reward.normal.Has()) return;
  Windows().OpenEnforceWindow(EnforceWindowPage::GachaPortraitRewardWindow,
                              GachaPortraitRewardWindowArg{reward.normal->items});
}

}  // namespace vextor
