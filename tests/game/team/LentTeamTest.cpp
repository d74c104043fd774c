// A random walk over everything that can come between the others of a fight and the player's own team.
#include "game/player/ServerDataManager.h"
#include "game/team/ServerTeamData.h"
#include "practice/server/Belongings.h"
#include "tests/game/hunt/Dice.h"
#include "tests/support/GameTest.h"

namespace vextor {
namespace {

using Heroes = std::vector<int64_t>;

class LentTeamWalk : public GameTest, public testing::WithParamInterface<int> {
 protected:
  const Heroes& Stored() { return practice::Belongings::Of(*server.AccountOf("veteran").player).teams[0].heroes; }

  /// Leader and beast of `team`, and some of its heroes in any places.
  Heroes Shuffled(const Heroes& team) {
    Heroes heroes(team.begin() + firstHeroSlot, team.end());
    for (int64_t& hero : heroes) hero = dice.Percent(50) ? hero : 0;
    if (std::ranges::count(heroes, 0) == std::ssize(heroes)) heroes[0] = team[firstHeroSlot];
    dice.Shuffle(heroes);
    heroes.insert(heroes.begin(), team.begin(), team.begin() + firstHeroSlot);
    return heroes;
  }

  /// Whether something befalls the next team that is sent.
  bool Upset(std::string_view where) {
    using practice::Fault;
    constexpr auto store = GameMessage_CGSubmitTeam::messageId;
    const int kind = dice.Below(9);
    if (kind > 4) return false;
    story += Format(", {0} meets upset {1}", where, kind);
    if (kind == 4) {
      server.Refuse(store, 5);
    } else {
      server.Inject(store, std::array{Fault::Silence, Fault::Cut, Fault::LostAnswer, Fault::Restart}[kind]);
    }
    return true;
  }

  /// Long enough for a silence to be noticed, and for the way back after a restart.
  void Settle() {
    for (int second = 0; second < 45; ++second) {
      Advance(1);
      if (const Node yes = Find("WarningWindow", "OKButton2"); yes.Shown()) std::ignore = Stage::Instance().Tap(yes);
    }
    if (!practice::Visitor::InCity()) practice::Visitor().GoToCity().value();
  }

  Dice dice{static_cast<uint64_t>(GetParam())};
  std::string story;
};

TEST_P(LentTeamWalk, AlwaysLeadsBackToThePlayersOwn) {
  EnterCity();
  const Heroes all = Stored();
  std::vector<Heroes> own{all};  // what it may be
  for (int step = 0; step < 25; ++step) {
    const Heroes chosen = Shuffled(all);
    if (dice.Percent(33)) {
      story += Format("\n{0} seated", step);
      if (!Upset("the team")) own.clear();
      own.push_back(chosen);
      TeamInfo team = *Mirror<ServerTeamData>().GetTeamInfoByTag(TEAM_TAG_ONE);
      team.heroes = chosen;
      Mirror<ServerTeamData>().SendSubmitTeam(team);
    } else {
      story += Format("\n{0} others fight", step);
      Upset("the others");
      Mirror<ServerTeamData>().SendWithOthers(chosen, [&, chosen] {
        EXPECT_EQ(Stored(), chosen) << story;
        Upset("the way back");
      });
    }
    Settle();
    if (server.FaultPending()) continue;
    Mirror<ServerTeamData>().RequireData();
    Advance(2);
    ASSERT_GT(std::ranges::count(own, Stored()), 0) << story;
    ASSERT_EQ(Mirror<ServerTeamData>().GetTeamInfoByTag(TEAM_TAG_ONE)->heroes, Stored()) << story;
    own = {Stored()};
  }
}

INSTANTIATE_TEST_SUITE_P(Seed, LentTeamWalk, testing::Range(0, 8));

}  // namespace
}  // namespace vextor
