#include "framework/protocol/MessageCatalogue.h"

#include <algorithm>
#include <map>

#include "engine/Text.h"

namespace vextor {

void MessageCatalogue::Add(const MessageFamily& family) {
  families_.push_back(family);
  for (const ProtocolType* type : family.types) {
    assert(!Find(type->name) && "this type is listed twice");
    assert(!Find(type->id) && "another message has this id");
    byName_.emplace(type->name, type);
    byType_.emplace(*type->identity, type);
    if (type->id != GameMessageDefine{}) byId_.emplace(type->id, type);
  }
}

const ProtocolType* MessageCatalogue::Find(GameMessageDefine id) const {
  const auto found = byId_.find(id);
  return found == byId_.end() ? nullptr : found->second;
}

const ProtocolType* MessageCatalogue::Find(std::string_view name) const {
  const auto found = byName_.find(name);
  return found == byName_.end() ? nullptr : found->second;
}

const ProtocolType* MessageCatalogue::Find(std::type_index type) const {
  const auto found = byType_.find(type);
  return found == byType_.end() ? nullptr : found->second;
}

std::vector<const ProtocolType*> MessageCatalogue::ByKey() const {
  std::map<std::string, const ProtocolType*> sorted;
  for (const MessageFamily& family : families_) {
    for (const ProtocolType* type : family.types) {
      sorted.emplace((family.ofBattle && !type->IsEnum() ? "battle." : "game.") + ToLower(type->name), type);
    }
  }
  std::vector<const ProtocolType*> types;
  for (const auto& [name, type] : sorted) types.push_back(type);
  return types;
}

int MessageCatalogue::KeyOf(const ProtocolType& type) const {
  const auto types = ByKey();
  const auto found = std::ranges::find(types, &type);
  return found == types.end() ? -1 : static_cast<int>(found - types.begin());
}

}  // namespace vextor
