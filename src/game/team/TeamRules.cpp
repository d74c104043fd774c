/*
 * Answers what the team windows ask while a team is put together: which heroes can be chosen,
 * which leaders and beasts are still locked, and which names are allowed. The answers are worked
 * out from the tables and the mirror at each call, and nothing is kept here between calls.
 * FriendsAreKnown also sends a request when it has to say no. The name tests count code points,
 * not bytes.
 */
#include "game/team/TeamRules.h"

#include "engine/LogSystem.h"
#include "engine/Utf8.h"
#include "framework/GameEngine.h"
#include "game/beast/BeastTables.h"
#include "game/friend/FriendRequests.h"
#include "game/friend/ServerFriendList.h"
#include "game/hero/HeroTables.h"
#include "game/leader/LeaderTables.h"
#include "game/player/ServerDataManager.h"
#include "game/story/LevelTables.h"
#include "game/unit/UnitOrder.h"

namespace vextor {
namespace {

// A level number goes before a scene: the scene is looked up only if unlocklevel is 0, and then
// its chapter's text is the answer. An unknown scene gives an empty text.
std::string UnlockedBy(const LeaderMainTableData& leader) {
  if (leader.unlocklevel != 0) return std::to_string(leader.unlocklevel);
  const auto* level = Table<LevelDataSet>().GetLevelInfo(leader.unlockscene);
  return level ? LocalizedDataTool::GetDescriptById(level->chapter) : "";
}

}  // namespace

std::vector<HeroPtr> HeroesToChooseFrom(int lowestLevel) {
  auto heroes = Mirror<ServerHeroData>().GetNormalHeroCanJoinTeam();
  if (lowestLevel > 0) {
    const auto high = Mirror<ServerHeroData>().GetNormalHeroLimtLvList(lowestLevel);
    // Keeps the heroes that are in both lists, so the level limit can only shorten the first one.
    std::erase_if(heroes, [&](const HeroPtr& hero) { return std::ranges::count(high, hero) == 0; });
  }
  if (GameEngine::Instance().GetModType() == ModType::Battle_SecretArea)
    std::erase_if(heroes, [](const HeroPtr& hero) { return hero->GetSecretAreaHeroIsExplore(); });
  SortForList(heroes);
  return heroes;
}

bool HasHeroToSpare(const TeamDraft& shown) {
  const TeamInfo* stored = Mirror<ServerTeamData>().GetTeamInfoByTag(TEAM_TAG_ONE);
  if (!stored || Mirror<ServerTeamData>().curTeamTag != TEAM_TAG_ONE) return false;
  // Judges the stored team, not the edits in the window. Only the friend's and the hired hero are
  // taken from `shown`, so that FreeSlot sees their slots as filled.
  TeamDraft one = TeamDraft::Of(*stored);
  one.assist = shown.assist;
  one.hire = shown.hire;
  const TeamInfo present = one.ToStore();
  // Counts the heroes among the guids, taking off two for the leader and the beast. Six entries
  // with two zeros give 6 - 2 - 2 = 2 heroes; a player who owns five then has one to spare.
  const auto placed = std::ssize(present.heroes) - std::ranges::count(present.heroes, 0) - NORMAL_HERO_POS;
  const auto owned = std::ssize(Mirror<ServerHeroData>().GetNormalHeroCanJoinTeam());
  return one.FreeSlot() && owned > 0 && placed < owned;
}

// An empty list looks the same as one not yet fetched, so a player without friends causes a new
// request at each call.
bool FriendsAreKnown() {
  if (Mirror<ServerFriendList>().friendList.size() > 0) return true;
  SendMsgAskFriendInfo();
  return false;
}

std::vector<LockedUnit> LockedUnit::Leaders() {
  std::vector<LockedUnit> locked;
  for (const LeaderMainTableData& row : Table<LeaderMainDataSet>().LeaderMainList) {
    if (row.whetherOpen == 0 || Mirror<ServerHeroData>().GetLeaderHeroById(row.id)) continue;
    // The leader's id is also the key of its HeroDataSet row. UnlockedBy fills the gap in the
    // prompt; the beasts' prompts below take no such value.
    locked.push_back({Table<HeroDataSet>().GetHeroData(row.id),
                      LocalizedDataTool::GetStringWithFormat(row.unlockprompt, UnlockedBy(row))});
  }
  return locked;
}

std::vector<LockedUnit> LockedUnit::Beasts() {
  std::vector<LockedUnit> locked;
  for (const GodbeastTableData& row : Table<GodbeastDataSet>().godbeastList) {
    if (row.whetherOpen == 0 || Mirror<ServerHeroData>().GetGodBeastById(row.id)) continue;
    locked.push_back({Table<HeroDataSet>().GetHeroData(row.id), LocalizedDataTool::GetString(row.unlockprompt)});
  }
  return locked;
}

/// The defence team's where the texts have no word for it. It may have been stored so.
constexpr std::string_view plainName = "PVC_T5";

bool IsUnnamed(const TeamInfo& team) { return team.name->empty() || team.name == plainName; }

std::string DefaultTeamName(int tag) {
  const std::string key = Format("HERO_TEAM_DEFAULTNAME{0}", tag), name = LocalizedDataTool::GetString(key);
  // A result equal to the key means that there is no text for it. For tag 5 that is
  // HERO_TEAM_DEFAULTNAME5, and plainName takes its place; other tags show the key.
  return tag == TEAM_TAG_PVC_DEFENSE && name == key ? std::string(plainName) : name;
}

constexpr size_t longestTeamName = 6;

// "Ace7" passes, "7Ace" fails for its first digit and "Ace_7" for the underscore. An empty name
// passes, so a caller that needs one must test for that itself.
bool IsTeamName(std::string_view name) {
  const auto isDigit = [](char32_t c) { return c >= U'0' && c <= U'9'; };
  const auto allowed = [&](char32_t c) {
    const bool latin = (c >= U'a' && c <= U'z') || (c >= U'A' && c <= U'Z');
    const bool eastern = c >= 0x0800 && c <= 0x9FA5, hangul = c >= 0xAC00 && c <= 0xD7FF;
    return latin || eastern || hangul || isDigit(c);
  };
  const std::u32string letters = ToCodePoints(name);
  return letters.size() <= longestTeamName && std::ranges::all_of(letters, allowed) &&
         (letters.empty() || !isDigit(letters.front()));
}

// Looser than IsTeamName in one way: without an ideograph, "7_a" passes here though it is no team
// name. One ideograph brings in the full rule.
bool MayBeTyped(std::string_view name) {
  const std::u32string letters = ToCodePoints(name);
  if (std::ranges::any_of(letters, [](char32_t c) { return c >= 0x4E00 && c <= 0x9FA5; })) return IsTeamName(name);
  // The range test must come first, as std::isalnum is undefined for values that do not fit an
  // unsigned char.
  const auto plain = [](char32_t c) { return c == U'_' || (c < 0x80 && std::isalnum(static_cast<int>(c))); };
  return letters.size() <= longestTeamName && std::ranges::all_of(letters, plain);
}

// Compares with the selectable teams only, so the defence team's name does not count. The team's
// own tag is skipped, which lets it keep its name.
bool IsTeamNameTaken(std::string_view name, TeamTag tag) {
  for (int other = TEAM_TAG_ONE; other <= selectableTeams; ++other) {
    const TeamInfo* team = Mirror<ServerTeamData>().GetTeamInfoByTag(other);
    if (team && other != tag && *team->name == name) return true;
  }
  return false;
}

}  // namespace vextor
