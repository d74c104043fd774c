// The messages of hero.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/bag/ItemRecords.h"
#include "game/bag/RewardRecords.h"
#include "game/beast/BeastRecords.h"
#include "game/equipment/EquipmentRecords.h"
#include "game/hero/HeroEnums.h"
#include "game/hero/HeroRecords.h"
#include "game/leader/LeaderRecords.h"

namespace vextor {

struct GameMessage_CGEquipFashion {
  static constexpr GameMessageDefine messageId{1233};
  Required<1, int32_t> fashionid;
  Required<2, int64_t> heroguid;
  Required<3, int32_t> herotype;
  Undeclared undeclared;
};

struct GameMessage_GCEquipFashionRET {
  static constexpr GameMessageDefine messageId{1234};
  Required<1, int32_t> result;
  Optional<2, itemInfo> fashion;
  Undeclared undeclared;
};

struct GameMessage_CGGetFashionList {
  static constexpr GameMessageDefine messageId{1235};
  Required<1, int32_t> heroid;
  Required<3, int32_t> herotype;
  Undeclared undeclared;
};

struct fashionlist {
  Optional<1, int32_t> heroid;
  Repeated<2, itemInfo> fashions;
  Undeclared undeclared;
};

struct GameMessage_GCGetFashionListRET {
  static constexpr GameMessageDefine messageId{1236};
  Required<1, int32_t> result;
  Repeated<2, fashionlist> herofashion;
  Undeclared undeclared;
};

struct GameMessage_CGFetchHeroInventory {
  static constexpr GameMessageDefine messageId{1451};
  Optional<1, int64_t> playerguid;
  Undeclared undeclared;
};

struct GameMessage_GCFetchHeroInventoryRet {
  static constexpr GameMessageDefine messageId{1452};
  Optional<1, int32_t> result;
  Optional<2, int64_t> playerguid;
  Repeated<3, HeroInfo> heroes;
  Repeated<4, GodBeastInfo> godbeasts;
  Repeated<5, LeaderInfo> leaders;
  Undeclared undeclared;
};

struct GameMessage_CGHeroLevelUp {
  static constexpr GameMessageDefine messageId{1453};
  Optional<1, int64_t> levelupheroid;
  Repeated<2, int64_t> feedheroes;
  Optional<3, int32_t> optequiptype;
  Undeclared undeclared;
};

struct GameMessage_GCHeroLevelUpRet {
  static constexpr GameMessageDefine messageId{1454};
  Optional<1, int32_t> result;
  Repeated<2, HeroInfo> feedheroes;
  Optional<3, HeroInfo> opthero;
  Repeated<4, equipInfo> impactequip;
  Optional<5, int32_t> optequiptype;
  Undeclared undeclared;
};

struct GameMessage_CGHeroStarUp {
  static constexpr GameMessageDefine messageId{1455};
  Optional<1, int64_t> starupheroid;
  Repeated<2, int64_t> feedheroes;
  Optional<3, int32_t> optequiptype;
  Undeclared undeclared;
};

struct GameMessage_GCHeroStarUpRet {
  static constexpr GameMessageDefine messageId{1456};
  Optional<1, int32_t> result;
  Repeated<2, HeroInfo> feedheroes;
  Optional<3, HeroInfo> opthero;
  Repeated<4, equipInfo> impactequip;
  Optional<5, int32_t> optequiptype;
  Undeclared undeclared;
};

struct GameMessage_CGHeroPieceCombine {
  static constexpr GameMessageDefine messageId{1487};
  Optional<1, int32_t> combineId;
  Undeclared undeclared;
};

struct GameMessage_GCHeroPieceCombineRET {
  static constexpr GameMessageDefine messageId{1488};
  Optional<1, int32_t> result;
  Repeated<2, itemInfo> items;
  Optional<3, HeroInfo> hero;
  Undeclared undeclared;
};

struct GameMessage_CGExtendHeroBag {
  static constexpr GameMessageDefine messageId{1509};
  Optional<1, int64_t> playerguid;
  Undeclared undeclared;
};

struct GameMessage_GCExtendHeroBagRET {
  static constexpr GameMessageDefine messageId{1510};
  Optional<1, int32_t> result;
  Optional<2, int32_t> bagnum;
  Undeclared undeclared;
};

struct GameMessage_CGChangeAssistHero {
  static constexpr GameMessageDefine messageId{1529};
  Optional<1, int64_t> heroGuid;
  Undeclared undeclared;
};

struct GameMessage_GCChangeAssistHeroRET {
  static constexpr GameMessageDefine messageId{1530};
  Optional<1, int32_t> result;
  Optional<2, int64_t> heroGuid;
  Optional<3, bool> bfirst;
  Undeclared undeclared;
};

struct GameMessage_CGHeroAwake {
  static constexpr GameMessageDefine messageId{1531};
  Optional<1, int64_t> heroguid;
  Undeclared undeclared;
};

struct GameMessage_GCHeroAwakeRET {
  static constexpr GameMessageDefine messageId{1532};
  Optional<1, int32_t> result;
  Optional<2, HeroInfo> hero;
  Repeated<3, itemInfo> items;
  Optional<4, int32_t> awaketimes;
  Undeclared undeclared;
};

struct GameMessage_CGHeroAwakeMaterialSynthesis {
  static constexpr GameMessageDefine messageId{1533};
  Optional<1, int32_t> synthesisid;
  Optional<2, int32_t> num;
  Undeclared undeclared;
};

struct GameMessage_GCHeroAwakeMaterialSynthesisRET {
  static constexpr GameMessageDefine messageId{1534};
  Optional<1, int32_t> result;
  Repeated<2, itemInfo> items;
  Undeclared undeclared;
};

struct GameMessage_CGReqCombineHero {
  static constexpr GameMessageDefine messageId{1743};
  Optional<1, int32_t> combineid;
  Repeated<2, int64_t> feedheroes;
  Optional<3, int32_t> optequiptype;
  Undeclared undeclared;
};

struct GameMessage_GCReqCombineHeroRET {
  static constexpr GameMessageDefine messageId{1744};
  Optional<1, int32_t> result;
  Repeated<2, HeroInfo> feedheroes;
  Optional<3, rewardsdata> rewards;
  Repeated<4, equipInfo> impactequip;
  Optional<5, int32_t> optequiptype;
  Undeclared undeclared;
};

struct GameMessage_CGLockHero {
  static constexpr GameMessageDefine messageId{1789};
  Optional<1, int64_t> heroguid;
  Optional<2, int32_t> opttype;
  Undeclared undeclared;
};

struct GameMessage_GCLockHeroRET {
  static constexpr GameMessageDefine messageId{1790};
  Optional<1, int32_t> result;
  Optional<2, int32_t> opttype;
  Optional<3, HeroInfo> opthero;
  Undeclared undeclared;
};

struct GameMessage_CGFectchHeroCollection {
  static constexpr GameMessageDefine messageId{1825};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct GameMessage_GCFectchHeroCollectionRET {
  static constexpr GameMessageDefine messageId{1826};
  Optional<1, int32_t> result;
  Repeated<2, int32_t> heroGroupId;
  Undeclared undeclared;
};

MessageFamily HeroMessages();

}  // namespace vextor
