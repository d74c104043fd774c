#include "game/hero/HeroFashionTables.h"

#include "framework/tables/TableLoader.h"

namespace vextor {

template <>
constexpr LookUps lookUpsOf<HeroFashionDataSet> =
    Offer<&HeroFashionDataSet::GetHeroFashionMainData, &HeroFashionDataSet::GetHeroFashionCardData,
          &HeroFashionDataSet::GetHeroFashionDisplayData>;
template struct TableLoader<HeroFashionDataSet>;

}  // namespace vextor
