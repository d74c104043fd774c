// The fixture for tests of the game: the whole client in the practice world.
#pragma once

#include "engine/ui/Stage.h"
#include "practice/PracticeWorld.h"
#include "practice/Visitor.h"
#include "tests/support/ClockTest.h"

namespace vextor {

class GameTest : public ClockTest {
 protected:
  explicit GameTest(practice::WorldOptions options = {}) : world(std::move(options)) {}

  /// From a cold start; the client goes on to the login page as time advances.
  void Start() { world.StartClient().value(); }

  /// Advances until the client is in that mode.
  static bool Reach(ModType mode) {
    return AdvanceUntil([mode] { return GameEngine::Instance().GetModType() == mode; });
  }

  /// From a cold start into the city, as the practice server's ready-made role.
  void EnterCity() {
    Start();
    practice::Visitor().GoToCity().value();
  }

  /// Empty if that window is not showing, or has no such node.
  static Node Find(std::string_view window, std::string_view path) {
    const auto node = Stage::Instance().FindNode(window, path);
    return node ? *node : Node();
  }

  /// These two wait until the node can be touched.
  static void Tap(std::string_view window, std::string_view path) {
    Insist(window, path, [](const Node& node) { return Stage::Instance().Tap(node); });
  }
  static void Type(std::string_view window, std::string_view path, std::string_view text) {
    Insist(window, path, [text](const Node& node) { return Stage::Instance().Type(node, text); });
  }

  practice::PracticeWorld world;
  practice::PracticeServer& server = world.Server();

 private:
  static void Insist(std::string_view window, std::string_view path, const std::function<Result<>(const Node&)>& act) {
    Result<> outcome;
    AdvanceUntil([&] { return (outcome = act(Find(window, path))).has_value(); });
    if (!outcome) throw std::runtime_error(Format("{0}/{1}: {2}", window, path, outcome.error().reason));
    Frame();
  }
};

}  // namespace vextor
