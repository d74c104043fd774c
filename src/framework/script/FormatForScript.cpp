/*
 * Turns each script value into an integer, a double or a text, and has FormatList fill the format
 * with them.
 */
#include "framework/script/FormatForScript.h"

#include <deque>

namespace vextor {

std::string FormatForScript(std::string_view format, LuaArgs args) {
  std::vector<FormatArg> values;
  // A deque, because growth leaves its elements where they are: an argument may refer to its text
  // until FormatList returns.
  std::deque<std::string> texts;
  for (const LuaValue& arg : args) {
    if (const auto* integer = std::get_if<int64_t>(&arg.Get())) {
      values.emplace_back(*integer);
    } else if (const auto* number = std::get_if<double>(&arg.Get())) {
      values.emplace_back(*number);
    } else {
      values.emplace_back(texts.emplace_back(arg.ToString()));
    }
  }
  return FormatList(format, values);
}

}  // namespace vextor
