// The view of a beast's cores and their skills, and the overlays that announce a change of one.
#pragma once

#include <optional>

#include "engine/ui/Widget.h"

namespace vextor {

class GodBeast;
struct GodbeastCoreTableData;
struct ISkill;

class BeastCoreView : public Widget {
 public:
  /// What has been chosen stays so. Without a choice it is the core in use, or else the first.
  void Show(std::shared_ptr<GodBeast> beast);
  void ForgetChoice() { chosen_.reset(); }

 private:
  Node Detail() const { return ui["CoreList"]; }
  bool InUse(int index) const;
  void DrawCore(int index, const Node& item);
  void Choose(int skill);
  void ShowChosen() const;
  void ShowCore(int index) const;
  void ShowPassive(int index) const;
  void ShowSkill(const std::optional<ISkill>& skill, int level) const;

  std::shared_ptr<GodBeast> beast_;
  std::optional<int> chosen_;  // the cores, and after them the passive skills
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
