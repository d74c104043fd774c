// Item types, item ids and a few other numbers that code and scripts know by name.
#pragma once

#include <array>
#include <string_view>

namespace vextor {

class Client;

struct CommonEnum {
  // Item types.
  static constexpr int ExpLeaderType = 10;
  static constexpr int ExperienceType = 11;
  static constexpr int PhysicalStrength = 12;
  static constexpr int PrimaryCurrency = 13;
  static constexpr int SecondStageCurrency = 14;
  static constexpr int GoldType = 15;
  static constexpr int LightGoldType = 16;
  static constexpr int TowerGoldType = 17;
  static constexpr int TaskPoint = 18;
  static constexpr int PVCGold = 19;
  static constexpr int GachaType = 20;
  static constexpr int GSecretGoldType = 21;
  static constexpr int GodBeastExpType = 23;
  static constexpr int PVPGold = 24;
  static constexpr int FashionCurrency = 25;
  static constexpr int TicketType = 30;
  static constexpr int HeroCardType = 40;
  static constexpr int HeroPieceType = 41;
  static constexpr int ItemType = 42;
  static constexpr int FashionType = 43;
  static constexpr int GodBeastCarType = 45;
  static constexpr int GodBeastMaterialsType = 46;
  static constexpr int EquipCardType = 50;
  static constexpr int EquipLevelUpMaterType = 52;
  static constexpr int DropBoxType1 = 60;
  static constexpr int DropBoxType2 = 61;
  static constexpr int DropBoxType3 = 62;
  static constexpr int DropBoxType4 = 63;
  static constexpr int Portrait = 64;
  static constexpr int PortraitFrame = 65;
  static constexpr int ItemBuff = 70;
  static constexpr int ActivityCoin = 72;

  static constexpr int TypeToItemCof = 1'000'000;  ///< an item's id divided by this is its type
  static constexpr int EquitToExpCof = 1000;

  // Item ids.
  static constexpr int ExpId = 11'000'000;
  static constexpr int StaminaId = 12'000'000;
  static constexpr int Currency1Id = 13'000'000;
  static constexpr int Currency2Id = 14'000'000;
  static constexpr int GoldId = 15'000'000;
  static constexpr int LightGoldId = 16'000'000;
  static constexpr int TowerGold = 17'000'000;
  static constexpr int missionPoint = 18'000'000;
  static constexpr int PVCPoint = 19'000'000;
  static constexpr int NormalRaffle = 20'000'001;
  static constexpr int AdvancRaffle = 20'000'002;
  static constexpr int SecretAreaCurrency = 21'000'000;
  static constexpr int FriendPoint = 22'000'000;
  static constexpr int GodBeastExpCurrency = 23'000'000;
  static constexpr int PVPPoint = 24'000'000;
  static constexpr int FashionPoint = 25'000'000;
  static constexpr int GuildPoint = 26'000'000;
  static constexpr int AnabasisResetCard = 30'000'003;
  static constexpr int ArenaTicket = 30'000'004;
  static constexpr int PrimaryMaterials = 46'001'001;
  static constexpr int MiddleMaterials = 46'001'002;
  static constexpr int SeniorMaterials = 46'001'003;
  static constexpr int PrimaryEquipMater = 52'000'000;
  static constexpr int MiddleEquipMater = 52'000'001;
  static constexpr int SeniorEquipMater = 52'000'002;

  // Ways to convert the guardian beasts' materials.
  static constexpr int MiddleMaterialsCombine = 1;
  static constexpr int SeniorMaterialsCombine = 2;
  static constexpr int MiddleMaterialsSplit = 3;
  static constexpr int SeniorMaterialsSplit = 4;

  static constexpr int FixFieldOfView = 60;
  static constexpr int ActiveFieldOfView = 30;
  static constexpr int ConstChangeRate = 5;
  static constexpr int RIGHT_POS_START = 7;
  static constexpr int HEAL_BUFF = 10019;
  static constexpr float BACK_TIME = 1.5f;
  static constexpr std::string_view FixList = "FixList";
  static constexpr std::string_view ActiveList = "ActiveList";

  // The two rows of rewards on a result screen.
  static constexpr std::array FixItemTypeList{GoldType, PhysicalStrength, SecondStageCurrency, GodBeastExpType};
  static constexpr std::array ActiveItemTypeList{
      GSecretGoldType,       PrimaryCurrency, TowerGoldType, PVCGold,    HeroCardType,    EquipCardType, ItemType,
      GodBeastMaterialsType, HeroPieceType,   GachaType,     TicketType, GodBeastCarType, PVPGold,       ActivityCoin};
  static constexpr std::array FixShowItemId{PrimaryMaterials, MiddleMaterials, SeniorMaterials, GoldId};
};

void ExportCommonEnum(Client& client);

}  // namespace vextor
