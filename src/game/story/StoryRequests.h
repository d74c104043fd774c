// The requests that start a level or an instance and claim their boxes. None names the team: the server has it.
#pragma once

#include <optional>

#include "framework/network/Send.h"
#include "game/story/InstanceMessages.h"
#include "game/story/StoryMessages.h"

namespace vextor {

/// A friend's hero that comes along. It counts only if both guids are known.
struct AssistChoice {
  int64_t assistFriend = 0;
  int64_t assistHero = 0;
  int assistPos = 0;  ///< its slot in the team
};

enum class StaminaCost { Single, Double };

void SendMsgEnterScene(int levelId, StaminaCost cost = StaminaCost::Single, const AssistChoice& assist = {});
void SendMsgEnterChallengeScene(int instanceId, int levelId, StaminaCost cost, const AssistChoice& assist = {});

/// `onlookers` are those of the experience instance; the others have no such list.
void SendMsgEnterActivityInstance(int instanceId, int levelId, int sceneType,
                                  const std::optional<std::vector<int64_t>>& onlookers = {});

inline void SendReqSceneBox(int levelId) { Send(GameMessage_CGReqSceneBox{.levelid = levelId}); }

/// The box 1, 2 or 3 of a ChapterStarData row.
inline void SendGetChapterStarBoxReward(int id, int box) {
  Send(GameMessage_CGGetChapterStarBoxReward{.chapterid = id, .starlvid = box});
}

inline void SendReqAwakeInstanceInfo() { Send(GameMessage_CGAwakeInstanceInfo{}); }
inline void SendReqAwakeInstanceBuyTime(int mapId) { Send(GameMessage_CGAwakeInstanceBuyTime{.mapid = mapId}); }

// The onlookers' places.
inline void SendMsgAskWatchPosition() { Send(GameMessage_CGGetActivityInstanceExpInfo{}); }
inline void SendOpenActivityInstanceExp(int index) { Send(GameMessage_CGOpenActivityInstanceExp{.index = index}); }

}  // namespace vextor
