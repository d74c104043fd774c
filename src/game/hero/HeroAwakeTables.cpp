#include "game/hero/HeroAwakeTables.h"

#include "framework/tables/TableLoader.h"

namespace vextor {

template <>
constexpr LookUps lookUpsOf<HeroAwakeDataSet> =
    Offer<&HeroAwakeDataSet::GetHeroAwakeData, &HeroAwakeDataSet::GetHeroAwakeContentData,
          &HeroAwakeDataSet::GetHeroAwakeMaterialByID, &HeroAwakeDataSet::GetHeroAwakeMaterialSynthesisData>;
template struct TableLoader<HeroAwakeDataSet>;

template <>
constexpr LookUps lookUpsOf<HeroCombineDataSet> = Offer<&HeroCombineDataSet::GetHeroCombineData>;
template struct TableLoader<HeroCombineDataSet>;

}  // namespace vextor
