#include "game/story/PlotMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

MessageFamily PlotMessages() {
  return Family<GameMessage_CGEnterPlotInstance, GameMessage_GCEnterPlotInstanceRET,
                GameMessage_CGPlotInstanceFightResult, PlotCurrent, PlotCurrentData,
                GameMessage_GCPlotInstanceFightResultRET, GameMessage_CGPlotInstanceInfo, PlotHistory, PlotHistoryData,
                PlotInfo, GameMessage_GCPlotInstanceInfoRET, GameMessage_CGPlotInstanceStory,
                GameMessage_GCPlotInstanceStoryRET, GameMessage_CGPlotInstanceRestartStory,
                GameMessage_GCPlotInstanceRestartStoryRET, GameMessage_CGPlotInstanceStart,
                GameMessage_GCPlotInstanceStartRET, PlotReward>();
}

}  // namespace vextor
