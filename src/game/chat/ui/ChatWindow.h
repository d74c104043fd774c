// The chat: five channels, the horn, and the input. What the player sends shows when the server gives it back.
#pragma once

#include <deque>

#include "framework/windows/EnforceWindow.h"
#include "game/chat/ChatEvents.h"
#include "game/chat/ChatMessage.h"

namespace vextor {

class ChatPlayerList;

class ChatWindow : public EnforceWindow {
  void OnInit() override;
  void ListenToChat();
  void BindBuyHornPanel();
  void OnShown() override;
  void SetData(const EventArgs& args) override;
  void OnHide() override;
  void OnCloseUI();

  int CurChatType() const { return channel_; }
  void SelectTab(int channel);
  void OnTabChange(int channel);
  void LosePartner();
  void FollowFriends();
  void OnRecvChatMsg(const ChatArgs& heard);
  void Refresh();
  void RefreshPrivate();
  ChatPlayerList& Recent() const;
  ChatPlayerList& Friends() const;

  void ScrollTalkListToBottom();
  void ShowUnseen() const;

  void CheckHornType() const;
  void OnClickHornBtn() const;
  void RefreshHorn() const;
  void OnSendChatMsg();
  void OfferRefused();
  void ShowEmojiPicker() const;

  std::shared_ptr<const std::deque<ChatLine>> listed_;  // the lines on show
  int channel_ = 0;                                     // a ChatType
  int infoNoShowNum_ = 0;                               // lines that came while the player was reading further up
};

}  // namespace vextor
