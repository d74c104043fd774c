// The requests about comments on heroes. That for a bullet comment is DanmuManager's.
#pragma once

#include "framework/network/Send.h"
#include "game/comment/CommentMessages.h"

namespace vextor {

inline void SendAddHeroComment(int hero, const std::string& content) {
  Send(GameMessage_CGAddHeroComment{.heroId = hero, .content = content});
}
inline void SendLikeHeroComment(int hero, int comment) {
  Send(GameMessage_CGLikeHeroComment{.commentId = comment, .heroId = hero});
}

}  // namespace vextor
