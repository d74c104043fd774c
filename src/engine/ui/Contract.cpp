#include "engine/ui/Contract.h"

#include "engine/Json.h"

namespace vextor {
namespace {

using Texts = std::vector<std::string>;

Texts Listed(const std::set<std::string>& texts) { return {texts.begin(), texts.end()}; }

/// An entry as it is written: without its empty lists.
struct Written {
  bool supplied = false;
  std::optional<Texts> kinds;
  std::optional<std::map<std::string, Texts>> controllers;
  std::optional<Texts> transitions, missing;
};

std::string JsonOf(const Contract::Entry& entry) {
  Written written{entry.supplied};
  if (!entry.kinds.empty()) written.kinds = Listed(entry.kinds);
  if (!entry.controllers.empty()) written.controllers.emplace();
  for (const auto& [name, pages] : entry.controllers) (*written.controllers)[name] = Listed(pages);
  if (!entry.transitions.empty()) written.transitions = Listed(entry.transitions);
  if (!entry.missing.empty()) written.missing = Listed(entry.missing);
  return ToJson(written);
}

}  // namespace

std::vector<std::string> Contract::Gaps() const {
  std::vector<std::string> gaps;
  for (const auto& [item, entries] : items) {
    const auto whole = entries.find("");
    if (whole == entries.end() || !whole->second.supplied) continue;
    for (const auto& [path, entry] : entries) {
      const std::string place = path.empty() ? item : item + " " + path;
      if (!entry.supplied) gaps.push_back(place + ": not in the layout");
      for (const std::string& missing : entry.missing) gaps.push_back(Format("{0}: no {1}", place, missing));
    }
  }
  return gaps;
}

std::string Contract::ToJson() const {
  std::string json = "{";
  for (const auto& [item, entries] : items) {
    json += Format("{0}\n  {1}: {{", json.size() > 1 ? "," : "", vextor::ToJson(item));
    for (const auto& [path, entry] : entries) {
      json += Format("{0}\n    {1}: {2}", json.back() == '{' ? "" : ",", vextor::ToJson(path), JsonOf(entry));
    }
    json += "\n  }";
  }
  return json + "\n}\n";
}

}  // namespace vextor
