#include "game/common/CommonEnum.h"

#include "engine/lua/LuaClass.h"
#include "framework/Client.h"

namespace vextor {

void ExportCommonEnum(Client& client) {
  using E = CommonEnum;
  client.Export<E>()
      .Members<&E::ExpLeaderType, &E::ExperienceType, &E::PhysicalStrength, &E::PrimaryCurrency,
               &E::SecondStageCurrency, &E::GoldType, &E::LightGoldType, &E::TowerGoldType, &E::TaskPoint, &E::PVCGold,
               &E::GachaType, &E::GSecretGoldType, &E::GodBeastExpType, &E::PVPGold, &E::FashionCurrency,
               &E::TicketType, &E::HeroCardType, &E::HeroPieceType, &E::ItemType, &E::FashionType, &E::GodBeastCarType,
               &E::GodBeastMaterialsType, &E::EquipCardType, &E::EquipLevelUpMaterType, &E::DropBoxType1,
               &E::DropBoxType2, &E::DropBoxType3, &E::DropBoxType4, &E::Portrait, &E::PortraitFrame, &E::ItemBuff,
               &E::ActivityCoin, &E::TypeToItemCof, &E::EquitToExpCof, &E::ExpId, &E::StaminaId, &E::Currency1Id,
               &E::Currency2Id, &E::GoldId, &E::LightGoldId, &E::TowerGold, &E::missionPoint, &E::PVCPoint,
               &E::NormalRaffle, &E::AdvancRaffle, &E::SecretAreaCurrency, &E::FriendPoint, &E::GodBeastExpCurrency,
               &E::PVPPoint, &E::FashionPoint, &E::GuildPoint, &E::AnabasisResetCard, &E::ArenaTicket,
               &E::PrimaryMaterials, &E::MiddleMaterials, &E::SeniorMaterials, &E::PrimaryEquipMater,
               &E::MiddleEquipMater, &E::SeniorEquipMater, &E::MiddleMaterialsCombine, &E::SeniorMaterialsCombine,
               &E::MiddleMaterialsSplit, &E::SeniorMaterialsSplit, &E::FixFieldOfView, &E::ActiveFieldOfView,
               &E::ConstChangeRate, &E::RIGHT_POS_START, &E::HEAL_BUFF, &E::BACK_TIME, &E::FixList, &E::ActiveList,
               &E::FixItemTypeList, &E::ActiveItemTypeList, &E::FixShowItemId>();
}

}  // namespace vextor
