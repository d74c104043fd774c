// What the bag and its items add to the client.
#include "framework/Client.h"
#include "game/Game.h"
#include "game/bag/BagExports.h"
#include "game/bag/BagMessages.h"
#include "game/bag/BagTables.h"
#include "game/bag/DropTables.h"
#include "game/bag/ServerBagData.h"
#include "game/bag/ServerBuffData.h"
#include "game/bag/ui/BagWindows.h"
#include "game/bag/ui/HeroEquiReplaceWindow.h"
#include "game/bag/ui/ItemTipWindows.h"
#include "game/bag/ui/ItemWidgets.h"
#include "game/bag/ui/RewardWindows.h"
#include "game/hero/ServerHeroData.h"
#include "game/player/FetchChain.h"

namespace vextor {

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

  client.Popup(EnforceWindowPage::BagextensionWindow, Make<BagextensionWindow>);
  client.Popup(EnforceWindowPage::HeroEquiBagExtendWindow, Make<HeroEquiBagExtendWindow>);
  client.Popup(EnforceWindowPage::HeroEquiReplaceWindow, Make<HeroEquiReplaceWindow>);

  client.Notice(NoticeEnum::LNewEquipSuit,
                [](NoticeParam suit) { return Mirror().bagData->HaveEquipSuit(suit.first); });
  client.Notice(NoticeEnum::TBNewEquipType,
                [](NoticeParam type) { return Mirror().bagData->HaveEquipType(type.first); });
  client.Notice(NoticeEnum::LNewAllEquip, [](NoticeParam) { return Mirror().bagData->HaveNewEquip(); });
  client.Notice(NoticeEnum::LNewAllPortrait, [](NoticeParam) { return Mirror().bagData->HaveNewPortrait(); });
  client.Notice(NoticeEnum::LNewAllPortraitFrame, [](NoticeParam) { return Mirror().bagData->HaveNewPortraitFame(); });

  ExportBag(client);
}

}  // namespace vextor
