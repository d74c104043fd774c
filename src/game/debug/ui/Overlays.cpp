/*
 * Paints short texts on the display's overlay layer. The routines hand their newest figures to
 * TextOverlay::Set, which stores the layout and invalidates its area, and the painting callback
 * draws what is stored.
 */
#include "game/debug/ui/Overlays.h"

#include "engine/device/Display.h"
#include "engine/draw/Canvas.h"
#include "framework/MemoryStatus.h"
#include "game/debug/FPSCollect.h"

namespace vextor {

TextOverlay::TextOverlay()
    : painting_(Display::Instance().OnPaint(DisplayLayer::Overlay,
                                            [this](Canvas canvas) { layout_.Draw(canvas.Translate(at_)); })) {}

void TextOverlay::Set(const std::string& text, Vec2 at) {
  // Fps calls this each frame, so without the early return the area would be repainted even while
  // the figure stands still.
  if (text == text_ && at == at_) return;
  const auto invalidate = [this] {
    if (!text_.empty()) Display::Instance().Invalidate(layout_.Bounds().Moved(at_));
  };
  // The old area is invalidated before the members change, the new one after. Setting an empty
  // text, as the destructor does, therefore just erases.
  invalidate();
  text_ = text;
  at_ = at;
  layout_ = TextLayout(text, {.size = 16, .color = {1, 1, 1, 1}, .stroke = 2});
  invalidate();
}

Routine Fps::Follow() {
  while (true) {
    // Rounded down to a whole pixel: a width of 1125 gives 562, not 562.5.
    overlay_.Set(Format("FPS: {0}", FPSCollect::Instance().Fps()), {std::floor(Display::Instance().Size().x / 2), 0});
    co_await NextFrame();
  }
}

Routine MemoryDebug::Follow() {
  MemoryStatus& memory = MemoryStatus::Instance();
  while (true) {
    memory.TakeFigures();
    overlay_.Set(Format("总内存：          {0}MB\n已占用内存：      {1}MB\n脚本堆以外：      {2}MB\n"
                        "空闲中内存：      {3}MB\n脚本堆大小：      {4}MB\n脚本堆已用：      {5}MB",
                        memory.TotalReservedMemory, memory.TotalAllocatedMemory, memory.TotalNonHeapAllocatedMemory,
                        memory.TotalUnusedReservedMemory, memory.HeapSize, memory.HeapUsedSize),
                 {});
    co_await Seconds(1, TimeBase::Real);
  }
}

}  // namespace vextor
