#include "game/hero/HeroRequests.h"

#include "framework/network/Send.h"
#include "game/hero/HeroMessages.h"
#include "game/hero/ServerHeroSkinData.h"
#include "game/player/MirrorOverride.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "game/unit/ServerHeroData.h"
#include "game/unit/UnitRequests.h"

namespace vextor {

void SendMsgSetAssistHero(int64_t guid) {
  if (OverriddenOnMirror<SendMsgSetAssistHero>(guid)) return;
  Send(GameMessage_CGChangeAssistHero{.heroGuid = guid});
}

void SendMsgSetLockHero(int64_t guid, int opt) {
  if (OverriddenOnMirror<SendMsgSetLockHero>(guid, opt)) return;
  Send(GameMessage_CGLockHero{.heroguid = guid, .opttype = opt});
}

void SendMsgHeroLvUp(int64_t heroGuid, const std::vector<int64_t>& feedHeros, int optEquipType) {
  if (OverriddenOnMirror<SendMsgHeroLvUp>(heroGuid, feedHeros, optEquipType)) return;
  Send(GameMessage_CGHeroLevelUp{
      .levelupheroid = heroGuid, .feedheroes = CheckRepetitionGUID(feedHeros), .optequiptype = optEquipType});
}

void SendMsgHeroStarUp(int64_t heroGuid, const std::vector<int64_t>& feedHeros, int optEquipType) {
  if (OverriddenOnMirror<SendMsgHeroStarUp>(heroGuid, feedHeros, optEquipType)) return;
  Send(GameMessage_CGHeroStarUp{
      .starupheroid = heroGuid, .feedheroes = CheckRepetitionGUID(feedHeros), .optequiptype = optEquipType});
}

void SendMsgHeroPieceCombine(int heroPieceId) {
  if (OverriddenOnMirror<SendMsgHeroPieceCombine>(heroPieceId)) return;
  Send(GameMessage_CGHeroPieceCombine{.combineId = heroPieceId});
}

void ReqCombine(int recipeId, const std::vector<int64_t>& feedHeros, int optEquipType) {
  Send(GameMessage_CGReqCombineHero{
      .combineid = recipeId, .feedheroes = CheckRepetitionGUID(feedHeros), .optequiptype = optEquipType});
}

void SendMsgHeroAwake(int64_t guid) {
  if (OverriddenOnMirror<SendMsgHeroAwake>(guid)) return;
  Send(GameMessage_CGHeroAwake{.heroguid = guid});
}

void SendMsgHeroAwakeMaterialSynthesis(int id, int num) {
  if (OverriddenOnMirror<SendMsgHeroAwakeMaterialSynthesis>(id, num)) return;
  Send(GameMessage_CGHeroAwakeMaterialSynthesis{.synthesisid = id, .num = num});
}

void SendGetFashionList(int heroId, int heroType) {
  Send(GameMessage_CGGetFashionList{.heroid = heroId, .herotype = heroType});
}

void SendEquipFashion(int fashionId, int64_t heroGuid, int heroType) {
  Send(GameMessage_CGEquipFashion{.fashionid = fashionId, .heroguid = heroGuid, .herotype = heroType});
}

}  // namespace vextor
