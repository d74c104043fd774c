// An entry of the activity instances' page: its closed face, and the card that it opens to.
#pragma once

#include "engine/ui/Widget.h"
#include "game/instance/activity/InstanceCards.h"

namespace vextor {

class CmptInstance : public Widget {
 public:
  static constexpr std::string_view item = "ui://ActivityInstanceWindow/CmptInstance";

  void InitData(ActivityInstanceData instance, CardActions actions);
  /// The lock, and the card behind it, from the player's state.
  void DeepInit() const;

  // The figures of the closed face.
  void InitSpine();
  void Hide();

  ActivityInstanceData instanceData;
  std::unique_ptr<InstanceCard> card;  ///< null where there is nothing to play

 private:
  Node Face() const { return ui["choose"]; }
  void ShowTimes() const;
  Routine Entrance();

  Lifetime entrance_;
};

}  // namespace vextor
