// How far the player has come in the heroes' biographies ("plots"), and which is being played. It is not part of the
// fetch after a login: the biographies' windows ask for it.
#pragma once

#include <map>
#include <set>

#include "framework/event/MessageDefine.h"
#include "framework/network/Send.h"
#include "game/biography/PlotMessages.h"

namespace vextor {

struct PlotMainDataTable;

inline constexpr MessageDefine OnStepRefused{1071};  ///< the server has not taken a SendPlotInstanceStory

class ServerBiographyData {
 public:
  explicit ServerBiographyData(const PlotInfo& record);

  /// A new run, at the start point; none if the tables lack that.
  void ResetProgress(int difficulty);
  void SyncHistory(const PlotHistoryData& history);

  /// An absent run means that there is none any more.
  void SyncCur(const decltype(PlotInfo::current)& run) { plotInfo.current = run; }

  // Where the run stands; 0 without one.
  int pointId() const;
  int storyId() const;
  int difficult() const { return plotInfo.current.Has() ? *plotInfo.current->difficulty : 1; }
  bool HaveProgress() const;
  std::vector<int> GetCurrent() const;  ///< its points so far

  int finishCount() const { return plotInfo.pointcount; }
  int totalFinishCount() const;  ///< points seen, those of this run included
  bool FinishHistory(int point) const { return historyList.contains(point); }

  const int plotId;
  const PlotMainDataTable* const rawData;  ///< null if the table lacks it
  PlotInfo plotInfo;
  std::set<int> historyList;  ///< the points of all finished runs

 private:
  void BuildHistoryList();
};

using BiographyPtr = std::shared_ptr<ServerBiographyData>;

class ServerBiographyList {
 public:
  ServerBiographyList() = default;

  /// In place of all; which one is being played stays.
  void Load(const std::vector<PlotInfo>& plots);

  void StartBiography(int plotId, int difficulty);
  void SetCur(int plotId) { curBiographyId = plotId; }
  void FinishCur() { curBiographyId = 0; }

  // Null for one that has never been started.
  BiographyPtr GetBiographyData(int plotId) const;
  BiographyPtr GetCurPlotStory() const { return GetBiographyData(curBiographyId); }

  // Of the one being played, if any.
  void SyncHistory(const PlotHistoryData& history) const;
  void SyncCur(const decltype(PlotInfo::current)& run) const;

  std::map<int, BiographyPtr> biographyDict;
  int curBiographyId = 0;
  bool isLoaded = false;  ///< until then nobody knows which runs are in progress
};

inline void SendPlotInstanceInfo() { Send(GameMessage_CGPlotInstanceInfo{}); }
inline void SendPlotInstanceRestartStory(int plotId) { Send(GameMessage_CGPlotInstanceRestartStory{.plotid = plotId}); }
inline void SendPlotInstanceStart(int plotId, int difficulty) {
  Send(GameMessage_CGPlotInstanceStart{.plotid = plotId, .difficulty = difficulty});
}

// About the step at which the player stands; nothing is sent while no biography is being played.
void SendPlotInstanceStory(int option);
void SendEnterPlotInstance();
void SendPlotInstanceFightResult(int option, int result);

}  // namespace vextor
