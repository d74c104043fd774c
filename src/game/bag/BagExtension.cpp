#include "game/bag/BagExtension.h"

#include "framework/network/Send.h"
#include "framework/windows/UIManager.h"
#include "game/bag/BagEnums.h"
#include "game/bag/BagTables.h"
#include "game/bag/ServerBagData.h"
#include "game/equipment/EquipmentMessages.h"
#include "game/hero/HeroMessages.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"

namespace vextor {

BagStep NextBagStep(int bagType) {
  if (bagType != HERO_BAG && bagType != EQUIP_BAG) return {};
  const summonerInfo& player = Mirror<ServerPlayerData>().playerData;
  const bool heroes = bagType == HERO_BAG;
  BagStep step{.extensions = heroes ? *player.herobag_extendtimes : *player.equipbag_extendtimes,
               .capacity = heroes ? ServerBagData::GetCurHeroBagCount() : ServerBagData::GetCurEquipBagCount()};

  for (const BagExtendTableData& row : Table<BagExtendDataSet>().BagExtendList) {
    if (row.bag_type != (heroes ? ETBAG_HERO : ETBAG_EQUIP)) continue;
    step.mostExtensions = row.max_level;
    if (step.extensions > 0 && (step.extensions < row.min || step.extensions > row.max)) continue;
    if (step.extensions < row.max_level) step.next = &row;
    break;
  }
  return step;
}

void GotoBuyExternBag(int bagType) {
  Windows().OpenEnforceWindow(EnforceWindowPage::BagextensionWindow, BagextensionWindowArgs{bagType});
}

void ShowHeroEquiBagExtendWarning(int bagType, WarningCalls calls) {
  Windows().OpenEnforceWindow(EnforceWindowPage::HeroEquiBagExtendWindow,
                              WarningHeroEquiBagExtendWindowArg{bagType, std::move(calls)});
}

void SendMsgBuyExtendHeroBag() { Send(GameMessage_CGExtendHeroBag{.playerguid = Mirror<ServerPlayerData>().guid()}); }
void SendMsgBuyExtendEquipBag() { Send(GameMessage_CGExtendEquipBag{.playerguid = Mirror<ServerPlayerData>().guid()}); }

}  // namespace vextor
