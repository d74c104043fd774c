// The mirror's requests and checks are free functions beside their subjects. Scripts know them as operations of
// ServerDataManager:
//
//   ExportOnMirror<SendMsgDelMail, SendDelAllReadMail>(client);  // ServerDataManager.Instance:SendMsgDelMail(guid)
#pragma once

#include "engine/lua/LuaClass.h"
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

}  // namespace vextor
