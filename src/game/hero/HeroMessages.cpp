#include "game/hero/HeroMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

MessageFamily HeroMessages() {
  return Family<AttributesAddType, AttributesTypeEnum, HeroBehaviorEnum, HeroFaction, HeroLockType, HeroQuality,
                HeroSpecialTypeEnum, HeroTypeEnum, NormalHeroSkillType, OptEquipType, AttrData, FloatAbilityScore,
                IntAbilityScore, HeroAttr, HeroInfo, GameMessage_CGEquipFashion, GameMessage_GCEquipFashionRET,
                GameMessage_CGGetFashionList, fashionlist, GameMessage_GCGetFashionListRET,
                GameMessage_CGFetchHeroInventory, GameMessage_GCFetchHeroInventoryRet, GameMessage_CGHeroLevelUp,
                GameMessage_GCHeroLevelUpRet, GameMessage_CGHeroStarUp, GameMessage_GCHeroStarUpRet,
                GameMessage_CGHeroPieceCombine, GameMessage_GCHeroPieceCombineRET, GameMessage_CGExtendHeroBag,
                GameMessage_GCExtendHeroBagRET, GameMessage_CGChangeAssistHero, GameMessage_GCChangeAssistHeroRET,
                GameMessage_CGHeroAwake, GameMessage_GCHeroAwakeRET, GameMessage_CGHeroAwakeMaterialSynthesis,
                GameMessage_GCHeroAwakeMaterialSynthesisRET, GameMessage_CGReqCombineHero,
                GameMessage_GCReqCombineHeroRET, GameMessage_CGLockHero, GameMessage_GCLockHeroRET,
                GameMessage_CGFectchHeroCollection, GameMessage_GCFectchHeroCollectionRET>();
}

}  // namespace vextor
