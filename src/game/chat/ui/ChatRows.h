// How a line of the chat looks, wherever it is shown.
#pragma once

#include "engine/ui/Node.h"
#include "game/chat/ServerChatData.h"

namespace vextor {

/// Its words, safe to show, with their emoji. The kind is Unknown for what a player has said.
SystemLine ChatText(const ChatMessage& line);

/// A tap on the head opens the sender's menu, from which the line can be reported. Without a sender both are blank.
void ShowSender(const ChatMessage& line, const Node& head, const Node& name);

// A row of the chat popup: the address of its item, and its content.
std::string TalkItemOf(const ChatMessage& line);
void FillTalkItem(const Node& row, const ChatLine& line);

/// Of a virtual list, whose rows tell their heights only as they come into view.
void ScrollToLastRow(const Node& list);

}  // namespace vextor
