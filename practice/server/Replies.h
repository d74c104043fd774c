// The replies that need content, one file a subject.
#pragma once

namespace vextor::practice {

class PracticeServer;

void AddAccountReplies(PracticeServer& server);
void AddActivityInstanceReplies(PracticeServer& server);
void AddActivityReplies(PracticeServer& server);
void AddBeastReplies(PracticeServer& server);
void AddArenaReplies(PracticeServer& server);
void AddBoardGameReplies(PracticeServer& server);
void AddChatReplies(PracticeServer& server);
void AddChallengeReplies(PracticeServer& server);
void AddCollectionReplies(PracticeServer& server);
void AddDebugReplies(PracticeServer& server);
void AddDrawReplies(PracticeServer& server);
void AddDutyReplies(PracticeServer& server);
void AddEquipmentReplies(PracticeServer& server);
void AddExpeditionReplies(PracticeServer& server);
void AddFetchReplies(PracticeServer& server);
void AddFriendReplies(PracticeServer& server);
void AddGrowthReplies(PracticeServer& server);
void AddHeroChoiceReplies(PracticeServer& server);
void AddGuildReplies(PracticeServer& server);
void AddLeaderReplies(PracticeServer& server);
void AddLevelReplies(PracticeServer& server);
void AddPayReplies(PracticeServer& server);
void AddMailReplies(PracticeServer& server);
void AddMatchReplies(PracticeServer& server);
void AddMissionReplies(PracticeServer& server);
void AddPlotReplies(PracticeServer& server);
void AddPurchaseReplies(PracticeServer& server);
void AddRankReplies(PracticeServer& server);
void AddRelicReplies(PracticeServer& server);
void AddRoomReplies(PracticeServer& server);
void AddSearchReplies(PracticeServer& server);
void AddSecretRunReplies(PracticeServer& server);
void AddSecretNpcReplies(PracticeServer& server);
void AddShopReplies(PracticeServer& server);
void AddTeamReplies(PracticeServer& server);
void AddTowerReplies(PracticeServer& server);
void AddTeamRoomReplies(PracticeServer& server);
void AddTutorialReplies(PracticeServer& server);

inline void AddReplies(PracticeServer& server) {
  AddAccountReplies(server);
  AddActivityInstanceReplies(server);
  AddActivityReplies(server);
  AddBeastReplies(server);
  AddArenaReplies(server);
  AddBoardGameReplies(server);
  AddChatReplies(server);
  AddChallengeReplies(server);
  AddCollectionReplies(server);
  AddDebugReplies(server);
  AddDrawReplies(server);
  AddDutyReplies(server);
  AddEquipmentReplies(server);
  AddExpeditionReplies(server);
  AddFetchReplies(server);
  AddFriendReplies(server);
  AddGrowthReplies(server);
  AddHeroChoiceReplies(server);
  AddGuildReplies(server);
  AddLeaderReplies(server);
  AddLevelReplies(server);
  AddPayReplies(server);
  AddMailReplies(server);
  AddMatchReplies(server);
  AddMissionReplies(server);
  AddPlotReplies(server);
  AddPurchaseReplies(server);
  AddRankReplies(server);
  AddRelicReplies(server);
  AddRoomReplies(server);
  AddSearchReplies(server);
  AddSecretRunReplies(server);
  AddSecretNpcReplies(server);
  AddShopReplies(server);
  AddTeamReplies(server);
  AddTowerReplies(server);
  AddTeamRoomReplies(server);
  AddTutorialReplies(server);
}

}  // namespace vextor::practice
