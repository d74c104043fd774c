// A player's portrait in its frame, with the level.
#pragma once

#include "engine/ui/Widget.h"
#include "game/friend/PlayerInfoWindowArgs.h"

namespace vextor {

struct FriendInfo;

class IconPlayerHead : public Widget {
 public:
  static constexpr std::string_view item = "ui://CommonTools/PlayerHeadIcon";

  /// A tap opens that player's menu, unless it is oneself. With `chat` the menu can report what they said.
  void Init(const IPlayerInfo& player, std::optional<PlayerChatInfo> chat = {});

  // Only the look.
  void Init(const FriendInfo& player);
  void Init(int portrait, int level, int portraitFrame);

 private:
  void OnInit() override;
  void OnView() const;

  std::shared_ptr<const IPlayerInfo> playerInfo_;
  std::optional<PlayerChatInfo> playerChatInfo_;
};

}  // namespace vextor
