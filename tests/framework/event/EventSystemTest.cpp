#include "engine/time/Lifetime.h"
#include "framework/event/EventSystem.h"
#include "tests/support/EngineTest.h"

namespace vextor {
namespace {

using testing::ElementsAre;
using enum EventSystem::Fires;
constexpr auto first = MessageDefine::OnConnect, second = MessageDefine::OnSpAdd;

class EventBus : public EngineTest {
 protected:
  Action Note(char letter) {
    return [this, letter] { calls += letter; };
  }
  void PassAfter(double milliseconds) {
    Loop::Instance().Step(milliseconds / 1000);
    bus->Update();
  }

  std::optional<EventSystem> bus{std::in_place};
  std::string calls;
  Lifetime life;
};

TEST_F(EventBus, PostedEventsWaitTheirTurnAndInvokedOnesDoNot) {
  life.Keep(RegisterEvent(first, [&] {
    PostEvent(second, StringArg{"posted "});
    InvokeEvent(second, StringArg{"invoked "});
  }));
  life.Keep(RegisterEvent(second, [&](const StringArg& arg) { calls += arg.stringValue; }));
  PostEvent(first);
  PostEvent(second, StringArg{"earlier "});
  EXPECT_EQ(calls, "");
  bus->Update();
  EXPECT_EQ(calls, "invoked earlier posted ");
}

TEST_F(EventBus, AHandlerForOneRecordIgnoresOthers) {
  life.Keep(RegisterEvent(first, [&](const IntArg& arg) { calls += std::to_string(arg.intValue); }));
  life.Keep(RegisterEvent(first, [&](const EventArgs& args) { calls += args ? '+' : '-'; }));
  InvokeEvent(first, IntArg{7});
  InvokeEvent(first, BoolArg{true});
  InvokeEvent(first);
  EXPECT_EQ(calls, "7++-");
}

TEST_F(EventBus, HandlersMayComeAndGoDuringDelivery) {
  Subscription a, c;
  a = RegisterEvent(first, [&] {
    a.End();
    c.End();
    life.Keep(RegisterEvent(first, Note('d')));
    calls += 'a';
  });
  life.Keep(RegisterEvent(first, Note('b')));
  c = RegisterEvent(first, Note('c'));
  InvokeEvent(first);
  InvokeEvent(first);
  EXPECT_EQ(calls, "abdbd");
}

TEST_F(EventBus, ClockEventsFireAtMostOnceAPassAndDoNotCatchUp) {
  life.Keep(bus->RegisterClockEvent(first, Note('r'), 100, Repeatedly));
  life.Keep(bus->RegisterClockEvent(first, Note('o'), 100, Once));
  life.Keep(bus->RegisterClockEvent(first, Note('x'), 0, Repeatedly));
  for (const double pause : {99, 250, 60, 60}) {
    PassAfter(pause);
    calls += '.';
  }
  EXPECT_EQ(calls, ".ro..r.");
}

TEST_F(EventBus, DatesFollowTheBusClock) {
  const EventSystem::Date now{std::chrono::milliseconds(static_cast<int64_t>(EventSystem::GetServerTime()))};
  life.Keep(bus->RegisterDateEvent(first, Note('p'), now - std::chrono::seconds(1)));
  life.Keep(bus->RegisterDateEvent(first, Note('f'), now + std::chrono::seconds(6)));
  EventSystem::SetServerTime(now.time_since_epoch().count() + 5000);
  PassAfter(900);
  EXPECT_EQ(calls, "");
  PassAfter(200);
  EXPECT_EQ(calls, "f");
}

TEST_F(EventBus, AClockThatIsSetBackSilencesNoIntervalAndHastensNoDate) {
  const EventSystem::Date now{std::chrono::milliseconds(static_cast<int64_t>(EventSystem::GetServerTime()))};
  life.Keep(bus->RegisterClockEvent(first, Note('r'), 100, Repeatedly));
  life.Keep(bus->RegisterDateEvent(first, Note('d'), now + std::chrono::seconds(1)));
  EventSystem::SetServerTime((now - std::chrono::hours(24)).time_since_epoch().count());
  for (const double pause : {10, 110, 2000}) {
    PassAfter(pause);
    calls += '.';
  }
  EXPECT_EQ(calls, ".r.r.");
}

TEST_F(EventBus, ReportsWhoOutlivesIt) {
  life.Keep(RegisterEvent(MessageDefine::OnGachaTimes, Note('a')));
  life.Keep(RegisterEvent(EventId(900), Note('b')));
  RegisterEvent(first, Note('c')).End();
  life.Keep(bus->RegisterClockEvent(first, Note('d'), 100, Once));
  bus.reset();
  EXPECT_THAT(log.lines, ElementsAre("[Error]:events do not unregister: id:OnGachaTimes",
                                     "[Error]:events do not unregister: id:900",
                                     "[Error]:clock events do not unregister: id:OnConnect"));
}

}  // namespace
}  // namespace vextor
