// The side of the shop page that is drawn from tables: recharge, exchange, month cards and accumulated recharge.
#pragma once

#include "engine/ui/Widget.h"

namespace vextor {

/// The page's goods area.
class ChargeShelves : public Widget {
 public:
  /// A tag that is none of the four shows nothing.
  void ShowCharge(int shopTag);

  /// The entries in view, by the mirror as it is now.
  void Redraw() const { list_.Redraw(); }

 private:
  void ShowList(std::string_view page, std::string_view list, size_t count, Node::DrawRow draw, int first = 0);

  Node list_;
};

/// Asks, once and for all, in which currency prices are to be named.
class CurrencyChoice : public Widget {
 public:
  Action chosen;  ///< it is confirmed and stored

 private:
  void OnInit() override;
};

}  // namespace vextor
