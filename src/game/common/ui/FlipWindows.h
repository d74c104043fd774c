// Windows that turn from one page's picture to another's by a transition of their layout. Their owner may play them
// again.
#pragma once

#include "framework/windows/PageWindow.h"

namespace vextor {

class FlipWindow : public SmartResWindow {
 public:
  using Photograph = std::shared_ptr<const Picture>;

  /// At the end the page of that number gets OnCurrent, if it is the current one by then, and this window hides.
  void Play(WindowPage neighbour, const Photograph& curTex, const Photograph& nexTex);

 protected:
  /// "R" turns the right leaf, "L" the left.
  explicit FlipWindow(std::string_view side) : side_(side) {}

 private:
  void OnInit() override;
  void DoShowAnimation() override;
  void OnShown() override;

  std::string side_;
  WindowPage neighbour_ = WindowPage::Null;
};

struct FlipNextPage : FlipWindow {
  FlipNextPage() : FlipWindow("R") {}
};

struct FlipPrePage : FlipWindow {
  FlipPrePage() : FlipWindow("L") {}
};

}  // namespace vextor
