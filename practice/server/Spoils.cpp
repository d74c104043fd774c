#include "practice/server/Spoils.h"

#include <map>

#include "engine/Random.h"
#include "engine/time/Loop.h"
#include "framework/tables/ConstantDataTool.h"
#include "game/bag/BagMessages.h"
#include "game/bag/BagTables.h"
#include "game/bag/DropTables.h"
#include "game/bag/ItemSetMsgCtrl.h"
#include "game/beast/BeastTables.h"
#include "game/common/CommonEnum.h"
#include "game/hero/HeroEnums.h"
#include "game/hero/HeroFashionTables.h"
#include "game/hero/HeroTables.h"
#include "game/leader/LeaderMessages.h"
#include "game/player/PlayerMessages.h"
#include "game/player/PlayerTables.h"
#include "game/story/LevelTables.h"
#include "game/unit/ExperienceCurve.h"
#include "practice/server/Attributes.h"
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
  if (const auto joined = Belongings::Of(player).RaiseLeaders(level, exp); !joined.empty())
    player.Send(GameMessage_GCUnlockLeaderRET{.leaders = joined});
}

bool EndsByUse(const buffInfo& buff) { return buff.dislodgetype == BUFFTYPE_REMAINTIMES; }

bool BuffsCountOn(const LevelInfoData& level, int playerLevel) {
  constexpr int story = 1;
  const bool ownFightOfStory = level.gameplayType == story && level.difficultyType < 1;
  return !ownFightOfStory && playerLevel >= ConstantDataTool::GetIntVal("dropbuff_level_limit");
}

/// Of what a fight pays, by the BuffEffectType.
using Bonuses = std::map<int, float>;

/// Those that are counted by uses wait while a timed one lasts.
Bonuses UseBuffs(Player& player) {
  auto& buffs = Belongings::Of(player).buffs;
  if (buffs.empty()) return {};
  const auto now = static_cast<int64_t>(Time::Utc());
  std::erase_if(buffs, [now](const buffInfo& buff) { return !EndsByUse(buff) && buff.invalid_time <= now; });
  const bool anyTimed = !std::ranges::all_of(buffs, EndsByUse);
  Bonuses bonuses;
  for (buffInfo& buff : buffs) {
    if (anyTimed && EndsByUse(buff)) continue;
    if (const auto* row = Table<DropBuffDataSet>().GetDropBuffByID(buff.id)) bonuses[row->type] += row->parameter;
    if (EndsByUse(buff)) buff.remain_times -= 1;
  }
  std::erase_if(buffs, [](const buffInfo& buff) { return EndsByUse(buff) && buff.remain_times < 1; });
  player.Send(GameMessage_CGGetBuffListRET{.bufflist = buffs});
  return bonuses;
}

/// A second one of its kind does not come, and leaves its food.
void TameBeast(Player& player, const GodbeastCardData& card, rewardsInfo& rewards) {
  constexpr int moonGrass = 46'000'001, leftOver = 20;
  Belongings& own = Belongings::Of(player);
  if (std::ranges::count(own.godBeasts, card.godbeastID, &GodBeastInfo::config_id) > 0)
    return GiveItem(player, moonGrass, leftOver, rewards);
  own.godBeasts.push_back(NewBeast(card.godbeastID, ++own.lastGuid, card.bornLv));
  rewards.godbeasts.push_back(own.godBeasts.back());
}

/// An entry without a ratio counts once.
const DropItem& ByChance(const std::vector<DropItem>& list) {
  const auto shares = [](const DropItem& entry) { return std::max(entry.ratio, 1); };
  int sum = 0;
  for (const DropItem& entry : list) sum += shares(entry);
  int left = Random::Range(0, sum);
  return *std::ranges::find_if(list, [&](const DropItem& entry) { return (left -= shares(entry)) < 0; });
}

}  // namespace

