// The types of item ids. The numbers are those of Item_Type.
#pragma once

namespace vextor {

struct ItemSetMsgCtrl {
  /// By the first range of the constants that holds the id; 0 when none does.
  static int GetItemType(int id);

  /// The first id of a type, which is the only one of a currency: gold is 15000000.
  static constexpr int GetFixItemID(int type) { return type * 1'000'000; }
};

}  // namespace vextor
