// Heroes gain levels, stars and skills, awaken, are locked or lent, and are made of pieces.
#include "game/common/CommonEnum.h"
#include "game/common/LevelProjection.h"
#include "game/hero/HeroAwakeTables.h"
#include "game/hero/HeroFashionTables.h"
#include "game/hero/HeroTables.h"
#include "game/unit/Skills.h"
#include "practice/server/Attributes.h"
#include "practice/server/Belongings.h"
#include "practice/server/CollectionReplies.h"
#include "practice/server/DutyReplies.h"
#include "practice/server/MissionReplies.h"
#include "practice/server/PracticeServer.h"
#include "practice/server/Purse.h"
#include "practice/server/ServerErrors.h"
#include "practice/server/Workshop.h"

namespace vextor::practice {
namespace {

const HeroMainTableData* KindOfHero(const HeroInfo& hero) { return Table<HeroDataSet>().GetHeroData(hero.config_id); }

/// The heroes of these guids; none at all if one of them is missing, locked or the eater.
std::vector<HeroInfo> FodderFor(Belongings& own, const HeroInfo* eater, const std::vector<int64_t>& guids) {
  std::vector<HeroInfo> fodder;
  for (const int64_t guid : guids) {
    const HeroInfo* hero = own.FindHero(guid);
    if (!eater || !hero || hero == eater || hero->islock == HeroLockType_lock) return {};
    fodder.push_back(*hero);
  }
  return fodder;
}

/// A hero of the same group, or the carp, raises the first skill that is not at its highest level.
void LearnFromFodder(HeroInfo& eater, const HeroInfo& fodder) {
  const HeroMainTableData *own = KindOfHero(eater), *other = KindOfHero(fodder);
  if (!own || !other || (other->specialHerotype != HSTE_SKILL && other->idgroup != own->idgroup)) return;
  for (int slot = 0; slot < std::ssize(eater.skill_levels); ++slot) {
    const auto* skill = Table<SkillDataSet>().GetSkillCatalogTableData(GetSkillGroupIdByIndex(own, slot));
    int& level = eater.skill_levels[slot];
    if (skill && level > 0 && level < skill->maxLevel) {
      ++level;
      return;
    }
  }
}

template <class Reply>
Reply Devour(Belongings& own, HeroInfo& eater, const std::vector<HeroInfo>& fodder, int equipOption) {
  for (const HeroInfo& hero : fodder) LearnFromFodder(eater, hero);
  ReckonAttributes(eater);
  Reply reply{.feedheroes = fodder, .opthero = eater, .optequiptype = equipOption};
  reply.impactequip = own.Dismiss(fodder);
  return reply;
}

GameMessage_GCHeroLevelUpRet RaiseHeroLevel(Player& player, const GameMessage_CGHeroLevelUp& request) {
  const auto& tables = Table<HeroDataSet>();
  Belongings& own = Belongings::Of(player);
  HeroInfo* hero = own.FindHero(request.levelupheroid);
  const std::vector<HeroInfo> fodder = FodderFor(own, hero, request.feedheroes);
  int64_t exp = 0, gold = 0;
  for (const HeroInfo& eaten : fodder) {
    exp += ValueOf(tables.GetHeroExpData(eaten.star_level, eaten.level), &HeroExpTableData::MaterialExp);
    gold += ValueOf(tables.GetHeroStarData(eaten.star_level), &HeroStarTableData::strengthenSpend);
  }
  if (fodder.empty() || !Pay(player, CommonEnum::GoldId, gold)) return {.result = failed};

  const LevelProjection reached = ProjectLevel(hero->level, hero->exp, exp, [&](int level) {
    const auto* row = tables.GetHeroExpData(hero->star_level, level);
    return row ? row->exp : -1;
  });
  hero->level = reached.level;
  CountDeedAndErrand(player, Deed::HeroRaised);
  hero->exp = reached.level < tables.GetLimitLevelByStar(hero->star_level) ? reached.exp : 0;
  return Devour<GameMessage_GCHeroLevelUpRet>(own, *hero, fodder, request.optequiptype);
}

GameMessage_GCHeroStarUpRet RaiseHeroStar(Player& player, const GameMessage_CGHeroStarUp& request) {
  Belongings& own = Belongings::Of(player);
  HeroInfo* hero = own.FindHero(request.starupheroid);
  const std::vector<HeroInfo> fodder = FodderFor(own, hero, request.feedheroes);
  const auto* star = hero ? Table<HeroDataSet>().GetHeroStarData(hero->star_level) : nullptr;
  if (!star || std::ssize(fodder) != star->id || !Pay(player, CommonEnum::GoldId, star->volvedSpend))
    return {.result = failed};
  hero->star_level = star->id + 1;
  return Devour<GameMessage_GCHeroStarUpRet>(own, *hero, fodder, request.optequiptype);
}

/// The awakened form comes with a skin of its own.
void DressAwakened(Player& player, HeroInfo& hero) {
  const int group = ValueOf(KindOfHero(hero), &HeroMainTableData::idgroup);
  const auto* skin = FirstRow(Table<HeroFashionDataSet>().HeroFashionMainList,
                              [=](const auto& row) { return row.herogroupid == group && row.isAwake == 1; });
  if (!skin) return;
  Belongings::Of(player).skins.insert(skin->id);
  hero.fashion_id = skin->id;
}

GameMessage_GCHeroAwakeRET TakeAwakeningStep(Player& player, const GameMessage_CGHeroAwake& request) {
  const auto& tables = Table<HeroAwakeDataSet>();
  HeroInfo* hero = Belongings::Of(player).FindHero(request.heroguid);
  const auto* way =
      hero ? tables.GetHeroAwakeData(ValueOf(KindOfHero(*hero), &HeroMainTableData::awakechange)) : nullptr;
  const int* stepId = way ? RowAt(way->partList, *hero->awakeTimes) : nullptr;
  const auto* step = stepId ? tables.GetHeroAwakeContentData(*stepId) : nullptr;
  if (!step) return {.result = failed};
  const auto totals = UseUp(
      player, {{step->awakematerial_1, step->awakematerialnum_1}, {step->awakematerial_2, step->awakematerialnum_2}},
      step->gold);
  if (!totals) return {.result = failed};

  hero->awakeTimes = hero->awakeTimes + 1;
  if (hero->awakeTimes == std::ssize(way->partList)) {
    hero->config_id = way->id;
    DressAwakened(player, *hero);
  }
  ReckonAttributes(*hero);
  return {.hero = *hero, .items = *totals, .awaketimes = *hero->awakeTimes};
}

GameMessage_GCHeroPieceCombineRET MakeHeroOfPieces(Player& player, const GameMessage_CGHeroPieceCombine& request) {
  const auto* piece = Table<HeroDataSet>().GetHeroPieceData(request.combineId);
  const auto* card = piece ? Table<HeroDataSet>().GetHeroCardData(piece->heroCardID) : nullptr;
  const auto totals = card ? UseUp(player, {{piece->id, piece->needNum}}, 0) : std::nullopt;
  if (!totals) return {.result = failed};

  Belongings& own = Belongings::Of(player);
  own.heroes.push_back(NewHero(card->heroID, ++own.lastGuid, card->bornLv, card->bornStar));
  return {.items = *totals, .hero = own.heroes.back()};
}

GameMessage_GCHeroAwakeMaterialSynthesisRET ConvertAwakeMaterial(
    Player& player, const GameMessage_CGHeroAwakeMaterialSynthesis& request) {
  const auto* recipe = Table<HeroAwakeDataSet>().GetHeroAwakeMaterialByID(request.synthesisid);
  const auto totals = recipe ? Convert(player, {recipe->compmaterial, recipe->compmaterialNum},
                                       {recipe->targetmaterial, recipe->targetmaterialnum}, recipe->paynum, request.num)
                             : std::nullopt;
  if (!totals) return {.result = failed};
  return {.items = *totals};
}

GameMessage_GCReqCombineHeroRET CombineHeroes(Player& player, const GameMessage_CGReqCombineHero& request) {
  const auto* recipe = Table<HeroCombineDataSet>().GetHeroCombineData(request.combineid);
  if (!recipe) return {.result = failed};
  Belongings& own = Belongings::Of(player);
  const HeroInfo hero =
      NewHero(recipe->targethero_id, ++own.lastGuid, recipe->targethero_level, recipe->targethero_star);
  const std::vector<HeroInfo> fodder = FodderFor(own, &hero, request.feedheroes);
  if (fodder.empty() || !Pay(player, recipe->currencyid, recipe->currencynum)) return {.result = failed};

  own.heroes.push_back(hero);
  return {.feedheroes = fodder,
          .rewards = rewardsdata{.normal = rewardsInfo{.heroes = {hero}}},
          .impactequip = own.Dismiss(fodder),
          .optequiptype = *request.optequiptype};
}

GameMessage_GCLockHeroRET TurnHeroLock(Player& player, const GameMessage_CGLockHero& request) {
  HeroInfo* hero = Belongings::Of(player).FindHero(request.heroguid);
  if (!hero) return {.result = failed};
  hero->islock = *request.opttype;
  return {.opttype = *request.opttype, .opthero = *hero};
}

}  // namespace

void AddGrowthReplies(PracticeServer& server) {
  server.On<GameMessage_CGHeroLevelUp>(RaiseHeroLevel);
  server.On<GameMessage_CGHeroStarUp>(RaiseHeroStar);
  server.On<GameMessage_CGHeroAwake>(TakeAwakeningStep);
  server.On<GameMessage_CGHeroAwakeMaterialSynthesis>(ConvertAwakeMaterial);
  server.On<GameMessage_CGReqCombineHero>(Collecting(CombineHeroes));
  server.On<GameMessage_CGHeroPieceCombine>(Collecting(MakeHeroOfPieces));
  server.On<GameMessage_CGLockHero>(TurnHeroLock);
  server.On<GameMessage_CGChangeAssistHero>([](Player& player, auto& request) {
    player.summoner.assist_hero = *request.heroGuid;
    return GameMessage_GCChangeAssistHeroRET{.heroGuid = *request.heroGuid};
  });
}

}  // namespace vextor::practice