int RoomFor(Player& player, int id) {
  constexpr int unlimited = std::numeric_limits<int>::max();
  const int most = ValueOf(Table<MaterialDataSet>().GetMaterialTableData(id), &MaterialTableData::maxvalue);
  if (most == 0) return unlimited;
  const itemInfo* held = FirstRow(Belongings::Of(player).items, [id](const itemInfo& item) { return item.id == id; });
  return std::max(most - (held ? *held->nums : 0), 0);
}

void GiveItem(Player& player, int id, int wanted, rewardsInfo& rewards) {
  const int count = std::min(wanted, RoomFor(player, id));
  if (count < 1) return;
  Belongings& own = Belongings::Of(player);
  if (const auto* card = Table<GodbeastDataSet>().GetGodbeastCardData(id)) return TameBeast(player, *card, rewards);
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
    const bool isNew = own.skins.insert(id).second;
    if (!isNew) gain.existType = 1;
    rewards.items.push_back(gain);
    const auto* refund = isNew ? nullptr : Table<HeroFashionDataSet>().GetHeroFashionCardData(id);
    if (refund) Earn(player, refund->returnid, refund->returnnum);
    return;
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

void GiveBox(Player& player, int boxId, rewardsInfo& rewards, int times) {
  const auto& drops = Table<DropDataSet>();
  const auto* drop = drops.GetDropDataData(ValueOf(drops.GetDropBoxData(boxId), &DropBoxTableData::dropID));
  if (!drop) return;
  for (const MustGetDropItem& sure : drop->mustgetdropitemList) {
    if (!sure.mustgetnum.empty()) GiveItem(player, sure.mustgetitem, sure.mustgetnum.front() * times, rewards);
  }
  if (drop->dropitemList.empty()) return;
  for (int left = drop->gainNum * times; left > 0; --left) {
    const DropItem& found = ByChance(drop->dropitemList);
    GiveItem(player, found.item, found.num, rewards);
  }
}

HeroAttrInfo GiveExperience(Player& player, const TeamInfo& team, const LevelInfoData& level, rewardsInfo& rewards,
                            float times) {
  Belongings& own = Belongings::Of(player);
  const auto fought = [&](const auto& unit) { return std::ranges::count(team.heroes, *unit.guid) > 0; };
  const auto part = [times](int exp) { return static_cast<int64_t>(static_cast<float>(exp) * times); };
  HeroAttrInfo changed;
  if (const auto first = std::ranges::find_if(own.leaders, fought); first != own.leaders.end()) {
    FollowLeader(player, rewards.exp.emplace_back(Learn(*first, 1, part(level.expLeader))));
    changed.leaders = own.leaders;
  }
  for (GodBeastInfo& beast : own.godBeasts) {
    if (!fought(beast)) continue;
    rewards.exp.push_back(Learn(beast, 1, part(level.expGodBeast)));
    OpenCores(beast);
    ReckonAttributes(beast);
    changed.godbeasts.push_back(beast);
  }
  for (HeroInfo& hero : own.heroes) {
    if (!fought(hero)) continue;
    rewards.exp.push_back(Learn(hero, hero.star_level, part(level.expHero)));
    ReckonAttributes(hero);
    changed.heroes.push_back(hero);
  }
  return changed;
}

HeroAttrInfo GiveSpoils(Player& player, const TeamInfo& team, const LevelInfoData& level, rewardsInfo& rewards,
                        int times) {
  Bonuses bonuses;
  if (times > 0 && BuffsCountOn(level, player.summoner.level)) bonuses = UseBuffs(player);
  if (!level.goldDrop.empty()) {
    const float gold = static_cast<float>(level.goldDrop.front() * times) * (1 + bonuses[BUFFEFFECTTYPE_GOLD]);
    GiveItem(player, CommonEnum::GoldId, static_cast<int>(gold), rewards);
  }
  GiveBox(player, level.dropId, rewards, times);
  return GiveExperience(player, team, level, rewards, static_cast<float>(times) * (1 + bonuses[BUFFEFFECTTYPE_EXP]));
}

}  // namespace vextor::practice
