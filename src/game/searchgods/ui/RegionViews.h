// What the search's page and its popups show alike: a region's map, its weather and its bosses.
#pragma once

#include "engine/ui/Widget.h"

namespace vextor {

void ShowRegionMap(const Node& loader, std::string_view mapName);
void UnloadRegionMaps();

/// Fills the children "textWeather" and "weatherDes", and gives the address of the weather's icon.
std::string ShowRegionWeather(const Node& content, int weatherId);

/// A holder in which a boss appears once its figure is loaded.
class BossFigure : public Widget {
 public:
  static constexpr std::string_view godBeast = "godbeastzhujiuyin";  ///< the one that is no hero's size

  enum class Entrance { Still, FromLeft, FromRight };
  void InitSpine(std::string name, Entrance entrance);

 private:
  void OnInit() override { ownScale_ = ui.Scale(); }
  Routine Appear(std::string name, Entrance entrance);

  Vec2 ownScale_;
  RoutineHandle loading_;
};

}  // namespace vextor
