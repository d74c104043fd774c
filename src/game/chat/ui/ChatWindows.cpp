#include "game/chat/ui/ChatWindows.h"

#include "framework/Client.h"
#include "game/battle/BattleEvents.h"
#include "game/chat/ui/AccuseWindow.h"
#include "game/chat/ui/ChatCityComponent.h"
#include "game/chat/ui/ChatPlayerList.h"
#include "game/chat/ui/ChatWindow.h"
#include "game/chat/ui/Emoji.h"
#include "game/city/CityEvents.h"

namespace vextor {
namespace {

/// Runs the strip on the screens that do not know of the chat.
class ChatStrips {
 public:
  ChatStrips() {
    using Where = ChatCityComponent::Where;
    const auto on = [this](MessageDefine event, EventHandler handler) {
      life_.Keep(RegisterEvent(event, std::move(handler)));
    };
    on(OnCityEntered, [this](const Node& page) { Start(inCity_ = page["ChatPanel"], Where::City); });
    on(OnCityLeft, [this] { Stop(inCity_); });
    on(OnBattleChatShown, [this](const Node& strip) { Start(inBattle_ = strip, Where::Battle); });
    on(OnBattleChatHidden, [this] { Stop(inBattle_); });
  }

 private:
  static void Start(const Node& strip, ChatCityComponent::Where where) { strip.As<ChatCityComponent>().InitUI(where); }
  static void Stop(const Node& strip) {
    if (auto* running = strip.Is<ChatCityComponent>()) running->ReleaseUI();
  }

  Node inCity_, inBattle_;
  Lifetime life_;
};

}  // namespace

void AddChatWindows(Client& client) {
  client.Popup(EnforceWindowPage::ChatWindow, Make<ChatWindow>);
  client.Popup(EnforceWindowPage::AccuseWindow, Make<AccuseWindow>);
  client.Popup(EnforceWindowPage::ReportSuccessWindow, Make<ReportSuccessWindow>);
  client.Component<ChatCityComponent>();
  client.Component<ChatPlayerList>();
  client.Component<ChatPlayerList>("ui://ChatWindow/StrangeList");
  client.Manager<EmojiParser>(Phase::PostInitOther);
  client.Manager<ChatStrips>(Phase::PostInitOther);
}

}  // namespace vextor
