/*
 * Mirrors the player's plot progress and sends the requests that depend on it. Load replaces the
 * whole dictionary, StartBiography begins a run locally, and the two Sync methods pass news on to
 * the plot chosen by curBiographyId. The position of a run is the last step of its last point, and
 * SendAtCurrentStep stamps that position on each request about a step.
 */
#include "game/biography/ServerBiographyList.h"

#include "engine/LogSystem.h"
#include "game/biography/PlotTables.h"
#include "game/player/ServerDataManager.h"

namespace vextor {
namespace {

// Takes the request by value and as a template, since the three message types share just the names
// of the position fields filled in here.
void SendAtCurrentStep(auto request) {
  const BiographyPtr story = Mirror<ServerBiographyList>().GetCurPlotStory();
  if (!story) return;
  request.plotid = story->plotId;
  request.pointid = story->pointId();
  request.storyid = story->storyId();
  Send(request);
}

}  // namespace

// Members are initialised in the order of their declaration, so `plotId` must stay declared before
// `rawData`, which is looked up with it.
ServerBiographyData::ServerBiographyData(const PlotInfo& record)
    : plotId(record.plotid), rawData(Table<PlotDataSet>().GetPlotMainDataTable(plotId)), plotInfo(record) {
  BuildHistoryList();
}

void ServerBiographyData::BuildHistoryList() {
  // The set merges the runs: records 1, 2, 3 and 1, 2, 4 give four points. It is not cleared
  // first, so points already held stay.
  for (const PlotHistory& run : plotInfo.history->historylist) historyList.insert(run.record.begin(), run.record.end());
}

void ServerBiographyData::ResetProgress(int difficulty) {
  // The old run is dropped before the start point is looked up. If that fails, the new run has a
  // difficulty but no points, and pointId and storyId give 0.
  plotInfo.current = PlotCurrentData{.difficulty = difficulty};
  const auto* start = rawData ? Table<PlotDataSet>().GetPlotPointDisplayDataTable(rawData->startpointid) : nullptr;
  if (!start) return LogSystem::Error("The plot {0} has no start point", plotId);
  // The first step is entered with the point, so storyId has an answer before the server has sent
  // anything.
  plotInfo.current.Edit().currentlist.push_back({.pointid = start->id, .storyidlist = {start->startstoryid}});
}

void ServerBiographyData::SyncHistory(const PlotHistoryData& history) {
  plotInfo.history = history;
  BuildHistoryList();
}

int ServerBiographyData::pointId() const {
  const auto& points = plotInfo.current->currentlist;
  return points.empty() ? 0 : *points.back().pointid;
}

// Gives 0 as well when the last point has no step yet, even if earlier points have some.
int ServerBiographyData::storyId() const {
  const auto& points = plotInfo.current->currentlist;
  return points.empty() || points.back().storyidlist.empty() ? 0 : points.back().storyidlist.back();
}

bool ServerBiographyData::HaveProgress() const {
  const auto& points = plotInfo.current->currentlist;
  return !points.empty() && !points.front().storyidlist.empty();
}

std::vector<int> ServerBiographyData::GetCurrent() const {
  std::vector<int> points;
  for (const PlotCurrent& point : plotInfo.current->currentlist) points.push_back(point.pointid);
  return points;
}

int ServerBiographyData::totalFinishCount() const {
  // Adds just those points of the run that history lacks: with history 1, 2, 3 and a run through
  // 1, 2, 5 the result is 3 + 1 = 4.
  const auto fresh = std::ranges::count_if(GetCurrent(), [this](int point) { return !FinishHistory(point); });
  return static_cast<int>(std::ssize(historyList) + fresh);
}

void ServerBiographyList::Load(const std::vector<PlotInfo>& plots) {
  isLoaded = true;
  biographyDict.clear();
  // Makes new objects, so a BiographyPtr taken earlier stays valid but keeps the old progress;
  // fetch it again after a load.
  for (const PlotInfo& plot : plots) biographyDict[plot.plotid] = std::make_shared<ServerBiographyData>(plot);
}

void ServerBiographyList::StartBiography(int plotId, int difficulty) {
  curBiographyId = plotId;
  BiographyPtr& story = biographyDict[plotId];
  // The reference fills the slot that operator[] has just made. An existing entry is kept, so its
  // history survives a restart.
  if (!story) story = std::make_shared<ServerBiographyData>(PlotInfo{.plotid = plotId});
  story->ResetProgress(difficulty);
}

BiographyPtr ServerBiographyList::GetBiographyData(int plotId) const {
  const auto story = biographyDict.find(plotId);
  return story == biographyDict.end() ? nullptr : story->second;
}

void ServerBiographyList::SyncHistory(const PlotHistoryData& history) const {
  if (const BiographyPtr story = GetCurPlotStory()) story->SyncHistory(history);
}

void ServerBiographyList::SyncCur(const decltype(PlotInfo::current)& run) const {
  if (const BiographyPtr story = GetCurPlotStory()) story->SyncCur(run);
}

void SendPlotInstanceStory(int option) { SendAtCurrentStep(GameMessage_CGPlotInstanceStory{.option = option}); }

void SendEnterPlotInstance() { SendAtCurrentStep(GameMessage_CGEnterPlotInstance{}); }

void SendPlotInstanceFightResult(int option, int result) {
  SendAtCurrentStep(GameMessage_CGPlotInstanceFightResult{.option = option, .result = result});
}

}  // namespace vextor
