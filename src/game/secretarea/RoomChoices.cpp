#include "game/secretarea/RoomChoices.h"

#include "engine/LogSystem.h"
#include "game/hero/HeroTables.h"
#include "game/player/ServerDataManager.h"
#include "game/secretarea/SecretAreaTables.h"

namespace vextor {
namespace {

bool SuitsErrand(const NormalHero& hero, const SelecetParams& wanted) {
  const int quality = hero.heroMain->colorQuality;
  switch (wanted.type) {
    case SAST_STAR: return hero.GetStar() == wanted.params_1;
    case SAST_LEVEL: return hero.GetLevel() == wanted.params_1;
    case SAST_QUALITY: return quality == wanted.params_1;
    case SAST_GROUP: return hero.heroMain->idgroup == wanted.params_1;
    case SAST_STAR_LEVEL: return hero.GetStar() == wanted.params_1 && hero.GetLevel() == wanted.params_2;
    case SAST_STAR_QUALITY: return hero.GetStar() == wanted.params_1 && quality == wanted.params_2;
    default: return true;
  }
}

}  // namespace

std::vector<EventOption> EventOption::Of(const SecretareaEventTableData& event) {
  std::vector<EventOption> options{{event.option_1_text, event.option_1_type_1, event.price_1},
                                   {event.option_2_text, event.option_2_type_1, event.price_2},
                                   {event.option_3_text, event.option_3_type_1}};  // only the server reads its price
  std::erase_if(options, [](const EventOption& option) { return option.text <= 0; });
  return options;
}

std::vector<HeroPtr> HeroesForErrand(const SelecetParams& wanted, const std::vector<int64_t>& team) {
  std::vector<HeroPtr> candidates;
  for (const HeroPtr& hero : Mirror<ServerHeroData>().GetNormalHeroList()) {
    if (!hero->heroMain) {
      LogSystem::Error(" HeroData is null ");
      LogSystem::Error("HeroGUID : {0}", hero->GetGUID());
      LogSystem::Error("HeroConfig : {0}", hero->GetConfigId());
    } else if (std::ranges::count(team, hero->GetGUID()) == 0 && !hero->GetSecretAreaHeroIsExplore() &&
               SuitsErrand(*hero, wanted)) {
      candidates.push_back(hero);
    }
  }
  return candidates;
}

}  // namespace vextor
