#include "game/common/ui/SmallWidgets.h"

namespace vextor {

void GlobalWaiting::Update() {
  constexpr float degreesPerFrame = 5;
  const Node wheel = ui["n1"];
  wheel.Turn(std::fmod(wheel.Turn() + degreesPerFrame, 360.f));
}

void CmptConditionEmpty::Init(BattleEndModType type) {
  constexpr std::array pages{"Normal", "Challenge", "isExpedtion",      "isPVC",
                             "isTest", "isTower",   "ActivityInstance", "Plot"};
  const char* page = pages.at(static_cast<size_t>(type));
  if (ui.HasPage("type", page)) ui.Page("type", page);
}

CountDownComponent& CountDownComponent::Create(const Node& parent, Vec2 position) {
  auto& component = Widget::Create<CountDownComponent>();
  parent.Put(component.ui).Position(position);
  return component;
}

void CountDownComponent::Init(const CountDownArgs& countDown) {
  counting_.Restart(Life(), CountSeconds(Label(), countDown.countDownTime, countDown.handler));
}

void CountDownComponent::RegisterEvent(Lifetime& listening) {
  using vextor::RegisterEvent;
  listening.Keep(RegisterEvent(MessageDefine::ShowCountDown, [label = Label()] { label.Show(); }));
  listening.Keep(RegisterEvent(MessageDefine::HideCountDown, [label = Label()] { label.Hide(); }));
  listening.Keep(RegisterEvent(MessageDefine::UpdateCountDown, [this, label = Label()](const EventArgs& args) {
    const auto* countDown = args.As<CountDownArgs>();
    if (label.Show() && countDown) Init(*countDown);  // without the label, the component is gone too
  }));
}

Routine CountSeconds(Node text, int seconds, std::function<void(int left)> tick) {
  text.Text(seconds);
  while (seconds > 0) {
    co_await Seconds(1);
    text.Text(--seconds);
    if (tick) tick(seconds);
  }
}

Routine TellByClock(Node text, std::function<std::string()> words) {
  for (;; co_await Seconds(1)) text.Text(words());
}

Routine TypeOut(Node text, float interval, Action end) {
  bool more = true;
  for (int letters = 1; more; ++letters) {
    more = text.Reveal(letters);
    co_await Seconds(interval);
  }
  if (end) end();
}

}  // namespace vextor
