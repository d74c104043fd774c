// How far a loading has come; it travels with the event ChangeLoadingState.
#pragma once

namespace vextor {

enum class LoadingBattleStateEnum { LoadingStart = 1, LoadBackground, LoadUI, LoadAvatar, LoadEnd };

/// The steps of the fetch after login, in their order.
enum class ServerDataType {
  ServerDataStart,
  HeroData,
  SceneData,
  ChapterData,
  TeamData,
  BagData,
  SecretAreaData,
  MissionData,
  AnnouncementData,
  ActivityData,
  HeroCollection,
  HeroSkinData,
  MounthCardData,
  AccumulateRechargeData,
  BuffData,
  GiftShopData,
  MonopolyData,
  GachaBaodiData,
  SecretShopData,
  InfiniteTowerData,
  MailData,
  GuildData,
  ServerDataMax = 23,  ///< all is there
};

enum class LoadinProcessType { ProcessType_Battle, ProcessType_Login };

struct LoadingWindowArgs {
  static LoadingWindowArgs At(LoadingBattleStateEnum step) { return {.loadingState = step}; }
  static LoadingWindowArgs At(ServerDataType step) {
    return {.fetchServerDataState = step, .processType = LoadinProcessType::ProcessType_Login};
  }

  LoadingBattleStateEnum loadingState = LoadingBattleStateEnum::LoadingStart;
  ServerDataType fetchServerDataState = ServerDataType::ServerDataStart;
  LoadinProcessType processType = LoadinProcessType::ProcessType_Battle;  ///< which of the two counts
  bool othersLoading = false;  ///< in a room server's battle: a full bar gives way to the wait for the other players
};

}  // namespace vextor
