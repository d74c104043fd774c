/*
 * Looks up and edits leaders, heroes and beasts in the mirror, with a script given the first say.
 * Each function asks Replaced under its own name and touches the mirror only if no script has
 * answered. The lookups by guid share RecordOf, which turns a unit that is not held into none.
 */
#include "game/unit/UnitLookUps.h"

#include "engine/lua/Override.h"
#include "game/player/ServerDataManager.h"

namespace vextor {
namespace {

ServerHeroData& Units() { return Mirror<ServerHeroData>(); }

/// What a script answers in place of that function.
template <HookName name, class R, class... Args>
auto Replaced(const Args&... args) {
  return Overridden<HookName("ServerHeroData", name.text), R>(&Units(), args...);
}

// Copies the record, so a caller who changes the result does not change the unit in the mirror.
auto RecordOf(const auto& unit) { return unit ? std::optional(unit->info) : std::nullopt; }

}  // namespace

std::optional<LeaderInfo> GetLeaderInfoByGuid(int64_t guid) {
  // The test asks only whether a script answered. That answer may itself be none, and is then
  // returned without a look in the mirror.
  if (auto answer = Replaced<"GetLeaderInfoByGuid", std::optional<LeaderInfo>>(guid)) return *answer;
  return RecordOf(Units().GetLeaderHero(guid));
}

std::optional<HeroInfo> GetNormalHeroInfoByGuid(int64_t guid) {
  if (auto answer = Replaced<"GetNormalHeroInfoByGuid", std::optional<HeroInfo>>(guid)) return *answer;
  return RecordOf(Units().GetNormalHero(guid));
}

std::optional<GodBeastInfo> GetGodBeastInfoByGuid(int64_t guid) {
  if (auto answer = Replaced<"GetGodBeastInfoByGuid", std::optional<GodBeastInfo>>(guid)) return *answer;
  return RecordOf(Units().GetGodBeast(guid));
}

GodBeastPtr GetGodBeastByGuid(int64_t guid) {
  if (auto answer = Replaced<"GetGodBeastByGuid", GodBeastPtr>(guid)) return *answer;
  return Units().GetGodBeast(guid);
}

std::vector<LeaderPtr> GetLeaderHeroNotBaseList() {
  if (auto answer = Replaced<"GetLeaderHeroNotBaseList", std::vector<LeaderPtr>>()) return *answer;
  return Units().GetLeaderHeroList();
}

void SetLeaderHeroNotBaseByIndex(int index, const LeaderPtr& leader) {
  if (Replaced<"SetLeaderHeroNotBaseByIndex", void>(index, leader)) return;
  // Works on a copy of the list, which has to be set back for a change to count.
  std::vector<LeaderPtr> leaders = Units().GetLeaderHeroList();
  if (!leader || index < 0 || index >= std::ssize(leaders)) return;
  // The same leader in its own place needs only its own entry renewed; a different one replaces
  // whoever stood at the index, and the whole list is set. With three leaders, index 3 is already
  // out of range.
  if (leaders[index]->GetGUID() == leader->GetGUID()) return Units().SetLeaderHero(leader);
  leaders[index] = leader;
  Units().SetLeaderHeroList(leaders);
}

void RemoveNormalHeroList(const std::vector<HeroPtr>& heroes) {
  if (Replaced<"RemoveNormalHeroList", void>(heroes)) return;
  for (const HeroPtr& hero : heroes) {
    if (hero) Units().RemoveNormalHero(hero->GetGUID());
  }
}

}  // namespace vextor
