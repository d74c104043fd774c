#include "game/player/ServerDataManager.h"

#include "engine/LogSystem.h"
#include "framework/Client.h"
#include "game/activity/ServerActivityData.h"
#include "game/arena/ArenaDataManage.h"
#include "game/bag/ServerBagData.h"
#include "game/bag/ServerBuffData.h"
#include "game/biography/ServerBiographyList.h"
#include "game/boardgame/ServerMonopolyData.h"
#include "game/chat/ServerChatData.h"
#include "game/chat/UserChatData.h"
#include "game/friend/ServerFriendList.h"
#include "game/guild/ServerGuildData.h"
#include "game/hero/ServerHeroData.h"
#include "game/hero/ServerHeroSkinData.h"
#include "game/mail/ServerMailList.h"
#include "game/mission/ServerMissionDataList.h"
#include "game/pay/ServerAccumulateRecharge.h"
#include "game/pay/ServerGiftShop.h"
#include "game/pay/ServerMonthCard.h"
#include "game/pay/ServerPayData.h"
#include "game/player/FetchChain.h"
#include "game/player/ServerPlayerData.h"
#include "game/player/Unlocks.h"
#include "game/player/UserClientData.h"
#include "game/pvp/ServerPVPData.h"
#include "game/room/ServerPreRoomList.h"
#include "game/searchgods/SearchGodsData.h"
#include "game/secretarea/ServerSecretData.h"
#include "game/shop/ServerSecretShopData.h"
#include "game/story/ServerSceneData.h"
#include "game/team/ServerTeamData.h"
#include "game/tower/ServerInfiniteTowerData.h"

namespace vextor {

namespace {

template <class... Records>
void Renew(const std::unique_ptr<Records>&... records) {
  ((*records = Records()), ...);
}

}  // namespace

ServerDataManager::ServerDataManager()
    : playerData(Make<ServerPlayerData>()),
      heroData(Make<ServerHeroData>()),
      sceneData(Make<ServerSceneData>()),
      teamData(Make<ServerTeamData>()),
      bagData(Make<ServerBagData>()),
      serverBuffData(Make<ServerBuffData>()),
      entranceOpenData(Make<ServerEntranceOpen>()),
      serverHeroSkinData(std::make_unique<ServerHeroSkinData>(*bagData)),
      mailList(Make<ServerMailList>()),
      missionList(Make<ServerMissionDataList>()),
      serverActivityData(Make<ServerActivityData>()),
      serverMonopolyData(Make<ServerMonopolyData>()),
      serverSecretShopData(Make<ServerSecretShopData>()),
      serverGiftShop(Make<ServerGiftShop>()),
      serverMonthCardData(Make<ServerMonthCard>()),
      serverAccumulateRecharge(Make<ServerAccumulateRecharge>()),
      payData(Make<ServerPayData>()),
      serverBiographyList(Make<ServerBiographyList>()),
      searchGodsData(Make<SearchGodsData>()),
      towerData(Make<ServerInfiniteTowerData>()),
      serverSecretData(Make<ServerSecretData>()),
      guildData(Make<ServerGuildData>()),
      friendList(Make<ServerFriendList>()),
      recentFriendList(Make<ServerRecentFriendList>()),
      chatData(Make<ServerChatData>()),
      preRoomList(Make<ServerPreRoomList>()),
      PvpData(Make<ServerPVPData>()),
      userClientData(Make<UserClientData>()),
      fetchChain(Make<FetchChain>()) {}

ServerDataManager::~ServerDataManager() = default;

void ServerDataManager::StartLoadData() {
  LogSystem::Debug("StartLoadData");
  if (filesOf_ && *filesOf_ != playerData->guid()) {
    // Another role: the chain does not refill these, or not wholly.
    Renew(serverBiographyList, searchGodsData, towerData, serverSecretData, guildData, friendList, recentFriendList,
          chatData, preRoomList, PvpData);
    shopData.reset();
    if (auto* arena = ArenaDataManage::Find()) arena->ForgetRole();
    payData->ClearOrderInfo();
    static_cast<Announcements&>(*serverActivityData) = {};
  }
  LoadUserClientData();  // first, because steps of the chain write to it
  fetchChain->Start();
}

void ServerDataManager::LoadUserClientData() {
  filesOf_ = playerData->guid();
  *userClientData = UserClientData::Load(*filesOf_);
  LoadUserChatData();
}

void ServerDataManager::Update() {
  if (!fetchChain->Finished()) return;
  playerData->Update();
  chatData->Update();
}

bool ServerDataManager::IsSelf(int64_t guid) const { return playerData->Known() && guid == playerData->guid(); }

void ServerDataManager::SaveUserClientData() const {
  if (filesOf_) userClientData->Save(*filesOf_);
}

}  // namespace vextor
