#include "game/instance/InstanceTables.h"

#include "framework/tables/TableLoader.h"

namespace vextor {

template <>
constexpr LookUps lookUpsOf<ChallengeInstanceDataSet> = Offer<&ChallengeInstanceDataSet::GetData>;
template struct TableLoader<ChallengeInstanceDataSet>;

template <>
constexpr LookUps lookUpsOf<ActivityInstanceDataSet> =
    Offer<&ActivityInstanceDataSet::GetActivityInstanceData, &ActivityInstanceDataSet::GetActivityInstanceDataByPlotId>;
template struct TableLoader<ActivityInstanceDataSet>;

}  // namespace vextor
