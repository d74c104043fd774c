// The named constants, typed. A missing or malformed one is logged and reads as 0 or empty; nothing fails.
#pragma once

#include <string>
#include <vector>

namespace vextor {

struct ConstantDataTool {
  static std::string GetStrVal(std::string_view key);
  static int GetIntVal(std::string_view key);
  static float GetFloatVal(std::string_view key);

  /// "1,2,3"; ends before the first piece that is no integer.
  static std::vector<int> GetListInt(std::string_view key);
  static std::vector<int> ParseListInt(std::string_view key, std::string_view value);

  // The constants that differ from edition to edition.
  static std::string GetStrVal_Local(std::string_view key);
  static int GetIntVal_Local(std::string_view key);
  static float GetFloatVal_Local(std::string_view key);
};

}  // namespace vextor
