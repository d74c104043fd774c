// The social page: a tab for the guild, or for finding one, and a tab for friends.
#pragma once

#include "framework/windows/PageWindow.h"
#include "game/guild/ui/MyGuildWindowCmpt.h"

namespace vextor {

class ChatCityComponent;
class FriendTab;
class GuildListWindowCmpt;

class SocialWindow : public PageWindow {
  enum class EWinType { None = -1, Guild, Friend };

  void OnInit() override;
  void OnShown() override;
  void OnHide() override;
  void ShowAgain() override;
  void Refresh() override;

  void ShowFriend();
  void ShowGuild();
  void TakeDownGuild();
  void ShowMyGuild(MyGuildWindowCmpt::Record record);
  void ShowGuildList();

  FriendTab& Friends() const;
  GuildListWindowCmpt& GuildList() const;
  MyGuildWindowCmpt& MyGuild() const { return ui["guildUI/myGuildWindow"].As<MyGuildWindowCmpt>(); }
  ChatCityComponent& Chat() const;

  EWinType current_ = EWinType::None;
  Lifetime guildTab_;
};

}  // namespace vextor
