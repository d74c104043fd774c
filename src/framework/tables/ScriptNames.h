// Further names by which scripts know the parts of a table set. A door's exports say them.
#pragma once

#include <initializer_list>
#include <string_view>

namespace vextor {

class Client;

struct ScriptName {
  std::string_view name, part;
};

/// `set.name[key]` is the row of a list for that key. A dictionary that bears the name of its list, as "heroMainDict"
/// does that of heroMainlist, needs no entry. For those that are no lists, see ScriptDictionary.h.
void NameDictionaries(Client& client, std::string_view set, std::initializer_list<ScriptName> names);

/// `set:name()` is the list.
void NameListGetters(Client& client, std::string_view set, std::initializer_list<ScriptName> names);

}  // namespace vextor
