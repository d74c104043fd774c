// The requests that start a level and claim its boxes. None names the team: the server has it.
#pragma once

#include <optional>

#include "framework/network/Send.h"
#include "game/story/StoryMessages.h"

namespace vextor {

/// A friend's hero that comes along. It counts only if both guids are known.
struct AssistChoice {
  std::optional<TeamHeroData> Lent() const;

  int64_t assistFriend = 0;
  int64_t assistHero = 0;
  int assistPos = 0;  ///< its slot in the team
};

enum class StaminaCost { Single, Double };

constexpr StaminaCost DoubledIf(bool doubled) { return doubled ? StaminaCost::Double : StaminaCost::Single; }

void SendMsgEnterScene(int levelId, StaminaCost cost = StaminaCost::Single, const AssistChoice& assist = {});

inline void SendReqSceneBox(int levelId) { Send(GameMessage_CGReqSceneBox{.levelid = levelId}); }

/// The box 1, 2 or 3 of a ChapterStarData row.
inline void SendGetChapterStarBoxReward(int id, int box) {
  Send(GameMessage_CGGetChapterStarBoxReward{.chapterid = id, .starlvid = box});
}

}  // namespace vextor
