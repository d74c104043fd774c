// The player's state and the small requests about the account itself.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/bag/ItemRecords.h"
#include "game/beast/BeastRecords.h"
#include "game/hero/HeroRecords.h"
#include "game/leader/LeaderRecords.h"
#include "game/player/PlayerEnums.h"
#include "game/player/PlayerRecords.h"
#include "game/rewards/RewardRecords.h"
#include "game/team/TeamRecords.h"

namespace vextor {

/// Never sent: changes of the player come unasked.
struct GameMessage_CGAttrRefresh {
  static constexpr GameMessageDefine messageId{1099};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// The player has changed. This is how currencies, level and stamina arrive after almost any request.
struct GameMessage_GCAttrRefresh {
  static constexpr GameMessageDefine messageId{1100};
  Optional<1, attrRefresh> attr;
  Undeclared undeclared;
};

/// Would ask for the player's whole state. The client never sends it.
struct GameMessage_CGPlayerInfo {
  static constexpr GameMessageDefine messageId{1503};
  Optional<1, int64_t> playerguid;
  Undeclared undeclared;
};

/// The player's whole state, which replaces account, heroes, beasts and bag.
struct GameMessage_GCPlayerInfoRET {
  static constexpr GameMessageDefine messageId{1504};
  Optional<1, int32_t> result;
  Optional<2, summonerInfo> summonerinfo;
  Repeated<3, HeroInfo> heroes;
  Repeated<4, GodBeastInfo> godbeasts;
  Repeated<5, LeaderInfo> leaders;  // merged into those held
  Repeated<6, itemInfo> itemList;
  Repeated<7, TeamInfo> team_info_list;  // not applied
  Undeclared undeclared;
};

/// Buys one batch of stamina or of another resource of the quick-purchase window.
struct GameMessage_CGBuyStamina {
  static constexpr GameMessageDefine messageId{1033};
  static constexpr bool spends = true;
  Required<1, int32_t> itemid;  // 12000000 for stamina
  Undeclared undeclared;
};

/// The purchase is made. Stamina and purchase counts follow in a GCAttrRefresh.
struct GameMessage_GCBuyStaminaRET {
  static constexpr GameMessageDefine messageId{1034};
  Required<1, int32_t> result;
  Repeated<2, itemInfo> items;  // new totals
  Undeclared undeclared;
};

/// Chooses the player's portrait.
struct GameMessage_CGAlterSummoner {
  static constexpr GameMessageDefine messageId{1173};
  Optional<1, int32_t> portrait;  // item id
  Undeclared undeclared;
};

/// Accepts the portrait, which itself follows in a GCAttrRefresh.
struct GameMessage_GCAlterSummonerRET {
  static constexpr GameMessageDefine messageId{1174};
  Optional<1, int32_t> result;
  Undeclared undeclared;
};

/// Chooses the portrait's frame.
struct GameMessage_CGAlterSummonerFrame {
  static constexpr GameMessageDefine messageId{1175};
  Optional<1, int32_t> portraitframe;  // item id
  Undeclared undeclared;
};

/// Accepts the frame, which itself follows in a GCAttrRefresh.
struct GameMessage_GCAlterSummonerFrameRET {
  static constexpr GameMessageDefine messageId{1176};
  Optional<1, int32_t> result;
  Undeclared undeclared;
};

/// Never sent: the loss of a portrait comes unasked.
struct GameMessage_CGSyncSummonerFrame {
  static constexpr GameMessageDefine messageId{1177};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// Portraits and frames that the player has lost.
struct GameMessage_GCSyncSummonerFrameRET {
  static constexpr GameMessageDefine messageId{1178};
  Optional<1, int32_t> result;
  Repeated<2, int32_t> portrait;  // item ids; one of each leaves the bag
  Undeclared undeclared;
};

/// Redeems a gift code.
struct GameMessage_CGGiftCode {
  static constexpr GameMessageDefine messageId{1195};
  Optional<1, std::string> activecode;  // ASCII letters and digits
  Undeclared undeclared;
};

/// What the code gave.
struct GameMessage_GCGiftCodeRET {
  static constexpr GameMessageDefine messageId{1196};
  Optional<1, int32_t> result;
  Optional<2, rewardsdata> rewards;
  Undeclared undeclared;
};

/// Tells the server of something that the player did in the client alone.
struct GameMessage_CGClientAction {
  static constexpr GameMessageDefine messageId{1849};
  Optional<1, ClientAction> action;
  Optional<2, int32_t> param;
  Undeclared undeclared;
};

/// Acknowledges the action. Nobody listens.
struct GameMessage_GCClientActionRet {
  static constexpr GameMessageDefine messageId{1850};
  Optional<1, int32_t> result;
  Undeclared undeclared;
};

// Known to the server, not used by the client

/// Renames the player.
struct GameMessage_CGPlayerRename {
  static constexpr GameMessageDefine messageId{1913};
  static constexpr bool spends = true;
  Optional<1, std::string> newname;
  Undeclared undeclared;
};

/// Whether the name was accepted.
struct GameMessage_GCPlayerRenameRET {
  static constexpr GameMessageDefine messageId{1914};
  Optional<1, int32_t> result;
  Undeclared undeclared;
};

/// Stores a setting on the server.
struct GameMessage_CGGameSetting {
  static constexpr GameMessageDefine messageId{1243};
  Optional<1, int32_t> setting;
  Undeclared undeclared;
};

/// Whether the setting was stored.
struct GameMessage_GCGameSettingRET {
  static constexpr GameMessageDefine messageId{1244};
  Optional<1, int32_t> result;
  Undeclared undeclared;
};

MessageFamily PlayerMessages();

}  // namespace vextor
