#include "game/biography/BiographyExports.h"

#include "framework/tables/ScriptDictionary.h"
#include "framework/tables/ScriptNames.h"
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
  if (run) return holder.SyncCur(*run);
  holder.SyncCur({});
}

}  // namespace

void ExportBiography(Client& client) {
  using Data = ServerBiographyData;
  using List = ServerBiographyList;
  ExportOnMirror<SendPlotInstanceInfo, SendPlotInstanceRestartStory, SendPlotInstanceStart, SendPlotInstanceStory,
                 SendEnterPlotInstance, SendPlotInstanceFightResult>(client);
  client.Export("PlotDataSet").Members<&OrderByAsc>();
  NameDictionaries(client, "PlotDataSet", {{"PlotUIConfigConectDict", "PlotUIConfigList"}});
  ExportDictionary(client, "heroPlotDict", &PlotDataSet::GetPlotMainDataTableByHero, &PlotDataSet::PlotMainList,
                   &PlotMainDataTable::heroid);
  ExportDictionary(client, "plotPointListDict", &PlotDataSet::GetPointList, &PlotDataSet::PlotPointDisplayList,
                   &PlotPointDisplayDataTable::plotid);
  ExportDictionary(client, "plotAchievesCollectionDict", &PlotDataSet::GetAchievesList, &PlotDataSet::PlotAchivesList,
                   &PlotAchivesDataTable::plotid);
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
      .Function("BuildHistoryList", [](Data&) {})  // it is up to date
      .Factory([](const PlotInfo& record) { return std::make_shared<Data>(record); })
      .Factory([](std::optional<int> plot, std::optional<int> difficulty) {
        const auto data = std::make_shared<Data>(PlotInfo{.plotid = plot.value_or(0)});
        if (plot) data->ResetProgress(difficulty.value_or(1));
        return data;
      })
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
