// The messages of player.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/bag/ItemRecords.h"
#include "game/bag/RewardRecords.h"
#include "game/beast/BeastRecords.h"
#include "game/hero/HeroRecords.h"
#include "game/leader/LeaderRecords.h"
#include "game/player/PlayerEnums.h"
#include "game/player/PlayerRecords.h"
#include "game/team/TeamRecords.h"

namespace vextor {

struct GameMessage_CGBuyStamina {
  static constexpr GameMessageDefine messageId{1033};
  Required<1, int32_t> itemid;
  Undeclared undeclared;
};

struct GameMessage_GCBuyStaminaRET {
  static constexpr GameMessageDefine messageId{1034};
  Required<1, int32_t> result;
  Repeated<2, itemInfo> items;
  Undeclared undeclared;
};

struct GameMessage_CGAttrRefresh {
  static constexpr GameMessageDefine messageId{1099};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_GCAttrRefresh {
  static constexpr GameMessageDefine messageId{1100};
  Optional<1, attrRefresh> attr;
  Undeclared undeclared;
};

struct GameMessage_CGAlterSummoner {
  static constexpr GameMessageDefine messageId{1173};
  Optional<1, int32_t> portrait;
  Undeclared undeclared;
};

struct GameMessage_GCAlterSummonerRET {
  static constexpr GameMessageDefine messageId{1174};
  Optional<1, int32_t> result;
  Undeclared undeclared;
};

struct GameMessage_CGAlterSummonerFrame {
  static constexpr GameMessageDefine messageId{1175};
  Optional<1, int32_t> portraitframe;
  Undeclared undeclared;
};

struct GameMessage_GCAlterSummonerFrameRET {
  static constexpr GameMessageDefine messageId{1176};
  Optional<1, int32_t> result;
  Undeclared undeclared;
};

struct GameMessage_CGSyncSummonerFrame {
  static constexpr GameMessageDefine messageId{1177};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_GCSyncSummonerFrameRET {
  static constexpr GameMessageDefine messageId{1178};
  Optional<1, int32_t> result;
  Repeated<2, int32_t> portrait;
  Undeclared undeclared;
};

struct GameMessage_CGGiftCode {
  static constexpr GameMessageDefine messageId{1195};
  Optional<1, std::string> activecode;
  Undeclared undeclared;
};

struct GameMessage_GCGiftCodeRET {
  static constexpr GameMessageDefine messageId{1196};
  Optional<1, int32_t> result;
  Optional<2, rewardsdata> rewards;
  Undeclared undeclared;
};

struct GameMessage_CGGameSetting {
  static constexpr GameMessageDefine messageId{1243};
  Optional<1, int32_t> setting;
  Undeclared undeclared;
};

struct GameMessage_GCGameSettingRET {
  static constexpr GameMessageDefine messageId{1244};
  Optional<1, int32_t> result;
  Undeclared undeclared;
};

struct GameMessage_CGPlayerInfo {
  static constexpr GameMessageDefine messageId{1503};
  Optional<1, int64_t> playerguid;
  Undeclared undeclared;
};

struct GameMessage_GCPlayerInfoRET {
  static constexpr GameMessageDefine messageId{1504};
  Optional<1, int32_t> result;
  Optional<2, summonerInfo> summonerinfo;
  Repeated<3, HeroInfo> heroes;
  Repeated<4, GodBeastInfo> godbeasts;
  Repeated<5, LeaderInfo> leaders;
  Repeated<6, itemInfo> itemList;
  Repeated<7, TeamInfo> team_info_list;
  Undeclared undeclared;
};

struct GameMessage_CGClientAction {
  static constexpr GameMessageDefine messageId{1849};
  Optional<1, ClientAction> action;
  Optional<2, int32_t> param;
  Undeclared undeclared;
};

struct GameMessage_GCClientActionRet {
  static constexpr GameMessageDefine messageId{1850};
  Optional<1, int32_t> result;
  Undeclared undeclared;
};

struct GameMessage_CGEnterUnlockSwitch {
  static constexpr GameMessageDefine messageId{1911};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_GCEnterUnlockSwitchRET {
  static constexpr GameMessageDefine messageId{1912};
  Optional<1, int32_t> result;
  Repeated<2, int32_t> enterunlockid;
  Repeated<3, int32_t> enterunlockswitch;
  Undeclared undeclared;
};

struct GameMessage_CGPlayerRename {
  static constexpr GameMessageDefine messageId{1913};
  Optional<1, std::string> newname;
  Undeclared undeclared;
};

struct GameMessage_GCPlayerRenameRET {
  static constexpr GameMessageDefine messageId{1914};
  Optional<1, int32_t> result;
  Undeclared undeclared;
};

MessageFamily PlayerMessages();

}  // namespace vextor
