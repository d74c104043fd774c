#include "game/Game.h"

namespace vextor {

void AddGame(Client& client) {
  // Managers start in this order, so a subject stands after those that its managers need.
  AddCommon(client);
  AddSdk(client);
  AddUpdate(client);
  AddAccount(client);
  AddPlayer(client);
  AddBag(client);
  AddHero(client);
  AddLeader(client);
  AddBeast(client);
  AddEquipment(client);
  AddTeam(client);
  AddStory(client);
  AddUnlock(client);
  AddBiography(client);
  AddInstance(client);
  AddSearchGods(client);
  AddTower(client);
  AddExpedition(client);
  AddArena(client);
  AddPvp(client);
  AddRoom(client);
  AddSecretArea(client);
  AddGacha(client);
  AddShop(client);
  AddPay(client);
  AddMission(client);
  AddActivity(client);
  AddRank(client);
  AddMail(client);
  AddGuild(client);
  AddFriend(client);
  AddChat(client);
  AddTutorial(client);
  AddCity(client);
  AddBoardGame(client);
  AddShooter(client);
  AddBattle(client);
  AddDebug(client);
}

}  // namespace vextor
