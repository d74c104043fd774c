// The three tabs beside a hero, and which of them is up.
#pragma once

#include "game/hero/ui/develop/AwakeTab.h"
#include "game/hero/ui/develop/EquipTab.h"
#include "game/hero/ui/develop/PropertyTab.h"
#include "game/hero/ui/develop/SellPanel.h"

namespace vextor {

class DetailPanel : public DevelopPanel {
 public:
  enum class Tab { Property, Equip, Awake };

  DetailPanel(const Node& detail, HeroDevelopDataMange& state);

  /// Fills the tabs for the current hero, if they are in view.
  void Refresh();
  void SelectTab(Tab tab) const;
  void Close();

  PropertyTab property;
  EquipTab equip;
  SellPanel sell;
  AwakeTab awake;

 private:
  void OnTab(Tab tab);

  Tab tab_ = Tab::Property;
  Tab curStateBtn_ = Tab::Property;  // where to go when the awakening gives way
};

}  // namespace vextor
