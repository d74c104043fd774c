// What players write on heroes and stories.
#pragma once

#include "framework/protocol/Fields.h"

namespace vextor {

/// Posts a bullet comment ("danmu"), which will fly across a story scene.
struct GameMessage_CGAddDanmu {
  static constexpr GameMessageDefine messageId{1733};
  Optional<1, int32_t> storyId;  // a LevelStoryData row
  Optional<2, std::string> content;
  Optional<3, int32_t> time;  // milliseconds into a video, a dialog line's id, or 0
  Undeclared undeclared;
};

/// Matters only if it failed: the comment is shown already.
struct GameMessage_GCAddDanmuRET {
  static constexpr GameMessageDefine messageId{1734};
  Optional<1, int32_t> result;
  Optional<2, int32_t> storyId;
  Optional<3, std::string> content;
  Optional<4, int32_t> time;
  Undeclared undeclared;
};

/// Posts a comment on a hero.
struct GameMessage_CGAddHeroComment {
  static constexpr GameMessageDefine messageId{1735};
  Optional<1, int32_t> heroId;  // comments are kept by group, which is this / 10
  Optional<2, std::string> content;
  Undeclared undeclared;
};

/// Whether the comment was taken.
struct GameMessage_GCAddHeroCommentRET {
  static constexpr GameMessageDefine messageId{1736};
  Optional<1, int32_t> result;
  Optional<2, int32_t> heroId;
  Optional<3, std::string> content;
  Undeclared undeclared;
};

/// Likes a comment.
struct GameMessage_CGLikeHeroComment {
  static constexpr GameMessageDefine messageId{1737};
  Optional<1, int32_t> commentId;
  Optional<2, int32_t> heroId;
  Undeclared undeclared;
};

/// Whether the like was taken.
struct GameMessage_GCLikeHeroCommentRET {
  static constexpr GameMessageDefine messageId{1738};
  Optional<1, int32_t> result;
  Optional<2, int32_t> commentId;
  Optional<3, int32_t> heroId;
  Undeclared undeclared;
};

// Known to the server, not used by the client

/// A comment, with a description of the device.
struct GameMessage_CGComment {
  static constexpr GameMessageDefine messageId{1183};
  Optional<1, int32_t> commentid;
  Optional<2, std::string> comment;
  Optional<3, std::string> device_info;
  Undeclared undeclared;
};

/// Whether it was taken.
struct GameMessage_GCCommentRET {
  static constexpr GameMessageDefine messageId{1184};
  Optional<1, int32_t> result;
  Undeclared undeclared;
};

MessageFamily CommentMessages();

}  // namespace vextor
