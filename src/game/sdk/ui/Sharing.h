// How a window lets the player share a picture of it.
//
//   OfferSharing(ui["btnShare"], [this] { ShareScreenWithout({ui["btnShare"], ui["btnClose"]}); });
#pragma once

#include "engine/ui/Widget.h"

namespace vextor {

/// Opens the popup ShareWindow.
struct ShareWindowArg {
  std::shared_ptr<const Picture> texture;
};

/// There only where the edition and the publisher allow sharing.
class ShareButton : public Widget {
 public:
  static constexpr std::string_view item = "ui://CommonTools/BtnShare";

  void Init(Action share);
  void ShowBtn(bool shown) { ui.Show(shown); }
};

/// Makes the node a ShareButton, which shows only where the edition and the build allow sharing.
void OfferSharing(const Node& button, Action share);

/// Opens that popup with a picture of the screen on which these nodes are missing. They are as before afterwards.
void ShareScreenWithout(std::vector<Node> controls);

}  // namespace vextor
