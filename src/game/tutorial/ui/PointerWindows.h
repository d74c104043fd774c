// The popups that point at a node of another window. They differ in what a touch does.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "framework/windows/WindowTargets.h"
#include "game/tutorial/GuideWindowArgs.h"

namespace vextor {

/// Empty if its window is not open, or lacks the node or a list's row on the way to it.
Node FindGuideTarget(const GuideTarget& target);
void ReportMissing(const GuideTarget& target);
/// In the root: the point that its layout marks for the finger, or else its middle.
Vec2 PointOf(const Node& target, GuideKind kind);

/// It waits for its target to show, and closes if there is none, so that nobody is left before a blocked screen.
class PointerWindow : public EnforceWindowOf<GuidePointerArgs> {
 protected:
  /// `parts` are centred on the target; the last takes the touch.
  void Build(std::string_view item, const Node::Names& parts);
  void Refresh() override;
  void PointAt(Vec2 point) const;
  void ShowPointer(bool shown) const;

  virtual Node Target() const { return FindGuideTarget(args.target); }
  virtual Vec2 PointFor(const Node& target) const { return PointOf(target, GuideKind::Hard); }
  /// How many seconds the target may take to appear.
  virtual double Patience() const { return 3; }
  virtual void OnPlaced() {}
  /// Keeps it on its target from then on.
  virtual Routine Follow();
  /// What a touch does to the target, when the popup has closed.
  virtual Action PassOn() const {
    return [target = Target()] { target.Press(); };
  }
  virtual void OnTouch();

 private:
  Routine MoveTouch();
  void OpenAbove(const SmartResWindow& target);

  std::vector<Node> parts_;
  Node effect_;
};

/// Somebody explains the target.
class GuideBubbleWindow : public PointerWindow {
 protected:
  void Refresh() override;

 private:
  void OnInit() override { Build("BubbleWindow", {"triggerButton", "touch"}); }
  Action PassOn() const override { return {}; }
};

/// Nothing but the target can be touched.
class ForceTouchWindow : public PointerWindow {
  void OnInit() override { Build("ForceGuildWIndow", {"touch", "triggerButton"}); }
  void Refresh() override;
  void OnPlaced() override { ui["touch2"].Hide(); }
};

/// The same after a battle, where the guide itself says what the touch leads to.
class ForceGoWindow : public ForceTouchWindow {
  Action PassOn() const override { return {}; }
};

/// It follows its target, and lets all other touches and the back key through.
class SoftGuideWindow : public PointerWindow {
  void OnInit() override;
  Vec2 PointFor(const Node& target) const override { return PointOf(target, GuideKind::Soft); }
  void OnTouch() override;
  Routine Follow() override;
};

}  // namespace vextor
