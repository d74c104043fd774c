#include "game/hero/HeroMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

MessageFamily HeroMessages() {
  return Family<AttributesTypeEnum, AttributesAddType, HeroTypeEnum, HeroQuality, HeroFaction, HeroSpecialTypeEnum,
                NormalHeroSkillType, HeroLockType, OptEquipType, HeroBehaviorEnum, IntAbilityScore, FloatAbilityScore,
                HeroAttr, AttrData, HeroInfo, GameMessage_CGFetchHeroInventory, GameMessage_GCFetchHeroInventoryRet,
                GameMessage_CGFectchHeroCollection, GameMessage_GCFectchHeroCollectionRET, GameMessage_CGExtendHeroBag,
                GameMessage_GCExtendHeroBagRET, GameMessage_CGLockHero, GameMessage_GCLockHeroRET,
                GameMessage_CGChangeAssistHero, GameMessage_GCChangeAssistHeroRET, GameMessage_CGHeroLevelUp,
                GameMessage_GCHeroLevelUpRet, GameMessage_CGHeroStarUp, GameMessage_GCHeroStarUpRet,
                GameMessage_CGHeroAwake, GameMessage_GCHeroAwakeRET, GameMessage_CGHeroAwakeMaterialSynthesis,
                GameMessage_GCHeroAwakeMaterialSynthesisRET, GameMessage_CGHeroPieceCombine,
                GameMessage_GCHeroPieceCombineRET, GameMessage_CGReqCombineHero, GameMessage_GCReqCombineHeroRET,
                fashionlist, GameMessage_CGGetFashionList, GameMessage_GCGetFashionListRET, GameMessage_CGEquipFashion,
                GameMessage_GCEquipFashionRET>();
}

}  // namespace vextor
