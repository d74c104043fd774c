// The three faces of an opened activity instance. Each is made for one instance, and fills its own part of the entry.
#pragma once

#include "engine/ui/Node.h"
#include "game/biography/ui/PlotLauncher.h"
#include "game/instance/ActivityInstanceData.h"

namespace vextor {

/// What a card asks of its page.
struct CardActions {
  std::function<void(const ActivityInstanceTableData&, const LevelInfoData&)> fight;
  std::function<void(const PlotMainDataTable&)> launch;
};

class InstanceCard {
 public:
  /// Null for an instance of a kind that has no card.
  static std::unique_ptr<InstanceCard> For(const Node& entry, ActivityInstanceData instance, CardActions actions);

  InstanceCard(Node part, ActivityInstanceData instance, CardActions actions)
      : ui(std::move(part)), row(*instance.tableData), levels(instance.Levels()), actions(std::move(actions)) {}
  virtual ~InstanceCard() = default;

  /// From the player's state, anew.
  virtual void DeepInit() = 0;
  /// Each time that the player comes to see it.
  virtual void FirstOpenCheck() {}

  // For a plot.
  virtual void UpdateBiographyData() {}
  virtual PlotChoice Choice() const { return {}; }

 protected:
  /// A handler that is silent once the entry shows another instance.
  void OnClick(std::string_view child, Action handler) { ui[child].Click(life.Guard(std::move(handler))); }
  void ShowLevel(const LevelInfoData& level);
  void OnClickStartFight() const;
  void LoadPicture();
  void OpenShop(Action closed = {}) const;

  const Node ui;
  const ActivityInstanceTableData& row;
  const RowSpan<LevelInfoData> levels;
  const CardActions actions;
  const LevelInfoData* chosen = nullptr;
  Lifetime life;
};

}  // namespace vextor
