// The hub from which every part of the game is entered: a town in which each feature is a building.
#pragma once

#include "game/city/ui/LandscapePage.h"

namespace vextor {

class MainCityWindow : public LandscapePage {
 public:
  void InitData(const EventArgs&) override;
  void Refresh() override;

  // For scripts: two ways to say that a building is locked.
  static void OnOpenWarning();
  void ShowWarning();

 private:
  void OnInit() override;
  Routine Entrance() override;
  void OnShown() override;
  void OnHide() override;

  Node Building(std::string_view name) const { return ui["MainView"][name]; }
  void BindBuildings();
  Routine OpenGate();
  void ShowTitles(int wave) const;
  void RegNotices();
  void RegEitherNotice(const Node& mark, NoticeEnum one, NoticeEnum other);

  void RefreshHead();
  void RefreshBuff();
  void RefreshCarnival();
  void UpdateBtnStatus();
  void ShowHours() const;
  Routine WatchHours() const;
  void BringToLife(std::string_view building) const;
  static void PlaceIdle(const Node& holder, std::string_view name);

  bool settled_ = false;  // the town has been brought into place once
};

}  // namespace vextor
