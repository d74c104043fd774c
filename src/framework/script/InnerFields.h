// Some records keep a few of their fields in a record within. Scripts know these as the record's own:
//
//   ExportInner<&GuideDialogWindowArgs::target, &GuideTarget::targetWin, &GuideTarget::effect>(client);
#pragma once

#include "engine/lua/LuaClass.h"
#include "framework/Client.h"

namespace vextor {

namespace script_detail {

template <auto inner, auto field, class Record, class Inner, class Value>
void ExportInnerField(Client& client, std::string_view name, Inner Record::*, Value Inner::*) {
  client.Export<Record>().Property(
      name, [](const Record& record) { return record.*inner.*field; },
      [](Record& record, Value value) { record.*inner.*field = std::move(value); });
}

}  // namespace script_detail

template <auto inner, auto field>
void ExportInnerAs(Client& client, std::string_view name) {
  script_detail::ExportInnerField<inner, field>(client, name, inner, field);
}

template <auto inner, auto... fields>
void ExportInner(Client& client) {
  (ExportInnerAs<inner, fields>(client, nameOf<fields>), ...);
}

}  // namespace vextor
