// The two looks of the stage pity.
#pragma once

#include "engine/ui/Widget.h"
#include "game/gacha/PityReplay.h"

namespace vextor {

struct GachaPoolSecurity;

/// On the page of draws: where the player stands.
class GachaFanButton : public Widget {
 public:
  /// It hides for a stage without a row.
  void SetFan(PityState pity) const;
};

/// In the results: filled leaf by leaf. It has a group of leaves "num3", "num4" ... for each size of stage.
class GachaResultFan : public Widget {
 public:
  static constexpr std::string_view item = "ui://GachaUI/Fan";

  /// The next InitColorValue draws everything anew.
  void Clear();
  void InitColorValue(PityState pity);

  /// Fills the next leaf, with a flash.
  void Add();
  bool isFull() const { return cur_ == std::ssize(leaves_); }

  /// Where a spark lands on that leaf, in the fan's parent; the fan's own position if there is no such leaf.
  Vec2 GetLeafPos(int index) const;
  Vec2 GetLeafPos() const { return GetLeafPos(cur_); }

  void PopOpen() const { ui.Play("open"); }
  void CloseAni() const { group_.Play("close"); }
  void OpenAni() const { group_.PlayBackwards("close"); }

 private:
  void SetColor(int stage);
  void SetValue(int filled);

  const GachaPoolSecurity* stage_ = nullptr;
  Node group_;
  std::vector<Node> leaves_;
  int cur_ = -1;  // leaves shown as filled
};

}  // namespace vextor
