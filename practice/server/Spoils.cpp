#include "practice/server/Spoils.h"

#include "game/bag/BagTables.h"
#include "game/bag/DropTables.h"
#include "game/bag/ItemSetMsgCtrl.h"
#include "game/common/CommonEnum.h"
#include "game/hero/HeroEnums.h"
#include "game/hero/HeroTables.h"
#include "game/player/PlayerMessages.h"
#include "game/player/PlayerTables.h"
#include "game/story/LevelTables.h"
#include "game/unit/ExperienceCurve.h"
#include "practice/server/Belongings.h"
#include "practice/server/Purse.h"

namespace vextor::practice {
namespace {

expChange Learn(auto& unit, int star, int64_t gain) {
  expChange change{.heroguid = *unit.guid, .expold = *unit.exp, .lvold = *unit.level};
  int level = unit.level;
  int64_t exp = unit.exp + gain;
  if (const auto* row = Table<HeroDataSet>().GetHeroData(unit.config_id)) {
    const ExperienceCurve curve{*row, star};
    for (; level != curve.Cap() && curve.Needed(level) > 0 && exp >= curve.Needed(level); ++level)
      exp -= curve.Needed(level);
    if (level == curve.Cap()) exp = 0;
  }
  unit.level = level;
  unit.exp = exp;
  change.lvnew = level;
  change.expnew = exp;
  return change;
}

/// The player's level is the leader's, and each new one brings stamina.
void FollowLeader(Player& player, const expChange& change) {
  const int level = change.lvnew, exp = static_cast<int>(*change.expnew);
  player.summoner.level = level;
  player.summoner.exp = exp;
  player.Send(GameMessage_GCAttrRefresh{.attr = attrRefresh{.level = level, .exp = exp}});
  for (int reached = change.lvold + 1; reached <= level; ++reached)
    Earn(player, CommonEnum::StaminaId, Table<StaminaDataSet>().GetGiveStamina(reached));
}

}  // namespace

void GiveItem(Player& player, int id, int count, rewardsInfo& rewards) {
  Belongings& own = Belongings::Of(player);
  itemInfo gain{.id = id, .nums = count, .type = ItemSetMsgCtrl::GetItemType(id)};
  if (gain.type == CommonEnum::EquipCardType) {
    gain.nums = 1;
    for (int piece = 0; piece < count; ++piece) {
      gain.equip = NewPiece(id, ++own.lastGuid);
      own.items.push_back(gain);
      rewards.items.push_back(gain);
    }
    return;
  }
  if (gain.type == CommonEnum::FashionType) {
    if (!own.skins.insert(id).second) gain.existType = 1;
    return rewards.items.push_back(gain);
  }
  const auto held = std::ranges::find_if(own.items, [id](const itemInfo& item) { return item.id == id; });
  if (const auto* portrait = Table<PlayerHeadDataSet>().GetPlayerHeadOrFrame(id); portrait && held != own.items.end()) {
    gain.existType = 1;
    rewards.items.push_back(gain);
    return Earn(player, portrait->convert, portrait->number);
  }
  rewards.items.push_back(gain);
  if (Table<MaterialDataSet>().GetCurrencyTableData(id)) return Earn(player, id, count);
  if (held == own.items.end()) return own.items.push_back(gain);
  held->nums = held->nums + count;
}

void GiveBox(Player& player, int boxId, rewardsInfo& rewards) {
  const auto& drops = Table<DropDataSet>();
  const auto* drop = drops.GetDropDataData(ValueOf(drops.GetDropBoxData(boxId), &DropBoxTableData::dropID));
  if (!drop) return;
  for (const MustGetDropItem& sure : drop->mustgetdropitemList) {
    if (!sure.mustgetnum.empty()) GiveItem(player, sure.mustgetitem, sure.mustgetnum.front(), rewards);
  }
}

HeroAttrInfo GiveExperience(Player& player, const TeamInfo& team, const LevelInfoData& level, rewardsInfo& rewards) {
  Belongings& own = Belongings::Of(player);
  const auto fought = [&](const auto& unit) { return std::ranges::count(team.heroes, *unit.guid) > 0; };
  HeroAttrInfo changed;
  if (const auto first = std::ranges::find_if(own.leaders, fought); first != own.leaders.end()) {
    FollowLeader(player, rewards.exp.emplace_back(Learn(*first, 1, level.expLeader)));
    for (LeaderInfo& leader : own.leaders) {  // the others grow with them
      leader.level = *first->level;
      leader.exp = *first->exp;
      ReckonAttributes(leader);
    }
    changed.leaders = own.leaders;
  }
  for (GodBeastInfo& beast : own.godBeasts) {
    if (!fought(beast)) continue;
    rewards.exp.push_back(Learn(beast, 1, level.expGodBeast));
    changed.godbeasts.push_back(beast);
  }
  for (HeroInfo& hero : own.heroes) {
    if (!fought(hero)) continue;
    rewards.exp.push_back(Learn(hero, hero.star_level, level.expHero));
    ReckonAttributes(hero);
    changed.heroes.push_back(hero);
  }
  return changed;
}

}  // namespace vextor::practice
