// All in which one mode's team window differs from another's. A page or popup is opened with it (docs/teams.md).
#pragma once

#include <functional>
#include <map>

#include "game/story/StoryRequests.h"
#include "game/team/LevelTeamArgs.h"
#include "game/team/TeamDraft.h"

namespace vextor {

class TeamAddOn;
class TeamSelection;
struct LevelInfoData;

struct Foe {
  /// Those of a battle group's last wave whom the tables know, in the order of their places.
  static std::vector<Foe> LastWave(int battleGroup);

  const HeroMainTableData* row = nullptr;
  const EnemyPropertyData* property = nullptr;
  int64_t curHp = 0;  ///< for heads that show health, as the server keeps it (CarriedHealth)
};

/// What the page says about a level's stars.
struct LevelGoals {
  static constexpr int allStarCount = 3;

  std::string title;
  std::string plot;                                    ///< a biography's lines about the fight
  std::optional<std::vector<std::string>> conditions;  ///< none for a level without stars
  int getStarCount = 0;
};

enum class GuestOffer { None, Friends, Hires };

/// The switch that doubles cost and rewards, once the level has all its stars.
enum class DoubleOffer { None, Story, Challenge };

struct TeamSetup {
  /// For the page and for the popup of a level that the player fights alone; other modes begin from these.
  static TeamSetup ForPage(const LevelTeamArgs& args);
  static TeamSetup ForPopup(const LevelTeamArgs& args);

  void ShowGoals();  ///< the level's, if there is one
  void ShowLastWave(int battleGroup);

  /// None where the start is free of any.
  std::optional<int> Cost(StaminaCost stamina) const;
  bool MayDouble() const { return doubling != DoubleOffer::None && goals.getStarCount >= LevelGoals::allStarCount; }
  /// What a page begins with: as the player has left the switch, and double at the first level that allows it.
  StaminaCost UsualStamina() const;
  /// The team as it was last stored; in the secret area, that of the run. Null if there is none.
  const TeamInfo* SavedTeam() const;

  SceneTypeEnum sceneType = SCENE_TYPE_ALL;
  const LevelInfoData* level = nullptr;  ///< with one, the start records its cost for the result screen
  bool storyLevel = false;

  // The player's side.
  TeamDraft team;
  GuestOffer guests = GuestOffer::None;
  int lowestLevel = 0;                               ///< a popup lists no hero below it
  std::function<Refusal(const NormalHero&)> banned;  ///< a page marks such heroes, a popup leaves them out
  std::optional<HealthIn> health;                    ///< in modes where it carries over
  bool isLeader = true;                              ///< may change the leader and the beast
  /// On a page: told of the team at the entry, and whenever the server has another as the main one.
  std::function<void(const TeamDraft&)> onMainTeam;

  // The other side.
  std::string name;
  LevelGoals goals;
  std::vector<Foe> enemies;
  std::optional<Lineup> opponent;  ///< another player, in their place

  // The start, in the order of its steps.
  bool testsBags = true;
  std::optional<int> physical;  ///< stamina; none where the start shows no cost
  DoubleOffer doubling = DoubleOffer::None;
  bool testsStamina = true;
  std::function<Refusal(const TeamDraft&)> whyNotStart;  ///< silent if the mode has a question first, and may Enter()
  std::function<void(const TeamDraft&, StaminaCost)> enter;
  /// Its request names no team, and the one in the window is not stored: it takes the main team's place for the fight.
  bool lendsTeam = false;

  /// What the mode shows and does beyond all this; made at each entry.
  std::function<std::shared_ptr<TeamAddOn>(TeamSelection&)> addOn;
};

/// The friend's hero in it, as requests name them.
AssistChoice AssistOf(const TeamDraft& team);

/// What is particular to one kind of level; the subject that it belongs to says so at its door.
struct LevelTeams : std::map<SceneTypeEnum, void (*)(TeamSetup&, const LevelTeamArgs&)> {};

/// The search for the gods remembers one team for all its levels.
int SearchGodsSaveKey();

}  // namespace vextor
