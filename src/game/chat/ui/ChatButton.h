// The guild screens' way into the chat: to the guild's channel, or to the private one while its red mark shows.
#pragma once

#include "engine/ui/Widget.h"

namespace vextor {

class ChatButton : public Widget {
  void OnInit() override;
};

}  // namespace vextor
