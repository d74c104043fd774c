// The activities that are running.
#include "game/activity/ActivityMessages.h"
#include "practice/server/PracticeServer.h"
#include "practice/server/Replies.h"

namespace vextor::practice {
namespace {

/// While it is open, the pools that have a pity fan show it.
activityInfo DrawPityActivity() {
  constexpr int id = 1201, drawPity = 12;
  return {.id = id,
          .activityData = activityData{.id = id},
          .activitySets = activitySets{.id = id,
                                       .name = "星河花扇",
                                       .type = drawPity,
                                       .opentime = "2020-01-01 00:00:00",
                                       .closetime = "2099-01-01 00:00:00"}};
}

}  // namespace

void AddActivityReplies(PracticeServer& server) {
  server.On<GameMessage_CGActivityInfo>(
      [](Player&, auto&) { return GameMessage_GCActivityInfoRET{.activityInfo = {DrawPityActivity()}}; });
}

}  // namespace vextor::practice
