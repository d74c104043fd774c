#include "game/comment/CommentMessages.h"

#include "framework/protocol/Family.h"

namespace vextor {

MessageFamily CommentMessages() {
  return Family<GameMessage_CGAddDanmu, GameMessage_GCAddDanmuRET, GameMessage_CGAddHeroComment,
                GameMessage_GCAddHeroCommentRET, GameMessage_CGLikeHeroComment, GameMessage_GCLikeHeroCommentRET,
                GameMessage_CGComment, GameMessage_GCCommentRET>();
}

}  // namespace vextor
