// The mirror: the client's copy of the player's state on the game server. Handlers write it, windows read it.
//
//   Mirror().playerData->level()
//
// Each record stands with its subject; include its header to use it.
#pragma once

#include <map>
#include <memory>
#include <optional>

#include "engine/Single.h"
#include "framework/event/EventArgs.h"

namespace vextor {

class FetchChain;
class ServerBagData;
class ServerBuffData;
class ServerEntranceOpen;
class ServerHeroData;
class ServerPlayerData;
class ServerSceneData;
class ServerTeamData;
class UserChatFile;
struct UserClientData;

/// It lives from the end of the resource update to the next restart. A second login refills the same records.
class ServerDataManager : public Single<ServerDataManager> {
 public:
  ServerDataManager();
  ~ServerDataManager();

  /// Reads the player's local files and starts the fetch chain, or starts it over. OnFetchDataEnd tells its end.
  void StartLoadData();

  /// Moves on what changes with time, once the state is complete.
  void Update();

  bool IsSelf(int64_t guid) const;

  /// The player's flags and chat history on this device. Nothing is saved before they have been read.
  void LoadUserClientData();
  void SaveUserClientData() const;

  /// The last good reply of a fetch step whose subject keeps no record of its own; null while there is none.
  template <class Reply>
  const Reply* Fetched() const {
    const auto reply = fetched_.find(typeid(Reply));
    return reply == fetched_.end() ? nullptr : reply->second.As<Reply>();
  }
  void Keep(const EventArgs& reply) { fetched_[reply.Type()] = reply; }

  const std::unique_ptr<ServerPlayerData> playerData;
  const std::unique_ptr<ServerHeroData> heroData;
  const std::unique_ptr<ServerSceneData> sceneData;
  const std::unique_ptr<ServerTeamData> teamData;
  const std::unique_ptr<ServerBagData> bagData;
  const std::unique_ptr<ServerBuffData> serverBuffData;
  const std::unique_ptr<ServerEntranceOpen> entranceOpenData;

  // What this device keeps for the player.
  const std::unique_ptr<UserClientData> userClientData;
  std::unique_ptr<UserChatFile> userChatFile;  ///< null before the login

  const std::unique_ptr<FetchChain> fetchChain;

 private:
  std::map<std::type_index, EventArgs> fetched_;
  std::optional<int64_t> filesOf_;  // the player whose files have been read
};

inline ServerDataManager& Mirror() { return ServerDataManager::Instance(); }

}  // namespace vextor
