// For client.NoticeNodes: the rows of a table as nodes of the tree of red dots.
#pragma once

#include "framework/windows/NoticeEnum.h"

namespace vextor {

/// A node for each row, known by the row's `key`, and then by `second`.
template <class Rows, class Key = std::identity>
std::vector<NoticeParam> NodesOf(const Rows& rows, Key key = {}, int second = 0) {
  std::vector<NoticeParam> nodes;
  for (const auto& row : rows) nodes.push_back({std::invoke(key, row), second});
  return nodes;
}

/// The same for the leaders or beasts that are in the game yet.
template <class Rows>
std::vector<NoticeParam> NodesOfOpen(const Rows& rows) {
  std::vector<NoticeParam> nodes;
  for (const auto& row : rows) {
    if (row.whetherOpen == 1) nodes.push_back({row.id});
  }
  return nodes;
}

}  // namespace vextor
