/*
 * Reads how much of the run's currency the player holds, and raises a banner when a gain meets the
 * cap taken from the constants table.
 */
#include "game/secretarea/SecretMoney.h"

#include "framework/tables/LocalizedDataTool.h"
#include "game/bag/ItemSetMsgCtrl.h"
#include "game/common/CommonEnum.h"
#include "game/common/Prompt.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "game/secretarea/ServerSecretData.h"

namespace vextor {

int64_t GetPlayerSecretGold() { return Mirror<ServerPlayerData>().GetCurrenyCount(CommonEnum::SecretAreaCurrency); }

bool PromptMoneyCap(int64_t held, int64_t gain) {
  const int64_t space = ServerSecretData::secretarea_battle_money_limit() - held;
  // With a cap of 1000 and 900 held, a gain of 99 returns false, while 100 brings the banner that
  // names the remaining 100. A negative gain returns false even above the cap.
  if (gain < 0 || gain < space) return false;
  if (space <= 0) {
    ShowPromptByDesId("SECRETAREA_MONEY_MAX");
  } else {
    const auto money = ItemSetMsgCtrl::GetItemTableData(CommonEnum::SecretAreaCurrency);
    ShowPromptByDesId("SECRETAREA_CURRENCY_FULL",
                      {std::to_string(space), money ? LocalizedDataTool::GetString(money->name) : ""});
  }
  return true;
}

}  // namespace vextor
