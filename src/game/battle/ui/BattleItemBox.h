// A slot for an item that is used in the secret area's battles. Held down, it tells what the item does.
#pragma once

#include "engine/ui/Widget.h"

namespace vextor {

struct SecretareaItemTableData;

class BattleItemBox : public Widget {
 public:
  static constexpr std::string_view item = "ui://BattleUI/BattleItemBox";

  /// Null empties the slot.
  void Init(const SecretareaItemTableData* row);
  Node GetEffectPos() const { return ui["effectPos"]; }

  const SecretareaItemTableData* itemTable = nullptr;
  bool tipSwallowsTap = false;  ///< for a slot whose tap gives its item away: reading about it does not

 private:
  void OnItemTouchBegin() const;
};

}  // namespace vextor
