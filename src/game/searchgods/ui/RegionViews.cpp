#include "game/searchgods/ui/RegionViews.h"

#include "engine/scene/Figure.h"
#include "framework/resources/ResourceLoader.h"
#include "framework/tables/ConstantDataTool.h"
#include "framework/windows/UIManager.h"
#include "game/battle/BuffTables.h"
#include "game/common/ui/UITool.h"

namespace vextor {

void ShowRegionMap(const Node& loader, std::string_view mapName) {
  loader.Icon(mapName.empty() ? nullptr : Windows().textureManager.GetTexture(UITextureManager::SearchGods, mapName));
}

void UnloadRegionMaps() { Windows().textureManager.UnloadPath(UITextureManager::SearchGods); }

std::string ShowRegionWeather(const Node& content, int weatherId) {
  const WeatherTableData* weather = Table<WeatherDataSet>().GetWeatherData(weatherId);
  content["textWeather"].Text(weather ? LocalizedDataTool::GetDescriptById(weather->weatherName) : "");
  content["weatherDes"].Text(weather ? LocalizedDataTool::GetDescriptById(weather->weatherdes) : "");
  return weather && !weather->weatherIcon_1.empty() ? "ui://Weather/" + weather->weatherIcon_1 : "";
}

void BossFigure::InitSpine(std::string name, Entrance entrance) {
  loading_.Stop();
  ui.Clear();
  if (!name.empty()) loading_.Restart(Life(), Appear(std::move(name), entrance));
}

Routine BossFigure::Appear(std::string name, Entrance entrance) {
  constexpr float growSeconds = 0.1f;
  co_await ResourceLoader::LoadBattleSpineAsyn(name, 0);

  const bool grows = entrance != Entrance::Still, general = grows && name == "bosshoujiangjun";
  const auto figure = UITool::CreateBattleHeroSpine(name, 0);
  figure->SetMirrored(entrance == Entrance::FromRight);
  if (grows && name == godBeast) figure->Play("stand01");
  const Vec2 full =
      name == godBeast || general ? ownScale_ : ownScale_ * ConstantDataTool::GetFloatVal("hero_spine_select_scale");
  ui.Host(figure).Scale(grows ? ownScale_ * (general ? 0.9f : 0.3f) : full);
  if (grows) ui.Zoom(full, growSeconds);
}

}  // namespace vextor
