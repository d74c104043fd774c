// The floors in the tower's list: one, and a layer of ten.
#pragma once

#include "engine/ui/Widget.h"

namespace vextor {

using StageAction = std::function<void(int stageNum)>;

class StageBtnComponent : public Widget {
 public:
  static constexpr std::string_view item = "ui://InfiniteTowerWindow/StageBtnComponent";

  /// `onClick` also runs when its reward is claimed.
  void SetInfo(int stageNum, bool isSelected, const StageAction& onClick);

  // The lock opens: by a figure and an effect, or by the layout's own transition.
  void PlayUnlockAnimNew();

 private:
  void OnInit() override;
  Node Button() const { return ui["stageBtn"]; }
  void SetState() const;
  void SetReward() const;
  Routine ShowPassCloseEffect();

  int stageNum_ = 0;
};

class StageListComponent : public Widget {
 public:
  static constexpr std::string_view item = "ui://InfiniteTowerWindow/StageList";

  void ShowLayer(int layer, const StageAction& onClick) const;
};

}  // namespace vextor
