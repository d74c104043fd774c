// Where the client expects a record of a script, a replacement may also answer with its fields one after the other:
//
//   AnswersInParts()["LuckyStoreWindow.GetAngByTypeNum"] = {"angles", "pos"};  // return {90, 135}, 2
#pragma once

#include <map>
#include <string_view>
#include <vector>

namespace vextor {

/// By "Owner.Function".
std::map<std::string_view, std::vector<std::string_view>>& AnswersInParts();

}  // namespace vextor
