// The mirror: the client's copy of the player's state on the game server. Handlers write it, windows read it.
//
//   Mirror().playerData->level()
//
// Each record stands with its subject; include its header to use it.
#pragma once

#include <cstdint>
#include <memory>
#include <optional>

#include "engine/Single.h"

namespace vextor {

class FetchChain;
class SearchGodsData;
class ServerAccumulateRecharge;
class ServerActivityData;
class ServerBagData;
class ServerBiographyList;
class ServerBuffData;
class ServerChatData;
class ServerEntranceOpen;
class ServerFriendList;
class ServerGiftShop;
class ServerGuildData;
class ServerHeroData;
class ServerHeroSkinData;
class ServerInfiniteTowerData;
class ServerMailList;
class ServerMissionDataList;
class ServerMonopolyData;
class ServerMonthCard;
class ServerPVPData;
class ServerPayData;
class ServerPlayerData;
class ServerPreRoomList;
class ServerRecentFriendList;
class ServerSceneData;
class ServerSecretData;
class ServerSecretShopData;
class ServerShopData;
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

  const std::unique_ptr<ServerPlayerData> playerData;
  const std::unique_ptr<ServerHeroData> heroData;
  const std::unique_ptr<ServerSceneData> sceneData;
  const std::unique_ptr<ServerTeamData> teamData;
  const std::unique_ptr<ServerBagData> bagData;
  const std::unique_ptr<ServerBuffData> serverBuffData;
  const std::unique_ptr<ServerEntranceOpen> entranceOpenData;

  // What the player is given, and buys.
  const std::unique_ptr<ServerHeroSkinData> serverHeroSkinData;
  const std::unique_ptr<ServerMailList> mailList;
  const std::unique_ptr<ServerMissionDataList> missionList;
  const std::unique_ptr<ServerActivityData> serverActivityData;
  const std::unique_ptr<ServerMonopolyData> serverMonopolyData;
  const std::unique_ptr<ServerSecretShopData> serverSecretShopData;
  const std::unique_ptr<ServerGiftShop> serverGiftShop;
  const std::unique_ptr<ServerMonthCard> serverMonthCardData;
  const std::unique_ptr<ServerAccumulateRecharge> serverAccumulateRecharge;
  const std::unique_ptr<ServerPayData> payData;
  std::shared_ptr<ServerShopData> shopData;  ///< the shop that was opened last; null before the first

  // Where the player fights, and with whom.
  const std::unique_ptr<ServerBiographyList> serverBiographyList;
  const std::unique_ptr<SearchGodsData> searchGodsData;
  const std::unique_ptr<ServerInfiniteTowerData> towerData;
  const std::unique_ptr<ServerSecretData> serverSecretData;
  const std::unique_ptr<ServerGuildData> guildData;
  const std::unique_ptr<ServerFriendList> friendList;
  const std::unique_ptr<ServerRecentFriendList> recentFriendList;
  const std::unique_ptr<ServerChatData> chatData;
  const std::unique_ptr<ServerPreRoomList> preRoomList;
  const std::unique_ptr<ServerPVPData> PvpData;

  // What this device keeps for the player.
  const std::unique_ptr<UserClientData> userClientData;
  std::unique_ptr<UserChatFile> userChatFile;  ///< null before the login

  const std::unique_ptr<FetchChain> fetchChain;

 private:
  std::optional<int64_t> filesOf_;  // the player whose files have been read
};

inline ServerDataManager& Mirror() { return ServerDataManager::Instance(); }

}  // namespace vextor
