// Every message that a server can send arrives on every page and in battles, empty and forged (docs/hunts.md).
#include "engine/device/Display.h"
#include "engine/device/Input.h"
#include "framework/network/NetworkSystem.h"
#include "tests/game/hunt/Forger.h"
#include "tests/game/hunt/HuntTest.h"

namespace vextor {
namespace {

constexpr int sideBySide = 8;

class RandomMessages : public HuntTest, public testing::WithParamInterface<int> {
 protected:
  /// All but the requests, whose names begin with the client's C.
  std::vector<const ProtocolType*> FromServers() const {
    std::vector<const ProtocolType*> types = world.client.catalogue.ByKey();
    std::erase_if(types, [](const ProtocolType* type) {
      const bool request = type->name.starts_with("GameMessage_C") && static_cast<int>(type->id) % 2 == 1;
      return request || type->id == GameMessageDefine{};
    });
    return types;
  }

  void Hear(const vextor::Frame& frame) {
    const GameMessageDefine id{frame.header.id};
    if (underWay && underWay->id == id && underWay->body == frame.body) {
      underWay->met = underWay->place->here();
    } else if (const ProtocolType* type = world.client.catalogue.Find(id); type && studying) {
      forger.Study(*type, frame.body);
    }
  }

  /// What forged messages have left behind may bar the way, so each attempt forgets more of it.
  bool ReturnTo(const Place& place) {
    for (int attempt = 0; attempt < 4; ++attempt) {
      if (attempt == 2) FetchAfresh();
      if (attempt == 3) StartAfresh();
      if (GoTo(place)) return true;
    }
    return false;
  }

  static bool Listens(const Place& place) { return place.here() && NetworkSystem::Instance().IsConnected(); }

  /// Whatever the message before has done, this one meets the player at the place. False if that cannot be.
  bool Deliver(const Place& place, const ProtocolType& type, const std::string& body) {
    const std::string what = Format("{0}: {1}", place.name, type.name);
    for (int attempt = 0; attempt < 4; ++attempt) {
      if (attempt > 0 || !Listens(place)) {
        Doing("back to " + what);
        ++returns;
        if (!ReturnTo(place)) return false;
      }
      Doing(traced ? Format("{0}: {1}", place.name, type.Print(body)) : what);
      underWay = {&place, type.id, body};
      server.Push(type.id, body);
      for (int frames = 5; frames > 0 && !underWay->met; --frames) Pass(Loop::simulatedFrame);
      const bool met = std::exchange(underWay, {})->met.value_or(false);
      Pass(body.empty() ? Loop::simulatedFrame : 0.1);  // its events, and what they start
      if (!body.empty() && dice.Percent(5)) Display::Instance().Screen();
      if (place.here()) Uncover(place);
      if (met) return ++delivered;
    }
    return false;
  }

  void DeliverAll(const Place& place) {
    std::vector<std::pair<const ProtocolType*, bool>> letters;  // and whether it is empty
    for (const ProtocolType* type : FromServers()) letters.insert(letters.end(), {{type, true}, {type, false}});
    dice.Shuffle(letters);
    for (const auto& [type, empty] : letters) {
      // The way back after those that are known to lead away takes most of the time, so a quarter of them does.
      if (!whole && leadAway.contains(type) && dice.Percent(75)) continue;
      ASSERT_TRUE(Deliver(place, *type, empty ? "" : Forged(*type))) << type->name << " does not reach it";
      if (!Listens(place)) leadAway.insert(type);
    }
  }

  /// For long hunts: more of those that cost little.
  void DeliverMore(const Place& place, int count) {
    std::vector<const ProtocolType*> types = FromServers();
    std::erase_if(types, [this](const ProtocolType* type) { return leadAway.contains(type); });
    for (; count > 0; --count) {
      const ProtocolType& type = *dice.OneOf(types);
      ASSERT_TRUE(Deliver(place, type, Forged(type))) << type.name << " does not reach it";
      if (dice.Percent(2)) TapAround(1);
    }
  }

  std::string Forged(const ProtocolType& type) { return forger.Forge(type, dice.OneOf(std::array{3, 10, 25, 60})); }

  void TapAround(int taps) {
    for (; taps > 0; --taps) {
      Input::Instance().Tap(Somewhere());
      for (int frames = 2; frames > 0; --frames) Pass(0.15);
    }
    Display::Instance().Screen();
  }

  /// A window that another one hides does not listen.
  static void Uncover(const Place& place) {
    if (!UIManager::Find() || Windows().GetTopWindowName() == place.name) return;
    Windows().CloseAllLuaWindow();
    if (place.kind != Place::Kind::Popup) return Windows().CloseAllEnforceWindow();
    for (const EnforceWindowPage popup : Client::Instance().windows.popups | std::views::keys) {
      if (NameOf(popup) != place.name) Windows().CloseEnforceWindow(popup);
    }
  }

  /// A reconnection puts the truth back into the mirror.
  void FetchAfresh() {
    server.CutConnections();
    Frame();
    GoHome();
  }

  struct Letter {
    const Place* place;
    GameMessageDefine id;
    std::string body;
    std::optional<bool> met;  ///< once it has arrived: whether the player was there
  };

  Forger forger{dice};
  std::optional<Letter> underWay;
  bool studying = true;
  const bool whole = Setting("HUNT_WHOLE", 0), traced = Setting("HUNT_TRACE", 0);
  std::set<const ProtocolType*> leadAway;
  int delivered = 0, returns = 0;
  const Subscription hearing = Overhear([this](const vextor::Frame& frame) { Hear(frame); });
};

TEST_P(RandomMessages, HarmNoPageAndNoBattle) {
  dice = Dice(seed * sideBySide + GetParam());
  SignIn(Means::Everything);
  forger.StudyTables();

  std::vector<Place> places = Places();
  const std::vector<Place> everywhere = places;
  if (!Setting("HUNT_EVERYWHERE", 0))
    std::erase_if(places,
                  [](auto& place) { return place.kind == Place::Kind::Popup || place.kind == Place::Kind::Room; });
  const int more = Setting("HUNT_MORE", 0);
  for (size_t i = GetParam(); i < places.size() && !HasFailure(); i += sideBySide) {
    const Place& place = places[i];
    Doing(Format("on the way to {0}", place.name));
    studying = true;
    if (i >= sideBySide) FetchAfresh();
    ASSERT_TRUE(ReturnTo(place)) << place.name << " does not stay";
    if (!place.IsWindow()) {
      for (int frames = 20; frames > 0; --frames) Pass(0.3);  // real rounds, as patterns
    }
    studying = false;

    ASSERT_NO_FATAL_FAILURE(DeliverAll(place));
    ASSERT_NO_FATAL_FAILURE(DeliverMore(place, more));

    // What the messages have left in the mirror is used there, and shown by other windows too.
    Doing(Format("taps after the messages to {0}", place.name));
    TapAround(4);
    for (int others = 2 + more / 50; others > 0; --others) {
      const Place other = dice.OneOf(everywhere);
      Doing(Format("{0}, after the messages to {1}", other.name, place.name));
      if (other.IsWindow() && other.name != "LoginWindow" && GoTo(other)) TapAround(3);
    }
    log.lines.clear();
  }
  std::cout << Format("{0} messages, {1} returns, {2} restarts\n", delivered, returns, restarts);
}

INSTANTIATE_TEST_SUITE_P(Share, RandomMessages, testing::Range(0, sideBySide));

}  // namespace
}  // namespace vextor
