/*
 * Calls each subject's registering function once on the same server, which is how the requests of
 * these subjects get their handlers. The functions are declared right here, and none hands
 * anything on to the next. The server is only passed by reference, so its bare declaration in
 * Replies.h is enough.
 */
#include "practice/server/Replies.h"

namespace vextor::practice {

// Each subject's share stands in the file named after it: AddMailReplies in MailReplies.cpp.
using Share = void(PracticeServer& server);
// Each name is declared as a function of type Share, so its definition needs the same signature
// and must stand in this namespace, outside an unnamed one; otherwise the linker does not find it.
Share AddAccountReplies, AddActivityInstanceReplies, AddActivityReplies, AddBeastReplies, AddArenaReplies,
    AddBoardGameReplies, AddChatReplies, AddChallengeReplies, AddCollectionReplies, AddDebugReplies, AddDrawReplies,
    AddDutyReplies, AddEquipmentReplies, AddExpeditionReplies, AddFetchReplies, AddFriendReplies, AddGrowthReplies,
    AddHeroChoiceReplies, AddGuildReplies, AddLeaderReplies, AddLevelReplies, AddPayReplies, AddMailReplies,
    AddMatchReplies, AddMissionReplies, AddPlayerReplies, AddPlotReplies, AddPurchaseReplies, AddRankReplies,
    AddRelicReplies, AddRoomReplies, AddSearchReplies, AddSecretRunReplies, AddSecretNpcReplies, AddShopReplies,
    AddTeamReplies, AddTowerReplies, AddTeamRoomReplies, AddTutorialReplies;

// A new subject needs its name above and a call here. With the name alone the program still
// builds, but nothing of that subject is registered.
void AddReplies(PracticeServer& server) {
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
  AddPlayerReplies(server);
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
