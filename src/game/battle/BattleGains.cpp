#include "game/battle/BattleGains.h"

#include "game/bag/ItemSetMsgCtrl.h"
#include "game/battle/BattleExits.h"
#include "game/beast/BeastTables.h"
#include "game/common/CommonEnum.h"
#include "game/hero/HeroTables.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "game/unit/UnitLookUps.h"
#include "game/unit/UnitUpdates.h"

namespace vextor {
namespace {

GodBeastInfo AsItsCard(GodBeastInfo beast) {
  const auto* card = FirstRow(Table<GodbeastDataSet>().GodbeastCardList,
                              [&](const GodbeastCardData& row) { return row.godbeastID == beast.config_id; });
  if (card) beast.config_id = card->id;
  return beast;
}

RewardGroup SortRewards(const rewardsInfo& rewards, bool won, int gold, int towerGold) {
  RewardGroup group{.fixed = ItemSetMsgCtrl::GetFixItemList(rewards.items, gold)};
  if (!won && rewards.items.empty()) return group;
  group.items = ItemSetMsgCtrl::GetActiveItemList(rewards.items, CommonEnum::ActiveItemTypeList);
  if (towerGold > 0) group.items.push_back({.id = CommonEnum::TowerGold, .nums = towerGold});
  group.heroes = rewards.heroes;
  for (const GodBeastInfo& beast : rewards.godbeasts) group.beasts.push_back(AsItsCard(beast));
  return group;
}

}  // namespace

BattleGains::BattleGains(const BattleEndArg& outcome, const InBattleCost& cost) {
  const bool won = outcome.IsWin(), inTower = outcome.battleEndModType == BattleEndModType::isTower;
  const rewardsdata rewards = outcome.rewards.value_or(rewardsdata{});
  if (rewards.normal.Has()) normal = SortRewards(rewards.normal, won, outcome.addGold, 0);
  if (rewards.extra.Has()) extra = SortRewards(rewards.extra, won, 0, inTower ? outcome.addTowerGold : 0);
  if (!won) std::ranges::copy(cost.GivenBack(), std::back_inserter(normal.items));

  experience = rewards.normal->exp;
  extraExperience = rewards.extra->exp;
  if (!outcome.extraRewards) return;
  onlookers = outcome.extraRewards->normal->exp;
  const std::vector<expChange>& more = outcome.extraRewards->extra->exp;
  extraExperience.insert(extraExperience.end(), more.begin(), more.end());
}

bool BattleGains::AnyExperience() const {
  return std::ranges::any_of(experience, [](const expChange& change) {
    return *change.expold != *change.expnew || *change.lvold != *change.lvnew;
  });
}

std::optional<HeroSetMsg> HeroSetMsg::Of(const expChange& change) {
  int id = 0, star = 1;
  if (const auto leader = GetLeaderInfoByGuid(change.heroguid)) {
    id = leader->config_id;
  } else if (const auto hero = GetNormalHeroInfoByGuid(change.heroguid)) {
    id = hero->config_id;
    star = hero->star_level;
  } else if (const GodBeastPtr beast = GetGodBeastByGuid(change.heroguid)) {
    id = beast->GetConfigId();
  }
  const HeroMainTableData* row = id > 0 ? Table<HeroDataSet>().GetHeroData(id) : nullptr;
  if (!row) return {};
  HeroSetMsg message{row, star, change};
  const int type = row->heroType;
  message.withoutLevel = change.lvnew < 1 && (type == HERO_TYPE_LEADER || type == HERO_TYPE_GODBEAST);
  message.exp.lvold = message.withoutLevel ? Mirror<ServerPlayerData>().level() : std::max(0, *change.lvold);
  message.exp.lvnew = std::max(*change.lvnew, *message.exp.lvold);
  return message;
}

bool HeroSetMsg::AtCap() const {
  const std::optional<int> cap = Curve().Cap();
  return cap == *exp.lvold || cap == *exp.lvnew;
}

void TakeExperience(const BattleEndArg& outcome) {
  const auto take = [](const std::vector<expChange>& changes) {
    for (const expChange& change : changes) {
      const auto unit = HeroSetMsg::Of(change);
      if (!unit || unit->withoutLevel || unit->exp.lvnew < 1) continue;
      if (unit->data->heroType == HERO_TYPE_LEADER) {
        UpdataLeaderHeroLvAndExp(unit->exp.lvnew, unit->exp.expnew);
      } else if (const auto held = Mirror<ServerHeroData>().GetHeroBaseByGuid(change.heroguid)) {
        held->SetExpAndLv(unit->exp.lvnew, unit->exp.expnew);
      }
    }
  };
  const BattleGains gains(outcome, {});
  take(gains.experience);
  take(gains.onlookers);
  take(gains.extraExperience);
}

}  // namespace vextor
