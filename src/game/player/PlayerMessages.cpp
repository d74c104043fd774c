#include "game/player/PlayerMessages.h"

#include "framework/protocol/Family.h"
#include "game/player/ActionLogRecords.h"

namespace vextor {

MessageFamily PlayerMessages() {
  return Family<LogicManagerCycle, LogicManagerErrType, LogicManagerType, ClientAction, OddevenOpen, PortraitType,
                LogData_buff, LogData_equip, LogData_exp, LogData_fashion, LogData_hero, LogData_item, LogData_money,
                LogData_stamina, LogHeroInfo, LogInfo, BuyTimeInfo, BuyTimeInfoList, attrRefresh, summonerInfo,
                GameMessage_CGBuyStamina, GameMessage_GCBuyStaminaRET, GameMessage_CGAttrRefresh,
                GameMessage_GCAttrRefresh, GameMessage_CGAlterSummoner, GameMessage_GCAlterSummonerRET,
                GameMessage_CGAlterSummonerFrame, GameMessage_GCAlterSummonerFrameRET, GameMessage_CGSyncSummonerFrame,
                GameMessage_GCSyncSummonerFrameRET, GameMessage_CGGiftCode, GameMessage_GCGiftCodeRET,
                GameMessage_CGGameSetting, GameMessage_GCGameSettingRET, GameMessage_CGPlayerInfo,
                GameMessage_GCPlayerInfoRET, GameMessage_CGClientAction, GameMessage_GCClientActionRet,
                GameMessage_CGEnterUnlockSwitch, GameMessage_GCEnterUnlockSwitchRET, GameMessage_CGPlayerRename,
                GameMessage_GCPlayerRenameRET>();
}

}  // namespace vextor
