// A banner that says something in passing.
#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace vextor {

struct PromptWindowArgs {
  std::string text;
};

/// Shows the text of that key, filled with `msgs`.
void ShowPromptByDesId(std::string_view key, const std::vector<std::string>& msgs = {});

}  // namespace vextor
