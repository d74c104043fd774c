// The pages of emoji above the chat's input. A touch beside it closes it.
#pragma once

#include "engine/ui/Widget.h"

namespace vextor {

struct EmojiTableData;

class EmojiPicker : public Widget {
 public:
  static constexpr std::string_view item = "ui://ChatWindow/EmojiSelectUI_ios";

  Node input;  ///< gets what is picked, at its caret

 private:
  void OnInit() override;
  void ShowPage(const EmojiTableData* page) const;
};

}  // namespace vextor
