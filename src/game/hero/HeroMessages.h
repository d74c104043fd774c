// Owning heroes, making them stronger, making new ones, and dressing them.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/bag/ItemRecords.h"
#include "game/beast/BeastRecords.h"
#include "game/equipment/EquipmentRecords.h"
#include "game/hero/HeroEnums.h"
#include "game/hero/HeroRecords.h"
#include "game/leader/LeaderRecords.h"
#include "game/rewards/RewardRecords.h"

namespace vextor {

/// Asks for all the player's units.
struct GameMessage_CGFetchHeroInventory {
  static constexpr GameMessageDefine messageId{1451};
  Optional<1, int64_t> playerguid;
  Undeclared undeclared;
};

/// Every hero, guardian beast and leader; replaces those held.
struct GameMessage_GCFetchHeroInventoryRet {
  static constexpr GameMessageDefine messageId{1452};
  Optional<1, int32_t> result;
  Optional<2, int64_t> playerguid;
  Repeated<3, HeroInfo> heroes;
  Repeated<4, GodBeastInfo> godbeasts;
  Repeated<5, LeaderInfo> leaders;
  Undeclared undeclared;
};

/// Asks which heroes the player has ever owned.
struct GameMessage_CGFectchHeroCollection {
  static constexpr GameMessageDefine messageId{1825};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// The hero groups collected. It comes again when there is a new one.
struct GameMessage_GCFectchHeroCollectionRET {
  static constexpr GameMessageDefine messageId{1826};
  Optional<1, int32_t> result;
  Repeated<2, int32_t> heroGroupId;
  Undeclared undeclared;
};

/// Buys one more extension of the hero bag.
struct GameMessage_CGExtendHeroBag {
  static constexpr GameMessageDefine messageId{1509};
  static constexpr bool spends = true;
  Optional<1, int64_t> playerguid;
  Undeclared undeclared;
};

/// The bag is larger.
struct GameMessage_GCExtendHeroBagRET {
  static constexpr GameMessageDefine messageId{1510};
  Optional<1, int32_t> result;
  Optional<2, int32_t> bagnum;  // extensions bought so far
  Undeclared undeclared;
};

/// Locks a hero against being used as material, or unlocks it.
struct GameMessage_CGLockHero {
  static constexpr GameMessageDefine messageId{1789};
  Optional<1, int64_t> heroguid;
  Optional<2, int32_t> opttype;  // HeroLockType
  Undeclared undeclared;
};

/// The hero with its new lock.
struct GameMessage_GCLockHeroRET {
  static constexpr GameMessageDefine messageId{1790};
  Optional<1, int32_t> result;
  Optional<2, int32_t> opttype;  // HeroLockType
  Optional<3, HeroInfo> opthero;
  Undeclared undeclared;
};

/// Chooses the hero that friends may borrow.
struct GameMessage_CGChangeAssistHero {
  static constexpr GameMessageDefine messageId{1529};
  Optional<1, int64_t> heroGuid;
  Undeclared undeclared;
};

/// The new assist hero.
struct GameMessage_GCChangeAssistHeroRET {
  static constexpr GameMessageDefine messageId{1530};
  Optional<1, int32_t> result;
  Optional<2, int64_t> heroGuid;
  Optional<3, bool> bfirst;  // true: taken over without a notice
  Undeclared undeclared;
};

// Growth

/// Feeds heroes to a hero for experience.
struct GameMessage_CGHeroLevelUp {
  static constexpr GameMessageDefine messageId{1453};
  static constexpr bool spends = true;
  Optional<1, int64_t> levelupheroid;  // a guid
  Repeated<2, int64_t> feedheroes;     // guids, each once
  Optional<3, int32_t> optequiptype;   // OptEquipType
  Undeclared undeclared;
};

/// The hero has eaten.
struct GameMessage_GCHeroLevelUpRet {
  static constexpr GameMessageDefine messageId{1454};
  Optional<1, int32_t> result;
  Repeated<2, HeroInfo> feedheroes;    // consumed
  Optional<3, HeroInfo> opthero;       // as it is now
  Repeated<4, equipInfo> impactequip;  // what the consumed ones wore
  Optional<5, int32_t> optequiptype;   // OptEquipType: what became of that
  Undeclared undeclared;
};

/// Feeds heroes to a hero for a star.
struct GameMessage_CGHeroStarUp {
  static constexpr GameMessageDefine messageId{1455};
  static constexpr bool spends = true;
  Optional<1, int64_t> starupheroid;  // a guid
  Repeated<2, int64_t> feedheroes;    // guids, each once
  Optional<3, int32_t> optequiptype;  // OptEquipType
  Undeclared undeclared;
};

/// The hero has its star; the fields are those of GCHeroLevelUpRet.
struct GameMessage_GCHeroStarUpRet {
  static constexpr GameMessageDefine messageId{1456};
  Optional<1, int32_t> result;
  Repeated<2, HeroInfo> feedheroes;
  Optional<3, HeroInfo> opthero;
  Repeated<4, equipInfo> impactequip;
  Optional<5, int32_t> optequiptype;
  Undeclared undeclared;
};

/// Takes a hero's next awakening step.
struct GameMessage_CGHeroAwake {
  static constexpr GameMessageDefine messageId{1531};
  static constexpr bool spends = true;
  Optional<1, int64_t> heroguid;
  Undeclared undeclared;
};

/// The awakened hero, which takes the old one's place and may have another config_id.
struct GameMessage_GCHeroAwakeRET {
  static constexpr GameMessageDefine messageId{1532};
  Optional<1, int32_t> result;
  Optional<2, HeroInfo> hero;
  Repeated<3, itemInfo> items;  // new totals
  Optional<4, int32_t> awaketimes;
  Undeclared undeclared;
};

/// Makes awakening materials out of lesser ones.
struct GameMessage_CGHeroAwakeMaterialSynthesis {
  static constexpr GameMessageDefine messageId{1533};
  static constexpr bool spends = true;
  Optional<1, int32_t> synthesisid;  // a HeroAwakeMaterialDataTable row
  Optional<2, int32_t> num;          // how many times
  Undeclared undeclared;
};

/// The new totals of the materials.
struct GameMessage_GCHeroAwakeMaterialSynthesisRET {
  static constexpr GameMessageDefine messageId{1534};
  Optional<1, int32_t> result;
  Repeated<2, itemInfo> items;
  Undeclared undeclared;
};

// New heroes

/// Makes a hero out of its pieces.
struct GameMessage_CGHeroPieceCombine {
  static constexpr GameMessageDefine messageId{1487};
  static constexpr bool spends = true;
  Optional<1, int32_t> combineId;  // the piece's item id, a HeroPieceTableData row
  Undeclared undeclared;
};

/// The hero made.
struct GameMessage_GCHeroPieceCombineRET {
  static constexpr GameMessageDefine messageId{1488};
  Optional<1, int32_t> result;
  Repeated<2, itemInfo> items;  // new totals
  Optional<3, HeroInfo> hero;
  Undeclared undeclared;
};

/// Makes a hero out of other heroes, by a recipe.
struct GameMessage_CGReqCombineHero {
  static constexpr GameMessageDefine messageId{1743};
  static constexpr bool spends = true;
  Optional<1, int32_t> combineid;     // a HeroCombineTableData row
  Repeated<2, int64_t> feedheroes;    // guids, in the order of the recipe's slots
  Optional<3, int32_t> optequiptype;  // OptEquipType
  Undeclared undeclared;
};

/// The recipe's outcome.
struct GameMessage_GCReqCombineHeroRET {
  static constexpr GameMessageDefine messageId{1744};
  Optional<1, int32_t> result;
  Repeated<2, HeroInfo> feedheroes;    // consumed
  Optional<3, rewardsdata> rewards;    // the new hero is among the normal ones
  Repeated<4, equipInfo> impactequip;  // what the consumed ones wore
  Optional<5, int32_t> optequiptype;   // OptEquipType: what became of that
  Undeclared undeclared;
};

// Skins

/// The skins that the player owns for one hero group.
struct fashionlist {
  Optional<1, int32_t> heroid;     // the group
  Repeated<2, itemInfo> fashions;  // an item's id is its skin's
  Undeclared undeclared;
};

/// Asks for the skins of one hero group, or with two zeros for all.
struct GameMessage_CGGetFashionList {
  static constexpr GameMessageDefine messageId{1235};
  Required<1, int32_t> heroid;    // the group
  Required<3, int32_t> herotype;  // HeroTypeEnum
  Undeclared undeclared;
};

/// The skins owned.
struct GameMessage_GCGetFashionListRET {
  static constexpr GameMessageDefine messageId{1236};
  Required<1, int32_t> result;
  Repeated<2, fashionlist> herofashion;
  Undeclared undeclared;
};

/// Puts a skin on a unit.
struct GameMessage_CGEquipFashion {
  static constexpr GameMessageDefine messageId{1233};
  Required<1, int32_t> fashionid;
  Required<2, int64_t> heroguid;
  Required<3, int32_t> herotype;  // HeroTypeEnum of the wearer
  Undeclared undeclared;
};

/// The skin now worn; without one nothing has changed.
struct GameMessage_GCEquipFashionRET {
  static constexpr GameMessageDefine messageId{1234};
  Required<1, int32_t> result;
  Optional<2, itemInfo> fashion;
  Undeclared undeclared;
};

MessageFamily HeroMessages();

}  // namespace vextor
