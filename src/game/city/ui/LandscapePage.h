// What the city and the mode map share: a landscape that scrolls sideways in layers, and an entrance that plays
// before the page may be touched.
#pragma once

#include "framework/windows/PageWindow.h"

namespace vextor {

class Figure;

class LandscapePage : public PageWindow {
 protected:
  /// Plays at each showing, deaf to touches and the back key. OnShown follows, unless the page is hidden before.
  virtual Routine Entrance() = 0;

  /// Makes `view` the landscape. It keeps its place, in shares of the way, when the screen changes.
  void SetLandscape(const Node& view, float share);
  /// The layer is where it is now at the middle of the way, and moves right by `factor` times the scrolled distance.
  void AddLayer(const Node& layer, float factor);
  void ScrollTo(float share);

  /// Gives the holder the figure at that asset path and answers it. If there is none, the holder stays as it is.
  static std::shared_ptr<Figure> Place(const Node& holder, const std::string& path);
  static std::shared_ptr<Figure> FigureIn(const Node& holder);

 private:
  struct Layer {
    Node node;
    float restX, factor;
  };

  void DoShowAnimation() final { whileShown.Run(Enter()); }
  void Announce() final {}  // the tutorials hear of it after the entrance
  Routine Enter();
  void MoveLayers();

  Node view_;
  float share_ = 0;
  std::vector<Layer> layers_;
};

}  // namespace vextor
