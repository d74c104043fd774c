// What a tip says about an item. Where a row on the way is missing, the text is empty.
#pragma once

#include <string>
#include <vector>

namespace vextor {

class ClientItemData;

struct ItemTexts {
  static ItemTexts Of(const ClientItemData& item);

  /// One way to a line.
  static std::string GetAccessStr(const std::vector<int>& textIds);

  std::string name, description;
  std::string access;  ///< how it can be obtained
};

}  // namespace vextor
