// What the code has asked of each package item, written down for those who make the packages.
#pragma once

#include <map>
#include <set>
#include <string>
#include <vector>

#include "engine/Single.h"

namespace vextor {

/// Requests are recorded while one exists; a test makes it before it opens windows.
class Contract : public Single<Contract> {
 public:
  /// An item, or a node in it.
  struct Entry {
    bool supplied = true;  ///< by a package, every time; if not, it was a wireframe
    std::set<std::string> kinds;
    std::map<std::string, std::set<std::string>> controllers;  ///< with the pages asked for, by name or number
    std::set<std::string> transitions;
    std::set<std::string> missing;  ///< controllers, pages and transitions that a supplied node lacks
  };

  /// "Package/item", then the path in it: "" is the item itself, and "*" stands for a list's rows.
  std::map<std::string, std::map<std::string, Entry>> items;

  /// What was asked of supplied items and is not in them, one line each.
  std::vector<std::string> Gaps() const;

  std::string ToJson() const;
};

}  // namespace vextor
