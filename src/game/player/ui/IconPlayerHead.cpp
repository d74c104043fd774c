#include "game/player/ui/IconPlayerHead.h"

#include "framework/windows/UIManager.h"
#include "game/common/ui/UITool.h"
#include "game/friend/FriendRecords.h"
#include "game/player/IPlayerInfo.h"
#include "game/player/ServerDataManager.h"

namespace vextor {
namespace {

/// A head outlives the list entry that it was filled from.
class RememberedPlayer : public IPlayerInfo {
 public:
  explicit RememberedPlayer(const IPlayerInfo& of)
      : name_(of.name()),
        guid_(of.guid()),
        guildid_(of.guildid()),
        portrait_(of.portrait()),
        frame_(of.portraitFrame()),
        level_(of.level()),
        status_(of.status()) {}

  std::string name() const override { return name_; }
  int64_t guid() const override { return guid_; }
  int64_t guildid() const override { return guildid_; }
  int portrait() const override { return portrait_; }
  int portraitFrame() const override { return frame_; }
  int level() const override { return level_; }
  int status() const override { return status_; }

 private:
  std::string name_;
  int64_t guid_, guildid_;
  int portrait_, frame_, level_, status_;
};

}  // namespace

void IconPlayerHead::OnInit() {
  ui.Click([this] { OnView(); });
}

void IconPlayerHead::Init(const IPlayerInfo& player, std::optional<PlayerChatInfo> chat) {
  Init(player.portrait(), player.level(), player.portraitFrame());
  playerInfo_ = std::make_shared<RememberedPlayer>(player);
  if (chat && chat->IsChat) playerChatInfo_ = std::move(chat);
}

void IconPlayerHead::Init(const FriendInfo& player) { Init(player.portrait, player.level, player.portraitframe); }

void IconPlayerHead::Init(int portrait, int level, int portraitFrame) {
  playerInfo_.reset();
  playerChatInfo_.reset();
  ui["head"].Icon(UITool::GetHeadOrFrameIcon(portrait));
  ui["frame"].Icon(UITool::GetHeadOrFrameIcon(portraitFrame));
  ui["level"].Text(level);
}

void IconPlayerHead::OnView() const {
  if (!playerInfo_ || Mirror().IsSelf(playerInfo_->guid())) return;
  const Rect head = ui.Bounds();
  Windows().OpenEnforceWindow(
      EnforceWindowPage::PlayerInfoWindow,
      PlayerInfoWindowArgs{
          .playerInfo = playerInfo_, .pos = head.Center(), .size = head.Size(), .playerChatInfo = playerChatInfo_});
}

}  // namespace vextor
