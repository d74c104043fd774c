#include "game/account/ServerListDataAgs.h"

namespace vextor {

ServerListDataAgs ServerListDataAgs::For(const LoginInfo& account, const GameMessage_LCServerListRET& list) {
  ServerListDataAgs offer{.recommendServer = list.recommendServer};
  std::map<int64_t, const serverinfo*> visible;
  for (const serverinfo& server : list.servers) {
    if (account.accessLevel < server.displaylevel) continue;
    offer.servers.push_back(server);
    visible[server.id] = &server;
  }
  for (const int id : account.last_Serverids) {
    if (visible.contains(id)) offer.recents.push_back(*visible[id]);
  }
  std::ranges::stable_sort(offer.servers, std::greater(), [](const serverinfo& server) {
    return std::tuple(*server.isrecommend, *server.isnew, *server.priority, *server.id);
  });
  for (const serverinfo& server : offer.servers) {
    if (server.isrecommend || server.isnew) offer.recommends.push_back(server);
  }
  return offer;
}

const serverinfo* ServerListDataAgs::Default() const {
  if (!recents.empty()) return &recents.front();
  for (const serverinfo& server : recommends) {
    if (server.id == recommendServer) return &server;
  }
  return servers.empty() ? nullptr : &servers.front();
}

}  // namespace vextor
