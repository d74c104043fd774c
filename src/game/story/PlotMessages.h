// The messages of story.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/story/SceneRecords.h"
#include "game/story/StoryEnums.h"

namespace vextor {

struct GameMessage_CGEnterPlotInstance {
  static constexpr GameMessageDefine messageId{1915};
  Optional<1, int32_t> plotid;
  Optional<2, int32_t> pointid;
  Optional<3, int32_t> storyid;
  Undeclared undeclared;
};

struct GameMessage_GCEnterPlotInstanceRET {
  static constexpr GameMessageDefine messageId{1916};
  Optional<1, int32_t> result;
  Optional<2, int64_t> stamina;
  Optional<3, int32_t> plotid;
  Optional<4, int32_t> pointid;
  Optional<5, int32_t> storyid;
  Optional<6, int32_t> levelInfoId;
  Undeclared undeclared;
};

struct GameMessage_CGPlotInstanceFightResult {
  static constexpr GameMessageDefine messageId{1917};
  Optional<1, int32_t> plotid;
  Optional<2, int32_t> pointid;
  Optional<3, int32_t> storyid;
  Optional<4, int32_t> option;
  Optional<5, int32_t> result;
  Undeclared undeclared;
};

struct PlotCurrent {
  Optional<1, int32_t> pointid;
  Optional<2, int32_t> option;
  Repeated<3, int32_t> storyidlist;
  Undeclared undeclared;
};

struct PlotCurrentData {
  Optional<1, int32_t> difficulty;
  Repeated<2, PlotCurrent> currentlist;
  Undeclared undeclared;
};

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

struct GameMessage_CGPlotInstanceInfo {
  static constexpr GameMessageDefine messageId{1919};
  Optional<1, int32_t> dummy;
  Undeclared undeclared;
};

struct PlotHistory {
  Repeated<1, int32_t> record;
  Undeclared undeclared;
};

struct PlotHistoryData {
  Repeated<2, PlotHistory> historylist;
  Undeclared undeclared;
};

struct PlotInfo {
  Optional<1, int32_t> plotid;
  Optional<2, PlotHistoryData> history;
  Optional<3, PlotCurrentData> current;
  Optional<4, int32_t> pointcount;
  Undeclared undeclared;
};

struct GameMessage_GCPlotInstanceInfoRET {
  static constexpr GameMessageDefine messageId{1920};
  Optional<1, int32_t> result;
  Repeated<2, PlotInfo> info;
  Undeclared undeclared;
};

struct GameMessage_CGPlotInstanceStory {
  static constexpr GameMessageDefine messageId{1921};
  Optional<1, int32_t> plotid;
  Optional<2, int32_t> pointid;
  Optional<3, int32_t> storyid;
  Optional<4, int32_t> option;
  Undeclared undeclared;
};

struct GameMessage_GCPlotInstanceStoryRET {
  static constexpr GameMessageDefine messageId{1922};
  Optional<1, int32_t> result;
  Optional<2, PlotHistoryData> history;
  Optional<3, PlotCurrentData> current;
  Undeclared undeclared;
};

struct GameMessage_CGPlotInstanceRestartStory {
  static constexpr GameMessageDefine messageId{1923};
  Optional<1, int32_t> plotid;
  Undeclared undeclared;
};

struct GameMessage_GCPlotInstanceRestartStoryRET {
  static constexpr GameMessageDefine messageId{1924};
  Optional<1, int32_t> result;
  Optional<2, int32_t> plotid;
  Optional<3, PlotCurrentData> current;
  Undeclared undeclared;
};

struct GameMessage_CGPlotInstanceStart {
  static constexpr GameMessageDefine messageId{1925};
  Optional<1, int32_t> plotid;
  Optional<3, int32_t> difficulty;
  Undeclared undeclared;
};

struct GameMessage_GCPlotInstanceStartRET {
  static constexpr GameMessageDefine messageId{1926};
  Optional<1, int32_t> result;
  Optional<2, int32_t> plotid;
  Optional<3, int32_t> difficulty;
  Undeclared undeclared;
};

struct PlotReward {
  Optional<1, int32_t> pointid;
  Optional<2, int32_t> status;
  Undeclared undeclared;
};

MessageFamily PlotMessages();

}  // namespace vextor
