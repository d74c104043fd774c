// Every record and enum of the protocol, to be found by id, name or key.
#pragma once

#include <typeindex>
#include <unordered_map>
#include <vector>

#include "engine/Single.h"
#include "framework/protocol/Codec.h"

namespace vextor {

/// The doors fill it before the first connection is made; from then on any thread may read it.
class MessageCatalogue : public Single<MessageCatalogue> {
 public:
  void Add(const MessageFamily& family);

  /// Null for an id that names no message.
  const ProtocolType* Find(GameMessageDefine id) const;
  /// By the name of the struct or enum: "GameMessage_CGLogin". Null if there is none.
  const ProtocolType* Find(std::string_view name) const;
  const ProtocolType* Find(std::type_index type) const;

  /// All types; a type's place here is its key, which never leaves the process. The battle logic's records come
  /// first, then all others, each by name in lower case.
  std::vector<const ProtocolType*> ByKey() const;
  /// -1 for a type that is not in the catalogue.
  int KeyOf(const ProtocolType& type) const;

 private:
  std::vector<MessageFamily> families_;
  std::unordered_map<GameMessageDefine, const ProtocolType*> byId_;
  std::unordered_map<std::string_view, const ProtocolType*> byName_;
  std::unordered_map<std::type_index, const ProtocolType*> byType_;
};

}  // namespace vextor
