// The two popups that explain relics: the tip of one, and the list of all that are worn.
#pragma once

#include "engine/ui/Widget.h"
#include "framework/windows/EnforceWindow.h"
#include "game/secretarea/HalidomTipWindowArgs.h"

namespace vextor {

/// Shown while a finger stays on something; whoever opens it closes it.
class HalidomTipWindow : public EnforceWindowOf<HalidomTipWindowArgs> {
 public:
  void SetExp(int cur, int all) const;

 private:
  void OnInit() override;
  void OnShown() override;
  void Refresh() override;
  void Place() const;
};

class CmptHalidomItem : public Widget {
 public:
  static constexpr std::string_view item = "ui://SecretAreaWindow/CmptTipsList";

  void Init(const ServerHalidomData& owned) const;
};

class HalidomListWindow : public EnforceWindow {
  void OnInit() override;
  void SetData(const EventArgs&) override;
};

}  // namespace vextor
