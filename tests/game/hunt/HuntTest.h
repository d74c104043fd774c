// The fixture for tests that look for faults at random, all over the game (docs/hunts.md).
#pragma once

#include "tests/game/hunt/Dice.h"
#include "tests/support/GameTest.h"

namespace vextor {

/// Where a hunt begins: a page, a popup, a battle or another mode, a room of the secret area.
struct Place {
  enum class Kind { Page, Popup, Mode, Room };

  bool IsWindow() const { return kind == Kind::Page || kind == Kind::Popup; }

  std::string_view name;
  Kind kind;
  Action enter;                ///< from the city
  std::function<bool()> here;  ///< whether the player is still there
};

enum class Means { Nothing, Everything };

class HuntTest : public GameTest {
 protected:
  explicit HuntTest(practice::WorldOptions options = {});
  ~HuntTest() override;

  /// A number from the environment.
  static int Setting(const char* name, int otherwise);

  /// Every page and popup of the registry, and the modes. HUNT_PLACE narrows them down to the names that it lists.
  std::vector<Place> Places();

  /// From a cold start into the city.
  void SignIn(Means means);

  /// From wherever the client is, into the city with no popup open: quickly if it can, else by a restart.
  void GoHome();

  /// The same, always by a restart.
  void StartAfresh();

  /// False if the place has turned the player away.
  bool GoTo(const Place& place);

  /// A pixel of something that listens and that nothing covers, mostly in the top window; if none is found, any.
  Vec2 Somewhere();
  Vec2 Anywhere();

  /// While the subscription lives, `hear` gets each message just before the scripts and the handlers do.
  static Subscription Overhear(std::function<void(const vextor::Frame&)> hear);

  /// What a finding is reported with. Whatever then takes far too long is a finding too.
  void Doing(std::string_view what) const;

  /// One frame of that length.
  static void Pass(double seconds);

  const int seed = Setting("HUNT_SEED", 1);
  Dice dice{static_cast<uint64_t>(seed)};
  std::string account = "veteran";
  int restarts = 0;

 private:
  void RefuseTheFetch();
  static bool PassUntil(const std::function<bool()>& done, int frames);
};

}  // namespace vextor
