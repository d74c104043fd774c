#include "framework/tables/LoadedTable.h"

#include <boost/json/value.hpp>

#include "engine/LogSystem.h"

namespace vextor {
namespace {

/// `HeroData heroMainlist row 57, name: not a number: "Kui"`, with rows counted from 1 as people do.
void Report(std::string_view asset, std::string_view list, JsonFault fault) {
  if (fault.path.empty()) return LogSystem::Error("{0} {1}: {2}", asset, list, fault.Text());
  const size_t row = std::get<size_t>(fault.path.front()) + 1;
  fault.path.erase(fault.path.begin());
  LogSystem::Error("{0} {1} row {2}{3} {4}", asset, list, row, fault.path.empty() ? ":" : ",", fault.Text());
}

}  // namespace

const TableList* TableSet::FindList(std::string_view name) const {
  return FirstRow(lists_, [name](const TableList& list) { return list.name == name; });
}

void TableSet::Read(std::string_view asset, std::string_view json) {
  const auto parsed = WithJson(json, [&](const JsonValue& file) {
    if (!file.is_object()) return LogSystem::Error("{0}: not an object of lists", asset);
    for (const auto& member : file.get_object()) {
      const std::string_view name = member.key();
      const auto* list = FindList(name);
      if (!list) {
        LogSystem::Error("{0} {1}: unknown list", asset, name);
        continue;
      }
      for (JsonFault& fault : list->operations->read(list->rows, member.value())) Report(asset, name, std::move(fault));
    }
  });
  if (!parsed) LogSystem::Error("{0} {1}", asset, parsed.error().reason);
}

}  // namespace vextor
