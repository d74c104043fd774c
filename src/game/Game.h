// The doors of the game's subjects. Each says, in the file named after its subject, what that adds to the client.
#pragma once

namespace vextor {

class Client;

/// Opens all the doors.
void AddGame(Client& client);

void AddCommon(Client& client);
void AddSdk(Client& client);
void AddUpdate(Client& client);
void AddAccount(Client& client);
void AddPlayer(Client& client);
void AddHero(Client& client);
void AddLeader(Client& client);
void AddBeast(Client& client);
void AddEquipment(Client& client);
void AddBag(Client& client);
void AddTeam(Client& client);
void AddStory(Client& client);
void AddUnlock(Client& client);
void AddBiography(Client& client);
void AddInstance(Client& client);
void AddSearchGods(Client& client);
void AddTower(Client& client);
void AddExpedition(Client& client);
void AddArena(Client& client);
void AddPvp(Client& client);
void AddRoom(Client& client);
void AddSecretArea(Client& client);
void AddGacha(Client& client);
void AddShop(Client& client);
void AddPay(Client& client);
void AddMission(Client& client);
void AddActivity(Client& client);
void AddRank(Client& client);
void AddMail(Client& client);
void AddGuild(Client& client);
void AddFriend(Client& client);
void AddChat(Client& client);
void AddTutorial(Client& client);
void AddCity(Client& client);
void AddBoardGame(Client& client);
void AddShooter(Client& client);
void AddBattle(Client& client);
void AddDebug(Client& client);

}  // namespace vextor
