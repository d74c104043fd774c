#include "framework/OwnNumbers.h"

#include "framework/Client.h"

namespace vextor {

const OwnNumbers::Names& OwnNumbers::Find(std::type_index kind) {
  static const Names none;
  const Client* client = Client::Find();
  if (!client) return none;
  const auto names = client->ownNumbers.names_.find(kind);
  return names == client->ownNumbers.names_.end() ? none : names->second;
}

}  // namespace vextor
