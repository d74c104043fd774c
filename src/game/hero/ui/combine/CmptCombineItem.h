// A slot for a hero's card, on the pages of the recipes.
#pragma once

#include "engine/ui/Widget.h"
#include "game/bag/ClientItemData.h"
#include "game/hero/Combining.h"

namespace vextor {

/// The card of a hero that nobody owns.
ClientItemData ViewOfSample(const SampleCardData& card);

class CmptCombineItem : public Widget {
 public:
  static constexpr std::string_view item = "ui://CompositeWindow/HeroCardIcon";

  /// A card without an id empties the slot.
  CmptCombineItem& InitData(const SampleCardData& card);
  void InitData(const HeroInfo& owned);

  /// A tap opens the tip of the card that it shows then.
  void TapForTip();

 private:
  void SetIcon(std::optional<ClientItemData> card);

  std::optional<ClientItemData> shown_;
};

}  // namespace vextor
