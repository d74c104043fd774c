/*
 * Writes unit records from server replies into the mirror, either one by one or in place of a
 * whole kind. The single updates look a hero or leader up by guid and refresh the held object, or
 * else build and add a new one. The full lists build new objects throughout, so what lives only on
 * the old ones must be carried across before the list is set.
 */
#include "game/unit/UnitUpdates.h"

#include "framework/network/Send.h"
#include "game/hero/HeroMessages.h"
#include "game/player/ServerDataManager.h"
#include "game/secretarea/SecretRoomMessages.h"
#include "game/unit/ServerHeroData.h"

namespace vextor {
namespace {

ServerHeroData& Units() { return Mirror<ServerHeroData>(); }

template <class Unit, class Info>
std::vector<std::shared_ptr<Unit>> UnitsOf(const std::vector<Info>& records) {
  std::vector<std::shared_ptr<Unit>> units;
  for (const Info& record : records) units.push_back(std::make_shared<Unit>(record));
  return units;
}

/// Only a list that has grown brings new skills; in one of the same length a skill has changed its level.
void NoteSkillsGained(LeaderHero& leader, const std::vector<int>& learnt) {
  // Compares with the record still held, so this has to run before Init puts the new one in. With
  // {1, 2} held, {1, 2, 3} notes 3, while {1, 4} notes nothing because the list has not grown.
  const std::vector<int>& before = leader.info.skilllist;
  if (learnt.size() <= before.size()) return;
  for (const int skill : learnt) {
    // The second count keeps a skill that is already noted from being noted twice.
    if (std::ranges::count(before, skill) == 0 && std::ranges::count(leader.changSkillList, skill) == 0) {
      leader.changSkillList.push_back(skill);
    }
  }
}

}  // namespace

void UpdataNormalHeroList(const HeroInfo& hero) {
  // The held object is refreshed rather than replaced, so pointers to it elsewhere go on showing
  // the current hero.
  if (const HeroPtr held = Units().GetNormalHero(hero.guid)) return held->Init(hero);
  const auto added = std::make_shared<NormalHero>(hero);
  added->BuildEquipFromBag();
  Units().SetNormalHero(added);
}

void RenewHero(const HeroInfo& hero) {
  UpdataNormalHeroList(hero);
  // Looks the hero up afterwards, since the update above may just have added it.
  if (const HeroPtr held = Units().GetNormalHero(hero.guid)) held->BuildEquipFromBag();
}

void UpdataNormalHeroListOneByOne(const std::vector<HeroInfo>& heroes) {
  for (const HeroInfo& hero : heroes) {
    if (hero.attr.Has()) UpdataNormalHeroList(hero);
  }
}

void UpdataLeaderHeroList(const LeaderInfo& leader) {
  if (const LeaderPtr held = Units().GetLeaderHero(leader.guid)) {
    NoteSkillsGained(*held, leader.skilllist);
    return held->Init(leader);
  }
  const auto added = std::make_shared<LeaderHero>(leader);
  Units().SetLeaderHero(added);
  // The request names the leader's group, and is sent only when the leader has its table row. A
  // held leader returned earlier and does not ask again.
  if (added->heroMain) {
    Send(GameMessage_CGGetFashionList{.heroid = added->GetNormalHeroGroupId(), .herotype = HERO_TYPE_LEADER});
  }
}

void UpdataLeaderHeroListOneByOne(const std::vector<LeaderInfo>& leaders) {
  for (const LeaderInfo& leader : leaders) UpdataLeaderHeroList(leader);
}

void UpdataGodBeast(const GodBeastInfo& beast) { Units().SetGodBeastInfo(std::make_shared<GodBeast>(beast)); }

void UpdataGodBeastList(const std::vector<GodBeastInfo>& beasts) {
  for (const GodBeastInfo& beast : beasts) UpdataGodBeast(beast);
}

void UpdataAllNormalHeroList(const std::vector<HeroInfo>& heroes) {
  Units().SetNormalHeroList(UnitsOf<NormalHero>(heroes));
}

void UpdataAllLeaderHeroList(const std::vector<LeaderInfo>& leaders) {
  const std::vector<LeaderPtr> fresh = UnitsOf<LeaderHero>(leaders);
  for (const LeaderPtr& leader : fresh) {
    // The new objects start from the records alone, so the notes are copied while the mirror still
    // has the old leaders.
    if (const LeaderPtr held = Units().GetLeaderHero(leader->GetGUID())) leader->changSkillList = held->changSkillList;
  }
  Units().SetLeaderHeroList(fresh);
}

void UpdataGodBeastInfoList(const std::vector<GodBeastInfo>& beasts) {
  Units().SetGodBeastInfoList(UnitsOf<GodBeast>(beasts));
}

void UpdataHeroAttrInfo(const HeroAttrInfo& units) {
  UpdataLeaderHeroListOneByOne(units.leaders);
  UpdataGodBeastList(units.godbeasts);
  UpdataNormalHeroListOneByOne(units.heroes);
}

void UpdataLeaderHeroLvAndExp(int level, int64_t exp) {
  for (const LeaderPtr& leader : Units().GetLeaderHeroList()) leader->SetExpAndLv(level, exp);
}

void UpdataHeroSecretBlood(std::vector<SecretAreaHeroHp> healths) {
  // The list is taken by value, so dropping the other players' entries leaves the caller's
  // untouched.
  std::erase_if(healths, [](const SecretAreaHeroHp& health) { return !Mirror().IsSelf(health.playerguid); });
  Units().UpdateAllHeroSecretBlood(healths);
}

}  // namespace vextor
