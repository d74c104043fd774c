// An item and its amount, as boxes, missions and dialogs show rewards.
#pragma once

#include <initializer_list>
#include <vector>

namespace vextor {

struct BoxShowItem {
  bool operator==(const BoxShowItem&) const = default;

  int showItem = 0;
  int showNum = 0;
};

/// Numbered reward columns end at the first that names no item.
inline void AppendRewardColumns(std::vector<BoxShowItem>& list, std::initializer_list<BoxShowItem> columns) {
  for (const BoxShowItem& entry : columns) {
    if (entry.showItem == 0) break;
    list.push_back(entry);
  }
}

}  // namespace vextor
