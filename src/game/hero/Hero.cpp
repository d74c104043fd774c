// What heroes add to the client.
#include "engine/lua/LuaClass.h"
#include "framework/Client.h"
#include "game/Game.h"
#include "game/hero/HeroArchiveTables.h"
#include "game/hero/HeroAwakeTables.h"
#include "game/hero/HeroFashionTables.h"
#include "game/hero/HeroMessages.h"
#include "game/hero/HeroNotices.h"
#include "game/hero/HeroTables.h"
#include "game/hero/ServerHeroData.h"
#include "game/hero/ui/HeroWidgets.h"
#include "game/hero/ui/TipHeroAndCardWindow.h"
#include "game/player/FetchChain.h"

namespace vextor {
namespace {

void ExportToScripts(Client& client) {
  client.Export<ServerDataManager>().Members<&ServerDataManager::heroData>();
  client.Export<HeroBase>()
      .Members<&HeroBase::GetGUID, &HeroBase::GetConfigId, &HeroBase::GetType, &HeroBase::GetNormalHeroGroupId,
               &HeroBase::GetLevel, &HeroBase::GetStar, &HeroBase::GetExp, &HeroBase::SetExpAndLv,
               &HeroBase::GetFashionId, &HeroBase::SetFashionId, &HeroBase::GetSkillIdList,
               &HeroBase::GetSkillIdByIndex, &HeroBase::GetAnabasisInstanceHeroBlood,
               &HeroBase::SetAnabasisInstanceHeroBlood, &HeroBase::SetSecretAreaHeroBlood,
               &HeroBase::GetSecretAreaHeroIsExplore>()
      .Property("heroMain", [](const HeroBase& unit) { return unit.heroMain; });
  client.Export<NormalHero>()
      .Members<&NormalHero::info, &NormalHero::Init, &NormalHero::GetBaseAttr, &NormalHero::IsAwake,
               &NormalHero::IsAssistHero, &NormalHero::BuildEquipFromBag, &NormalHero::BuildEquipFromInfo,
               &NormalHero::GetEquip, &NormalHero::GetArmor, &NormalHero::GetAccessory, &NormalHero::ContainRareEquip,
               &NormalHero::GetSuitPartCount, &NormalHero::GetAllSuitEffect, &NormalHero::OrderAsc,
               &NormalHero::OrderDes>()
      .Base<HeroBase>()
      .Constructor<HeroInfo>();
  client.Export<ServerHeroData>()
      .Members<&ServerHeroData::BuildAllHeroEquip, &ServerHeroData::GetNormalHeroList, &ServerHeroData::GetNormalHero,
               &ServerHeroData::GetNormalHeroLimtLvList, &ServerHeroData::GetNormalHeroCanJoinTeam,
               &ServerHeroData::SetNormalHero, &ServerHeroData::UpdataNormalHero, &ServerHeroData::AddNormalHero,
               &ServerHeroData::RemoveNormalHero, &ServerHeroData::GetLeaderHeroList, &ServerHeroData::GetLeaderHero,
               &ServerHeroData::GetLeaderHeroById, &ServerHeroData::ResetSort, &ServerHeroData::GetGodBeastList,
               &ServerHeroData::GetGodBeast, &ServerHeroData::GetGodBeastById, &ServerHeroData::GetHeroBaseByGuid,
               &ServerHeroData::GetAllHeroBase, &ServerHeroData::IsNewHero, &ServerHeroData::HaveNewHero,
               &ServerHeroData::AddNewHero, &ServerHeroData::RemoveNewHero, &ServerHeroData::ClearNewHero,
               &ServerHeroData::IsNewGodBeast, &ServerHeroData::HaveNewGodBeast, &ServerHeroData::AddNewGodBeast,
               &ServerHeroData::RemoveNewGodBeast, &ServerHeroData::ClearNewGodBeast,
               &ServerHeroData::GetCollectHeroList, &ServerHeroData::HasNormalHero, &ServerHeroData::IsNewHeroGroup,
               &ServerHeroData::GetDisplayHero, &ServerHeroData::ResetAnabasisAllHeroBlood>();
}

}  // namespace

void AddHero(Client& client) {
  client.Table<HeroDataSet>();
  client.Table<HeroAwakeDataSet>();
  client.Table<HeroCombineDataSet>();
  client.Table<HeroFashionDataSet>();
  client.Table<HeroAchivesDataSet>();
  client.Table<StrategyDataSet>();

  client.Messages(HeroMessages());

  client.Popup(EnforceWindowPage::TipHeroCardWindow, Make<TipHeroAndCardWindow>);
  AddHeroWidgets(client);

  OnFetched<GameMessage_GCFetchHeroInventoryRet>(client, ServerDataType::HeroData,
                                                 [](auto& reply) { Mirror().heroData->InitDataFromServer(reply); });
  OnFetched<GameMessage_GCFectchHeroCollectionRET>(client, ServerDataType::HeroCollection, [](auto& reply) {
    Mirror().heroData->InitCollectDataFromServer(reply.heroGroupId);
  });
  KeepFetched<GameMessage_GCGetFashionListRET>(client, ServerDataType::HeroSkinData);

  AddHeroNotices(client);

  ExportToScripts(client);
}

}  // namespace vextor
