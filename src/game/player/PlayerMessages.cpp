#include "game/player/PlayerMessages.h"

#include "framework/protocol/Family.h"
#include "game/player/ActionLogRecords.h"

namespace vextor {

MessageFamily PlayerMessages() {
  return Family<ClientAction, OddevenOpen, PortraitType, LogicManagerType, LogicManagerCycle, LogicManagerErrType,
                LogData_item, LogData_money, LogData_stamina, LogData_exp, LogData_hero, LogData_equip, LogData_fashion,
                LogData_buff, LogInfo, LogHeroInfo, BuyTimeInfo, BuyTimeInfoList, summonerInfo, attrRefresh,
                GameMessage_CGAttrRefresh, GameMessage_GCAttrRefresh, GameMessage_CGPlayerInfo,
                GameMessage_GCPlayerInfoRET, GameMessage_CGBuyStamina, GameMessage_GCBuyStaminaRET,
                GameMessage_CGAlterSummoner, GameMessage_GCAlterSummonerRET, GameMessage_CGAlterSummonerFrame,
                GameMessage_GCAlterSummonerFrameRET, GameMessage_CGSyncSummonerFrame,
                GameMessage_GCSyncSummonerFrameRET, GameMessage_CGGiftCode, GameMessage_GCGiftCodeRET,
                GameMessage_CGClientAction, GameMessage_GCClientActionRet, GameMessage_CGPlayerRename,
                GameMessage_GCPlayerRenameRET, GameMessage_CGGameSetting, GameMessage_GCGameSettingRET>();
}

}  // namespace vextor
