#include "game/gacha/ui/PoolBanner.h"

#include "engine/scene/Figure.h"
#include "framework/resources/AssetPath.h"
#include "framework/windows/UIManager.h"
#include "game/gacha/GachaTables.h"
#include "game/gacha/ui/DrawShow.h"
#include "game/hero/HeroTables.h"

namespace vextor {
namespace {

std::string PoolPicture(std::string_view name) { return name.empty() ? "" : Format("ui://GachaPool/{0}", name); }

/// "a" once, then "b" for ever. The holder keeps its figure.
void ShowUnfolding(const Node& holder, std::string_view name) {
  auto figure = std::dynamic_pointer_cast<Figure>(holder.Hosted());
  if (!figure) holder.Host(figure = std::make_shared<Figure>(AssetPath::UISpine(name)));
  figure->Load(AssetPath::UISpine(name));
  figure->Play("a", Playback::Once);
  figure->Queue("b");
}

}  // namespace

void PoolBanner::OnInit() {
  constexpr int namePictures = 5;
  names_ = ui.Family("heroName{0}", namePictures);
  heroPlace_ = ui["Spine"].Position();
}

void PoolBanner::Show(const GachaPoolManager& pool) {
  ShowUnfolding(ui["backSpine"], pool.background);
  ui["hero1"].Icon(Windows().textureManager.GetTexture(UITextureManager::Gacha, pool.heropic));
  for (int index = 0; const Node& name : names_) {
    const std::string* picture = RowAt(pool.namepic, index++);
    name.Show(picture != nullptr).Icon(picture ? PoolPicture(*picture) : "");
  }
  ui["upLoader"].Icon(PoolPicture(pool.extrapic));
  ui.Page("up", pool.extrapic.empty() ? 0 : 1).Page("heroNumber", pool.type).Page("show", pool.rarityshow);
  ui.Play("FanOPen");

  const HeroMainTableData& hero = RowOfDrawn(pool.showHero);
  ShowDrawnFigure(ui["Spine"], hero);
  ShowRarity(ui, hero);
  ui["heroName"].Text(LocalizedDataTool::GetDescriptById(hero.name));
  ui["evaluate"].Text(LocalizedDataTool::GetDescriptById(pool.briefIntroduction));
}

void PoolBanner::Enter() { entrance_.Restart(Life(), StartAnim()); }

Routine PoolBanner::StartAnim() {
  constexpr float sweep = 2.f / 15;
  const Node hero = ui["Spine"].Hide();
  ShowUnfolding(ui["gachaBar"], "UIGachaBar");
  ShowScenery(false);
  ui.Stop("FanOPen").Play("openGacha");
  co_await NextFrame();

  hero.Show().Position(ui["spinePosition"].Position()).Scale({0, 0});
  hero.Move(heroPlace_, sweep);
  hero.Zoom({1, 1}, sweep);
  co_await Seconds(0.3f);
  co_await EndOfFrame();

  ShowScenery(true);
  ui.Play("FanOPen");
}

void PoolBanner::ShowScenery(bool shown) const {
  if (const auto figure = std::dynamic_pointer_cast<Figure>(ui["backSpine"].Show(shown).Hosted()))
    figure->SetSpeed(shown ? 1 : 0);
  ui["hero1"].Show(shown);
  for (const Node& name : names_) name.Show(shown && !name.Icon().empty());
}

}  // namespace vextor
