#include "game/hero/HeroHandlers.h"

#include "framework/Client.h"
#include "framework/network/Answered.h"
#include "framework/windows/UIManager.h"
#include "game/gacha/GachaEvents.h"
#include "game/hero/HeroMessages.h"
#include "game/hero/HeroRequests.h"
#include "game/hero/HeroTables.h"
#include "game/hero/ServerHeroSkinData.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "game/rewards/Gains.h"
#include "game/unit/UnitLookUps.h"
#include "game/unit/UnitUpdates.h"

namespace vextor {
namespace {

void Consume(const std::vector<HeroInfo>& eaten) {
  Mirror<ServerHeroData>().RemoveNormalHeros(eaten);
  for (const HeroInfo& hero : eaten) Mirror<ServerHeroData>().RemoveNewHero(hero.guid);
}

/// For a level or for a star.
template <class Reply>
void OnHeroFed(const Reply& reply) {
  SettleEquips(reply.impactequip, reply.optequiptype);
  if (reply.optequiptype == OET_EQUIP_UNEQUIP) Windows().ShowPopWarningByIndex("EQUIP_BACK");
  std::vector<HeroPtr> eaten;  // scripts may take part in their removal as heroes, and in Consume as records
  for (const HeroInfo& hero : reply.feedheroes) eaten.push_back(Mirror<ServerHeroData>().GetNormalHero(hero.guid));
  RemoveNormalHeroList(eaten);
  Consume(reply.feedheroes);
  if (reply.opthero.Has()) RenewHero(reply.opthero);
}

void OnHeroPieceCombineRET(const GameMessage_GCHeroPieceCombineRET& reply) {
  UpdataItem(reply.items);
  if (!reply.hero.Has()) return;
  RenewHero(reply.hero);
  Mirror<ServerHeroData>().AddNewHero(reply.hero->guid);
}

void OnHeroHeroAwakeRET(const GameMessage_GCHeroAwakeRET& reply) {
  UpdataItem(reply.items);
  if (!reply.hero.Has()) return;
  const auto before = Answered<GameMessage_CGHeroAwake>().heroguid;
  if (before.Has() && *before != *reply.hero->guid)
    RemoveNormalHeroList({Mirror<ServerHeroData>().GetNormalHero(*before)});
  RenewHero(reply.hero);
  const auto* row = Table<HeroDataSet>().GetHeroData(reply.hero->config_id);
  if (row && row->beforechange >= 1)
    SendGetFashionList(row->idgroup, HERO_TYPE_NORMAL);  // the new form has its own skin
}

void OnHeroCombineRET(const GameMessage_GCReqCombineHeroRET& reply) {
  Consume(reply.feedheroes);
  AddReward(reply.rewards);
  SettleEquips(reply.impactequip, reply.optequiptype);
  PostEvent(MessageDefine::OnHeroCombine, GachaResultWindowArg{.heroList = reply.rewards->normal->heroes});
}

void OnHeroLockRET(const GameMessage_GCLockHeroRET& reply) {
  if (reply.opthero.Has()) UpdataNormalHeroList(reply.opthero);
}

void OnExtendHeroBagRET(const GameMessage_GCExtendHeroBagRET& reply) {
  if (reply.bagnum.Has()) Mirror<ServerPlayerData>().playerData.herobag_extendtimes = reply.bagnum;
}

void GCEquipHeroFashionRET(const GameMessage_GCEquipFashionRET& reply) {
  if (reply.result != 0) {
    ShowError(reply.result);
    return LogSystem::Error("error_Msg {0} for a skin", reply.result);
  }
  const auto wearer = Mirror<ServerHeroData>().GetHeroBaseByGuid(Answered<GameMessage_CGEquipFashion>().heroguid);
  if (wearer && reply.fashion.Has()) wearer->SetFashionId(reply.fashion->id);
  PostEvent(MessageDefine::Refresh_Hero_Equip_Fashion, reply);
}

}  // namespace

void AddHeroHandlers(Client& client) {
  client.On<GameMessage_GCHeroPieceCombineRET>(OnHeroPieceCombineRET, MessageDefine::HeroPiece_Combine);
  client.On<GameMessage_GCHeroLevelUpRet>(OnHeroFed<GameMessage_GCHeroLevelUpRet>, MessageDefine::Hero_LvUp);
  client.On<GameMessage_GCHeroStarUpRet>(OnHeroFed<GameMessage_GCHeroStarUpRet>, MessageDefine::Hero_StartUp);
  client.On<GameMessage_GCHeroAwakeRET>(OnHeroHeroAwakeRET, MessageDefine::Hero_Awake);
  client.On<GameMessage_GCHeroAwakeMaterialSynthesisRET>([](auto& reply) { UpdataItem(reply.items); },
                                                         MessageDefine::Hero_AwakeMaterialSynthesis);
  client.On<GameMessage_GCExtendHeroBagRET>(OnExtendHeroBagRET, MessageDefine::OnBuyBagExternRET);
  client.On<GameMessage_GCReqCombineHeroRET>(OnHeroCombineRET);
  client.On<GameMessage_GCLockHeroRET>(OnHeroLockRET, MessageDefine::OnHeroLock);
  client.OnAnyResult<GameMessage_GCEquipFashionRET>(GCEquipHeroFashionRET);
}

}  // namespace vextor
