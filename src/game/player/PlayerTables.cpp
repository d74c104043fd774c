#include "game/player/PlayerTables.h"

#include "framework/tables/TableLoader.h"

namespace vextor {

IItem PlayerHeadTableData::AsItem() const {
  return {.itemId = id,
          .icon = propicon,
          .name = name,
          .des = describe,
          .quality = propquality,
          .stackNum = propquality,
          .maxValue = 1,
          .heroId = -1};
}

const PlayerHeadTableData* PlayerHeadDataSet::GetPlayerHeadOrFrame(int id) const {
  const auto* portrait = GetPlayerHeadData(id);
  return portrait ? portrait : GetPlayerFrameData(id);
}

template <>
constexpr LookUps lookUpsOf<PlayerHeadDataSet> =
    Offer<&PlayerHeadDataSet::GetPlayerHeadData, &PlayerHeadDataSet::GetPlayerFrameData,
          &PlayerHeadDataSet::GetPlayerHeadOrFrame>;
template struct TableLoader<PlayerHeadDataSet>;

template <>
constexpr LookUps lookUpsOf<StaminaDataSet> = Offer<&StaminaDataSet::GetStaminaData, &StaminaDataSet::GetMaxStamina,
                                                    &StaminaDataSet::GetBuyStamina, &StaminaDataSet::GetGiveStamina>;
template struct TableLoader<StaminaDataSet>;

}  // namespace vextor
