// Plots. The server walks the client's tables: an option's `target` is the next step, and a step without options ends
// the run.
#include "practice/server/PlotReplies.h"

#include <set>

#include "game/biography/PlotMessages.h"
#include "game/biography/PlotTables.h"
#include "game/common/CommonEnum.h"
#include "practice/server/Fighters.h"
#include "practice/server/LevelReplies.h"
#include "practice/server/MissionReplies.h"
#include "practice/server/PracticeServer.h"
#include "practice/server/Purse.h"
#include "practice/server/Rows.h"
#include "practice/server/ServerErrors.h"

namespace vextor::practice {
namespace {

struct PlotsPlayed {
  std::map<int, PlotInfo> plots;
  std::set<int> levelsWon;
  int lastFight = 0;  // the step, whose answer may have been lost
  GameMessage_GCPlotInstanceFightResultRET lastVerdict;
};

PlotInfo& PlotRecord(Player& player, int plotId) {
  return player.State<PlotsPlayed>().plots.try_emplace(plotId, PlotInfo{.plotid = plotId}).first->second;
}

/// Null unless the run stands where the request says.
const PlotStoryInfoDataTable* StepNamedBy(Player& player, const auto& request) {
  const auto& points = PlotRecord(player, request.plotid).current->currentlist;
  if (points.empty() || points.back().storyidlist.back() != request.storyid) return nullptr;
  return Table<PlotDataSet>().GetPlotStoryInfoDataTable(request.storyid);
}

void StepTo(PlotInfo& plot, const PlotStoryInfoDataTable& step) {
  auto& points = plot.current.Edit().currentlist;
  if (points.empty() || points.back().pointid != step.pointid) points.push_back({.pointid = step.pointid});
  points.back().storyidlist.push_back(step.id);
}

void EndRun(Player& player, PlotInfo& plot) {
  PlotHistory& run = plot.history.Edit().historylist.emplace_back();
  for (const PlotCurrent& point : plot.current->currentlist) run.record.push_back(point.pointid);
  plot.current = decltype(plot.current)();
  plot.pointcount = PointsFinished(player, plot.plotid);
  PushMission(player,
              ValueOf(Table<PlotDataSet>().GetPlotMainDataTable(plot.plotid), &PlotMainDataTable::maxmapreward));
}

bool TakeOption(Player& player, PlotInfo& plot, const PlotStoryInfoDataTable& step, int option) {
  const auto& table = Table<PlotDataSet>();
  const PlotPointConectDataTable* link = table.GetPlotPointConectDataTable(step.id);
  if (!link) {
    EndRun(player, plot);
    return true;
  }
  const int target = ValueOf(RowAt(link->optionList, option - 1), &PlotPointOptionData::target);
  const PlotStoryInfoDataTable* next = table.GetPlotStoryInfoDataTable(target);
  if (next) StepTo(plot, *next);
  return next != nullptr;
}

GameMessage_GCPlotInstanceStartRET StartPlot(Player& player, const GameMessage_CGPlotInstanceStart& request) {
  const auto& table = Table<PlotDataSet>();
  const auto* start = table.GetPlotPointDisplayDataTable(
      ValueOf(table.GetPlotMainDataTable(request.plotid), &PlotMainDataTable::startpointid));
  const auto* first = table.GetPlotStoryInfoDataTable(ValueOf(start, &PlotPointDisplayDataTable::startstoryid));
  if (!first) return {.result = failed};
  PlotInfo& plot = PlotRecord(player, request.plotid);
  plot.current = PlotCurrentData{.difficulty = *request.difficulty};
  StepTo(plot, *first);
  return {.plotid = *request.plotid, .difficulty = *request.difficulty};
}

GameMessage_GCPlotInstanceStoryRET FinishStep(Player& player, const GameMessage_CGPlotInstanceStory& request) {
  PlotInfo& plot = PlotRecord(player, request.plotid);
  const PlotStoryInfoDataTable* step = StepNamedBy(player, request);
  if (!step || !TakeOption(player, plot, *step, request.option)) return {.result = failed};
  return {.history = plot.history, .current = plot.current};
}

const LevelInfoData* LevelNamedBy(Player& player, const auto& request) {
  const PlotStoryInfoDataTable* step = StepNamedBy(player, request);
  const int* level = step ? RowAt(step->levelid, PlotRecord(player, request.plotid).current->difficulty - 1) : nullptr;
  return level ? Table<LevelDataSet>().GetLevelInfo(*level) : nullptr;
}

/// A biography's battle is free once it has been won, and then pays nothing.
bool PlotFightIsFree(Player& player, int plotId, const LevelInfoData& level) {
  return Needed(Table<PlotDataSet>().GetPlotMainDataTable(plotId), plotId).type == PLOTINSTANCE_STORY &&
         player.State<PlotsPlayed>().levelsWon.contains(level.id);
}

GameMessage_GCEnterPlotInstanceRET EnterPlotFight(Player& player, const GameMessage_CGEnterPlotInstance& request) {
  const LevelInfoData* level = LevelNamedBy(player, request);
  if (!level) return {.result = failed};
  ForgetAttempt(player);
  const bool free = PlotFightIsFree(player, request.plotid, *level);
  if (!free && !Pay(player, CommonEnum::StaminaId, level->physical)) return {.result = noStamina};
  AttemptLevel(player, free ? 0 : level->id, level->physical);
  return {.stamina = *player.summoner.stamina, .levelInfoId = level->id};
}

GameMessage_GCPlotInstanceFightResultRET SettlePlotFight(Player& player,
                                                         const GameMessage_CGPlotInstanceFightResult& request) {
  PlotInfo& plot = PlotRecord(player, request.plotid);
  const LevelInfoData* level = LevelNamedBy(player, request);
  if (!level || !TakeOption(player, plot, *StepNamedBy(player, request), request.option)) return {.result = failed};
  if (request.result != BATTLE_SUCESS) {
    GiveUpLevel(player);
    return {.current = plot.current, .scenerewardinfo = SceneRewardInfo{BATTLE_FAIL}};
  }

  const int times = PlotFightIsFree(player, request.plotid, *level) ? 0 : 1;
  player.State<PlotsPlayed>().levelsWon.insert(level->id);
  const auto won = WinLevel(player, *level, MainTeamOf(player), {}, times);
  AttemptLevel(player, 0, 0);
  CountDeed(player, Deed::BattleWon);
  return {.current = plot.current, .sceneinfo = *won.sceneinfo, .scenerewardinfo = *won.scenerewardinfo};
}

GameMessage_GCPlotInstanceFightResultRET EndPlotFight(Player& player,
                                                      const GameMessage_CGPlotInstanceFightResult& request) {
  auto& played = player.State<PlotsPlayed>();
  if (LevelNamedBy(player, request)) {
    played.lastVerdict = SettlePlotFight(player, request);
    played.lastFight = request.storyid;
  } else if (played.lastFight != request.storyid) {
    return {.result = failed};
  }
  return played.lastVerdict;
}

}  // namespace

int PointsFinished(Player& player, int plotId) {
  const auto& plots = player.State<PlotsPlayed>().plots;
  if (!plots.contains(plotId)) return 0;
  std::set<int> points;
  for (const PlotHistory& run : plots.at(plotId).history->historylist)
    points.insert(run.record.begin(), run.record.end());
  return std::ssize(points);
}

void AddPlotReplies(PracticeServer& server) {
  server.On<GameMessage_CGPlotInstanceInfo>([](Player& player, auto&) {
    GameMessage_GCPlotInstanceInfoRET all;
    for (const auto& [id, plot] : player.State<PlotsPlayed>().plots) all.info.push_back(plot);
    return all;
  });
  server.On<GameMessage_CGPlotInstanceStart>(StartPlot);
  server.On<GameMessage_CGPlotInstanceRestartStory>([](Player& player, auto& request) {
    PlotRecord(player, request.plotid).current = decltype(PlotInfo::current)();
    return GameMessage_GCPlotInstanceRestartStoryRET{.plotid = *request.plotid};
  });
  server.On<GameMessage_CGPlotInstanceStory>(FinishStep);
  server.On<GameMessage_CGEnterPlotInstance>(EnterPlotFight);
  server.On<GameMessage_CGPlotInstanceFightResult>(EndPlotFight);
}

}  // namespace vextor::practice
