// The map of the battle modes beside the story: a landscape with an entrance for each.
#pragma once

#include "game/city/ui/LandscapePage.h"

namespace vextor {

class MainMapWindow : public LandscapePage {
 public:
  void InitData(const EventArgs&) override { Refresh(); }
  void Refresh() override;

 private:
  void OnInit() override;
  Routine Entrance() override;
  void OnShown() override;

  Node Land() const { return ui["Cetiao/n10"]; }
  Routine Unfold();
  void PlaceFigure(const Node& holder, std::string_view name, std::optional<WindowPage> leadsTo = {}) const;

  bool firstOpen_ = true;
};

}  // namespace vextor
