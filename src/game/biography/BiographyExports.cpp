#include "game/biography/BiographyExports.h"

#include "game/biography/BiographyArgs.h"
#include "game/biography/PlotConditions.h"
#include "game/biography/PlotRules.h"
#include "game/biography/ServerBiographyList.h"
#include "game/player/MirrorExports.h"

namespace vextor {
namespace {

/// A script says "no run" with nil.
template <class Holder>
void SyncRun(Holder& holder, std::optional<PlotCurrentData> run) {
  run ? holder.SyncCur(*run) : holder.SyncCur({});
}

}  // namespace

void ExportBiography(Client& client) {
  using Data = ServerBiographyData;
  using List = ServerBiographyList;
  ExportOnMirror<SendPlotInstanceInfo, SendPlotInstanceRestartStory, SendPlotInstanceStart, SendPlotInstanceStory,
                 SendEnterPlotInstance, SendPlotInstanceFightResult>(client);
  client.Export("PlotDataSet").Members<&OrderByAsc>();
  client.exports
      ->Records<PlotInstanceStartArgs, BiographyListWindowArgs, BiographyDialogWindowArgs, BiographyMapWindowArgs,
                BiographyAchiveWindowArgs, BiographyStartWindowArgs, BiographyEndindWindowArgs, PlotWarningWindowArg>();
  ExportRecord<ServerBiographyList>(client, "serverBiographyList");
  client.Export<ServerDataManager>().Function(
      "CheckCondition", [](ServerDataManager&, const PlotPointConectDataTable& point, int option) {
        return CheckCondition(point, option);
      });
  client.Export<Data>()
      .Members<&Data::ResetProgress, &Data::SyncHistory, &Data::HaveProgress, &Data::GetCurrent, &Data::FinishHistory,
               &Data::plotId, &Data::rawData, &Data::plotInfo, &Data::historyList>()
      .Function("SyncCur", SyncRun<Data>)
      .Property("pointId", &Data::pointId)
      .Property("storyId", &Data::storyId)
      .Property("difficult", &Data::difficult)
      .Property("finishCount", &Data::finishCount)
      .Property("totalFinishCount", &Data::totalFinishCount);
  client.Export<List>()
      .Members<&List::Load, &List::StartBiography, &List::SetCur, &List::FinishCur, &List::GetBiographyData,
               &List::GetCurPlotStory, &List::SyncHistory, &List::curBiographyId>()
      .Function("SyncCur", SyncRun<List>)
      .Property("biographyDict", [](const List& list) { return list.biographyDict; });
}

}  // namespace vextor
