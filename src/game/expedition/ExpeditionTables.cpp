#include "game/expedition/ExpeditionTables.h"

#include "framework/tables/TableLoader.h"

namespace vextor {

template <>
constexpr LookUps lookUpsOf<AnabasisInstanceDataSet> =
    Offer<&AnabasisInstanceDataSet::GetAnabasisInstanceData, &AnabasisInstanceDataSet::GetAnabasisLevelSynthesisData,
          &AnabasisInstanceDataSet::GetAnabasisLevelDataTableListById,
          &AnabasisInstanceDataSet::GetAnabasisBuffPoolSynthesisData,
          &AnabasisInstanceDataSet::GetAnabasisBuffSynthesisData>;
template struct TableLoader<AnabasisInstanceDataSet>;

}  // namespace vextor
