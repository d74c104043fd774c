#include "game/Game.h"

namespace vextor {

// A subject's door is the function in the file named after it: AddMail in game/mail/Mail.cpp.
using Door = void(Client& client);
Door AddCommon, AddPlayer, AddSdk, AddAccount, AddUpdate, AddBag, AddUnit, AddRewards, AddEquipment, AddLeader,
    AddBeast, AddMission, AddMail, AddFriend, AddGuild, AddStory, AddUnlock, AddTeam, AddHero, AddBattle, AddRoom,
    AddBiography, AddInstance, AddSearchGods, AddTower, AddExpedition, AddPvp, AddArena, AddSecretArea, AddActivity,
    AddGacha, AddPay, AddShop, AddRank, AddChat, AddComment, AddBoardGame, AddShooter, AddTutorial, AddCity, AddDebug;

void AddGame(Client& client) {
  // The order of the house. A subject's rules know only the subjects above it, and managers start from the top. Whoever
  // adds a subject puts it below all that it builds on.
  AddCommon(client);
  AddPlayer(client);
  AddSdk(client);
  AddAccount(client);
  AddUpdate(client);

  // What the player has.
  AddBag(client);
  AddUnit(client);
  AddRewards(client);
  AddEquipment(client);
  AddLeader(client);
  AddBeast(client);
  AddMission(client);
  AddMail(client);
  AddFriend(client);
  AddGuild(client);

  // Where the player fights.
  AddStory(client);
  AddUnlock(client);
  AddTeam(client);
  AddHero(client);
  AddBattle(client);
  AddRoom(client);
  AddBiography(client);
  AddInstance(client);
  AddSearchGods(client);
  AddTower(client);
  AddExpedition(client);
  AddPvp(client);
  AddArena(client);
  AddSecretArea(client);

  // What is offered beside.
  AddActivity(client);
  AddGacha(client);
  AddPay(client);
  AddShop(client);
  AddRank(client);
  AddChat(client);
  AddComment(client);
  AddBoardGame(client);
  AddShooter(client);
  AddTutorial(client);
  AddCity(client);
  AddDebug(client);
}

}  // namespace vextor
