#include "game/biography/PlotMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

MessageFamily PlotMessages() {
  return Family<PlotCurrent, PlotCurrentData, PlotHistory, PlotHistoryData, PlotInfo, PlotReward,
                GameMessage_CGPlotInstanceInfo, GameMessage_GCPlotInstanceInfoRET, GameMessage_CGPlotInstanceStart,
                GameMessage_GCPlotInstanceStartRET, GameMessage_CGPlotInstanceStory, GameMessage_GCPlotInstanceStoryRET,
                GameMessage_CGEnterPlotInstance, GameMessage_GCEnterPlotInstanceRET,
                GameMessage_CGPlotInstanceFightResult, GameMessage_GCPlotInstanceFightResultRET,
                GameMessage_CGPlotInstanceRestartStory, GameMessage_GCPlotInstanceRestartStoryRET>();
}

}  // namespace vextor
