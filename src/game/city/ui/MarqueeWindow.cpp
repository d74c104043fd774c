#include "game/city/ui/MarqueeWindow.h"

#include "engine/LogSystem.h"
#include "framework/tables/ConstantDataTool.h"
#include "framework/windows/UIManager.h"
#include "game/chat/ChatEvents.h"

namespace vextor {

void MarqueeWindow::OnInit() {
  Content("MarqueeWindow");
  frame.Order(SortingOrder::marquee);
  pane.Order(-1);  // the back key passes it by
  ui["MarqueeLabel/bgBar"].Click([] {
    LogSystem::Debug("OnBgBarClick");
    Windows().OpenSingleEnforceWindow(EnforceWindowPage::ChatWindow, OpenChatWindowArgs{ChatType_system});
  });
  Listen(MessageDefine::PlayMarquee, &MarqueeWindow::PlayMarquee);
  Listen(MessageDefine::HideMarquee, &MarqueeWindow::Disappear);
}

void MarqueeWindow::OnShown() { ui.Play("appear"); }

void MarqueeWindow::PlayMarquee(const MarqueeArgs& notice) {
  constexpr float leastSpeed = 10, onOneLine = 100'000;
  ui.Rewind("disappear");  // of the notice before

  const Node bar = ui["MarqueeLabel"], label = bar["contentLabel"];
  const float width = label.Size({onOneLine, label.Size().y}).Text(notice.content).TextSize().x;
  const auto moveTo = [label](float x) { label.Position({x, label.Position().y}); };
  const float start = bar.Size().x, speed = std::max(ConstantDataTool::GetFloatVal("marquee_speed"), leastSpeed);
  moveTo(start);
  scroll_.Kill();
  scroll_ = Animate(start, -width, (start + width) / speed, moveTo, Ease::Linear);
  scroll_.RealTime().While(life.Token()).Then([this] {
    Disappear();
    InvokeEvent(MessageDefine::PlayMarqueeEnd);
  });
}

void MarqueeWindow::Disappear() {
  ui.Play("disappear", [this] { Close(); });
}

}  // namespace vextor
