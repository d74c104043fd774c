// The view of a beast's cores and their skills, and the overlays that announce a change of one.
#pragma once

#include "engine/ui/Widget.h"

namespace vextor {

class GodBeast;
struct GodbeastCoreTableData;
struct ISkill;

class BeastCoreView : public Widget {
 public:
  /// With the core in use chosen, or else the first.
  void Show(std::shared_ptr<GodBeast> beast);

 private:
  Node Detail() const { return ui["CoreList"]; }
  bool InUse(int index) const;
  void DrawCore(int index, const Node& item) const;
  void ChooseCore(int index) const;
  void ChoosePassive(int index) const;
  void ShowSkill(const std::optional<ISkill>& skill, int level) const;

  std::shared_ptr<GodBeast> beast_;
};

/// It lies over a page until it is tapped.
class CoreOverlay : public Widget {
 public:
  void Close() const { ui.Dispose(); }

 protected:
  void ShowCore(const GodbeastCoreTableData& core) const;

 private:
  void OnInit() override;
};

class CoreUnlock : public CoreOverlay {
 public:
  static constexpr std::string_view item = "ui://NewGodBeastWindow/CoreUnlock";

  void Init(const GodbeastCoreTableData& core) const { ShowCore(core); }
};

class CoreUpgrading : public CoreOverlay {
 public:
  static constexpr std::string_view item = "ui://NewGodBeastWindow/CoreUpgrading";

  /// `lv` is the level that it has reached.
  void Init(const GodbeastCoreTableData& core, int lv) const;
};

}  // namespace vextor
