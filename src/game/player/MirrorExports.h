// The mirror's requests and checks are free functions beside their subjects. Scripts know them as operations of
// ServerDataManager:
//
//   ExportOnMirror<SendMsgDelMail, SendDelAllReadMail>(client);  // ServerDataManager.Instance:SendMsgDelMail(guid)
#pragma once

#include <map>

#include "engine/lua/LuaClass.h"
#include "engine/lua/LuaKeepers.h"
#include "framework/Client.h"
#include "game/player/ServerDataManager.h"

namespace vextor {

template <auto function, class = typename lua_detail::Signature<decltype(function)>::Type>
struct MirrorOperation;

template <auto function, class R, class... Args>
struct MirrorOperation<function, R(Args...)> {
  static R Call(ServerDataManager&, Args... args) { return function(std::forward<Args>(args)...); }
};

template <auto... functions>
void ExportOnMirror(Client& client) {
  (client.Export<ServerDataManager>().Function(nameOf<functions>, &MirrorOperation<functions>::Call), ...);
}

/// Holds the record of that type for a moment; null while there is none.
template <class Record>
std::shared_ptr<Record> HeldRecord() {
  auto* const made = MirrorRecord<Record>::Find();
  const auto holder = made ? made->weak_from_this().lock() : nullptr;
  return std::shared_ptr<Record>(holder, holder ? &holder->record : nullptr);
}

/// Scripts see a record of the mirror as a field of ServerDataManager. A script that another record runs while it is
/// made may find nil there.
template <class Record>
void ExportRecord(Client& client, std::string_view name) {
  client.Export<ServerDataManager>().Property(name,
                                              [](ServerDataManager&) { return std::weak_ptr(HeldRecord<Record>()); });
  LuaKeepers()[typeid(Record)] = [](void* record) -> LuaObject::Reach {
    return [record]() -> std::shared_ptr<void> {
      const auto held = HeldRecord<Record>();
      return held.get() == record ? held : nullptr;
    };
  };
}

/// The entries of a record as scripts know them: a table by their ids.
template <class T>
std::map<int64_t, T> ById(const std::vector<T>& entries, auto key) {
  std::map<int64_t, T> byId;
  for (const T& entry : entries) byId.insert_or_assign(std::invoke(key, entry), entry);
  return byId;
}

/// Has `sort` put a script's own list in order.
template <class T>
void SortInPlace(const LuaTable& list, void (*sort)(std::vector<T>&)) {
  auto entries = FromLua<std::vector<T>>(list);
  sort(entries);
  for (int place = 0; const T& entry : entries) list.Set(++place, entry);
}

}  // namespace vextor
