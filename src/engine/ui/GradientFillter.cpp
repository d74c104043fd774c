#include "engine/ui/GradientFillter.h"

#include "engine/ui/Element.h"

namespace vextor {

void GradientFillter::Set(Vec2 border) {
  border_ = border;
  if (Element* element = target_.Get()) {
    element->softBorder = border;
    element->Repaint();
  }
}

}  // namespace vextor
