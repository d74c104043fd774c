// Further names by which scripts make a record, from a table or from values in an order of that name's own:
//
//   NameRecord<GuidePointerArgs>(client, "GuideBubbleWindowArgs", {"targetWin", "targetChild", "tipType"});
#pragma once

#include <string_view>
#include <typeinfo>
#include <vector>

namespace vextor {

class Client;

void NameRecord(Client& client, const std::type_info& record, std::string_view name,
                std::vector<std::string_view> order);

template <class Record>
void NameRecord(Client& client, std::string_view name, std::vector<std::string_view> order) {
  NameRecord(client, typeid(Record), name, std::move(order));
}

}  // namespace vextor
