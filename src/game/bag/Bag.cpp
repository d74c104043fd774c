// What the bag and its items add to the client.
#include "engine/lua/LuaClass.h"
#include "framework/Client.h"
#include "game/Game.h"
#include "game/bag/BagMessages.h"
#include "game/bag/BagTables.h"
#include "game/bag/DropTables.h"
#include "game/bag/Rewards.h"
#include "game/bag/ServerBagData.h"
#include "game/bag/ServerBuffData.h"
#include "game/bag/ui/ItemTipWindows.h"
#include "game/bag/ui/ItemWidgets.h"
#include "game/bag/ui/RewardWindows.h"
#include "game/hero/ServerHeroData.h"
#include "game/player/FetchChain.h"

namespace vextor {
namespace {

void ExportToScripts(Client& client) {
  client.Export<ServerDataManager>()
      .Members<&ServerDataManager::bagData, &ServerDataManager::serverBuffData>()
      .Function("AddReward", [](ServerDataManager&, const rewardsdata& reward) { AddReward(reward); })
      .Function("AddRewardInfo", [](ServerDataManager&, const rewardsInfo& rewards) { AddRewardInfo(rewards); })
      .Function("CheckHeroesBag", [](ServerDataManager&) { return CheckHeroesBag(); })
      .Function("CheckEquipsBag", [](ServerDataManager&) { return CheckEquipsBag(); });
  client.Export<ServerBagData>()
      .Members<&ServerBagData::GetItem, &ServerBagData::GetItemCount, &ServerBagData::HasItem, &ServerBagData::AddItem,
               &ServerBagData::SetItem, &ServerBagData::RemoveItem, &ServerBagData::GetAllEquip,
               &ServerBagData::GetEquip, &ServerBagData::UpdateEquip, &ServerBagData::RemoveEquip,
               &ServerBagData::GetSuitPartNum, &ServerBagData::HaveNewEquip, &ServerBagData::HaveNewPortrait,
               &ServerBagData::HaveNewPortraitFame, &ServerBagData::GetCurHeroBagCount,
               &ServerBagData::GetCurEquipBagCount>();
  client.Export<ServerBuffData>()
      .Members<&ServerBuffData::RequireData, &ServerBuffData::GetBuffInfoByGUID, &ServerBuffData::GetBuffInfoById,
               &ServerBuffData::infos>();
}

}  // namespace

void AddBag(Client& client) {
  client.Table<MaterialDataSet>();
  client.Table<BagExtendDataSet>();
  client.Table<DropDataSet>();
  client.Table<DropBuffDataSet>();

  client.Messages(BagMessages());

  client.Popup(EnforceWindowPage::TipItemWindow, Make<TipItemWindow>);
  client.Popup(EnforceWindowPage::TipFashionWindow, Make<TipFashionWindow>);
  client.Popup(EnforceWindowPage::RewardWarningWindow, Make<RewardWarningWindow>);
  client.Popup(EnforceWindowPage::BoxShowWarningWindow, Make<BoxShowWarningWindow>);
  AddItemWidgets(client);

  OnFetched<GameMessage_GCFetchBagRET>(client, ServerDataType::BagData, [](auto& reply) {
    Mirror().bagData->InitDataFromServer(reply.itemList);
    Mirror().heroData->BuildAllHeroEquip();
  });
  OnFetched<GameMessage_CGGetBuffListRET>(client, ServerDataType::BuffData,
                                          [](auto& reply) { Mirror().serverBuffData->SetInfos(reply.bufflist); });

  client.Notice(NoticeEnum::LNewEquipSuit,
                [](NoticeParam suit) { return Mirror().bagData->HaveEquipSuit(suit.first); });
  client.Notice(NoticeEnum::TBNewEquipType,
                [](NoticeParam type) { return Mirror().bagData->HaveEquipType(type.first); });
  client.Notice(NoticeEnum::LNewAllEquip, [](NoticeParam) { return Mirror().bagData->HaveNewEquip(); });
  client.Notice(NoticeEnum::LNewAllPortrait, [](NoticeParam) { return Mirror().bagData->HaveNewPortrait(); });
  client.Notice(NoticeEnum::LNewAllPortraitFrame, [](NoticeParam) { return Mirror().bagData->HaveNewPortraitFame(); });

  ExportToScripts(client);
}

}  // namespace vextor
