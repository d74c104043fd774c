// Plots: branching stories such as a hero's biography. A plot (PlotMainDataTable) has points
// (PlotPointDisplayDataTable), and a point has story steps (PlotStoryInfoDataTable). Options and difficulties count
// from 1.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/story/SceneRecords.h"
#include "game/story/StoryEnums.h"

namespace vextor {

/// A point reached in the current run.
struct PlotCurrent {
  Optional<1, int32_t> pointid;
  Optional<2, int32_t> option;       // taken here; 0 for none
  Repeated<3, int32_t> storyidlist;  // the steps reached, the current one last
  Undeclared undeclared;
};

/// The run in progress.
struct PlotCurrentData {
  Optional<1, int32_t> difficulty;
  Repeated<2, PlotCurrent> currentlist;  // the player stands at the last
  Undeclared undeclared;
};

/// Points finished in an earlier run.
struct PlotHistory {
  Repeated<1, int32_t> record;  // point ids
  Undeclared undeclared;
};

/// All earlier runs.
struct PlotHistoryData {
  Repeated<2, PlotHistory> historylist;
  Undeclared undeclared;
};

/// Where the player stands with one plot.
struct PlotInfo {
  Optional<1, int32_t> plotid;
  Optional<2, PlotHistoryData> history;
  Optional<3, PlotCurrentData> current;  // absent while there is no run
  Optional<4, int32_t> pointcount;       // points finished
  Undeclared undeclared;
};

/// The reward of one point. No message carries it.
struct PlotReward {
  Optional<1, int32_t> pointid;
  Optional<2, int32_t> status;  // PlotInstanceRewardStatus
  Undeclared undeclared;
};

/// Asks for the player's plots.
struct GameMessage_CGPlotInstanceInfo {
  static constexpr GameMessageDefine messageId{1919};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

/// Every plot that the player has touched.
struct GameMessage_GCPlotInstanceInfoRET {
  static constexpr GameMessageDefine messageId{1920};
  Optional<1, int32_t> result;
  Repeated<2, PlotInfo> info;
  Undeclared undeclared;
};

/// Starts a run.
struct GameMessage_CGPlotInstanceStart {
  static constexpr GameMessageDefine messageId{1925};
  static constexpr bool spends = true;
  Optional<1, int32_t> plotid;
  Optional<3, int32_t> difficulty;
  Undeclared undeclared;
};

/// The run has started.
struct GameMessage_GCPlotInstanceStartRET {
  static constexpr GameMessageDefine messageId{1926};
  Optional<1, int32_t> result;
  Optional<2, int32_t> plotid;
  Optional<3, int32_t> difficulty;
  Undeclared undeclared;
};

/// A story step is finished.
struct GameMessage_CGPlotInstanceStory {
  static constexpr GameMessageDefine messageId{1921};
  Optional<1, int32_t> plotid;
  Optional<2, int32_t> pointid;
  Optional<3, int32_t> storyid;
  Optional<4, int32_t> option;  // chosen; without a choice 1, or 0 if nothing follows
  Undeclared undeclared;
};

/// The plot after that step.
struct GameMessage_GCPlotInstanceStoryRET {
  static constexpr GameMessageDefine messageId{1922};
  Optional<1, int32_t> result;
  Optional<2, PlotHistoryData> history;
  Optional<3, PlotCurrentData> current;  // absent: the run has ended
  Undeclared undeclared;
};

/// Asks to fight the step at which the player stands.
struct GameMessage_CGEnterPlotInstance {
  static constexpr GameMessageDefine messageId{1915};
  static constexpr bool spends = true;
  Optional<1, int32_t> plotid;
  Optional<2, int32_t> pointid;
  Optional<3, int32_t> storyid;
  Undeclared undeclared;
};

/// The fight may begin.
struct GameMessage_GCEnterPlotInstanceRET {
  static constexpr GameMessageDefine messageId{1916};
  Optional<1, int32_t> result;
  Optional<2, int64_t> stamina;
  Optional<3, int32_t> plotid;
  Optional<4, int32_t> pointid;
  Optional<5, int32_t> storyid;
  Optional<6, int32_t> levelInfoId;  // a row of the level table
  Undeclared undeclared;
};

/// Reports how the fight ended.
struct GameMessage_CGPlotInstanceFightResult {
  static constexpr GameMessageDefine messageId{1917};
  static constexpr bool spends = true;  // else its reward could be lost unnoticed
  Optional<1, int32_t> plotid;
  Optional<2, int32_t> pointid;
  Optional<3, int32_t> storyid;
  Optional<4, int32_t> option;  // the link that this outcome takes; 0 for none
  Optional<5, int32_t> result;  // BattleResult: 0 is a win
  Undeclared undeclared;
};

/// The run after the fight, and the rewards.
struct GameMessage_GCPlotInstanceFightResultRET {
  static constexpr GameMessageDefine messageId{1918};
  Optional<1, int32_t> result;
  Optional<2, int64_t> stamina;
  Optional<3, int32_t> plotid;
  Optional<4, int32_t> pointid;
  Optional<5, int32_t> storyid;
  Optional<6, PlotCurrentData> current;
  Optional<7, SceneInfo> sceneinfo;
  Optional<8, SceneRewardInfo> scenerewardinfo;
  Undeclared undeclared;
};

/// Drops the run in progress.
struct GameMessage_CGPlotInstanceRestartStory {
  static constexpr GameMessageDefine messageId{1923};
  static constexpr bool spends = true;  // its answer leads into that plot
  Optional<1, int32_t> plotid;
  Undeclared undeclared;
};

/// The plot after the restart.
struct GameMessage_GCPlotInstanceRestartStoryRET {
  static constexpr GameMessageDefine messageId{1924};
  Optional<1, int32_t> result;
  Optional<2, int32_t> plotid;
  Optional<3, PlotCurrentData> current;
  Undeclared undeclared;
};

MessageFamily PlotMessages();

}  // namespace vextor
