#include "game/team/TeamDraft.h"

#include "game/hero/HeroTables.h"
#include "game/player/ServerDataManager.h"
#include "game/story/LevelTables.h"
#include "game/tower/TowerTables.h"

namespace vextor {
namespace {

TeamMember StoryMember(const TeamDraft::StoryHero& story) {
  const auto* row = Table<HeroDataSet>().GetHeroData(story.storyHero);
  const auto* property = Table<LevelDataSet>().GetEnemyProperty(story.storyHeroProperty);
  if (!row) return {Occupant::Story};
  const UnitLook look = property ? UnitLook::Of(*row, property->level, property->star) : UnitLook{};
  return {Occupant::Story, row, look, row->fashionId};
}

TeamMember HiredMember(const InfiniteTowerHeroData& hire) {
  const auto* row = Table<HeroDataSet>().GetHeroData(hire.assistantid);
  return {Occupant::Hired, row, row ? UnitLook::Of(*row, hire.assistantlevel, hire.assistantstar) : UnitLook{}};
}

}  // namespace

Lineup Lineup::Of(const TeamDetailInfo& detail) {
  Lineup lineup;
  if (detail.leader.Has()) lineup.leader = std::make_shared<LeaderHero>(*detail.leader);
  if (detail.godbeast.Has()) lineup.beast = std::make_shared<GodBeast>(*detail.godbeast);
  for (const HeroInfo& info : detail.heroes) {
    const HeroPtr hero = info.config_id != 0 ? std::make_shared<NormalHero>(info) : nullptr;
    if (hero) hero->BuildEquipFromInfo();
    lineup.heroes.push_back(hero);
  }
  return lineup;
}

TeamMember TeamMember::Of(HeroPtr hero, Occupant kind) {
  if (!hero) return {};
  return {kind, hero->heroMain, UnitLook::Of(*hero), hero->GetFashionId(), hero};
}

int64_t TeamDraft::GuidAt(int pos) const { return pos >= 0 && pos < std::ssize(heroes) ? heroes[pos] : 0; }

bool TeamDraft::HasOwnUnit(int pos) const { return Mirror<ServerHeroData>().GetHeroBaseByGuid(GuidAt(pos)) != nullptr; }

Occupant TeamDraft::At(int pos) const {
  if (story && story->pos == pos && pos < std::ssize(heroes)) return Occupant::Story;
  if (assist && assist->pos == pos) return Occupant::Friend;
  if (hire && hire->pos == pos) return Occupant::Hired;
  if (!own.Has(pos)) return Occupant::Teammate;
  return HasOwnUnit(pos) ? Occupant::Own : Occupant::Nobody;
}

TeamMembers TeamDraft::Members() const {
  const auto memberIn = [this](int frame) -> TeamMember {
    const int pos = HeroUIPosToTeamPos(frame);
    switch (At(pos)) {
      case Occupant::Story: return StoryMember(*story);
      case Occupant::Friend: return TeamMember::Of(assist->lender->hero, Occupant::Friend);
      case Occupant::Hired: return HiredMember(*hire->row);
      case Occupant::Teammate:
        return TeamMember::Of(frame < std::ssize(teammates.heroes) ? teammates.heroes[frame] : nullptr,
                              Occupant::Teammate);
      default: return TeamMember::Of(Mirror<ServerHeroData>().GetNormalHero(GuidAt(pos)));
    }
  };
  TeamMembers members;
  for (int frame = 0; frame < heroFrames; ++frame) members[frame] = memberIn(frame);
  return members;
}

LeaderPtr TeamDraft::Leader() const {
  return own.Has(leaderSlot) ? Mirror<ServerHeroData>().GetLeaderHero(GuidAt(leaderSlot)) : teammates.leader;
}

GodBeastPtr TeamDraft::Beast() const {
  return own.Has(godBeastSlot) ? Mirror<ServerHeroData>().GetGodBeast(GuidAt(godBeastSlot)) : teammates.beast;
}

std::optional<int> TeamDraft::FreeSlot() const {
  for (int pos = NORMAL_HERO_POS; pos < std::ssize(heroes); ++pos) {
    if (At(pos) == Occupant::Nobody) return pos;
  }
  return std::nullopt;
}

std::optional<int> TeamDraft::SlotOf(int64_t guid) const {
  const auto found = std::ranges::find(heroes, guid);
  if (guid == 0 || found == heroes.end()) return std::nullopt;
  return static_cast<int>(found - heroes.begin());
}

bool TeamDraft::Fights(int64_t guid) const {
  const auto pos = SlotOf(guid);
  return pos && At(*pos) == Occupant::Own;
}

void TeamDraft::Put(int pos, int64_t guid) {
  if (pos >= std::ssize(heroes)) heroes.resize(pos + 1);
  std::ranges::replace(heroes, guid, int64_t{0});
  heroes[pos] = guid;
  if (assist && assist->pos == pos) assist.reset();
  if (hire && hire->pos == pos) hire.reset();
}

Refusal TeamDraft::PutonHero(int64_t guid) {
  const auto pos = FreeSlot();
  if (!pos) return "HERO_TEAM_MAX";
  Put(*pos, guid);
  return {};
}

Refusal TeamDraft::PutDown(int pos) {
  switch (At(pos)) {
    case Occupant::Story: return "SELECT_CHANGE_STORY_HERO";
    case Occupant::Teammate: return "CANNOT_OPERTION";
    case Occupant::Friend: assist.reset(); break;
    case Occupant::Hired: hire.reset(); break;
    case Occupant::Own: heroes[pos] = 0; break;
    case Occupant::Nobody: break;
  }
  return {};
}

void TeamDraft::SwitchTo(TeamTag other) {
  tag = other;
  assist.reset();
  hire.reset();
  if (const TeamInfo* stored = Mirror<ServerTeamData>().GetTeamInfoByTag(other)) {
    name = stored->name;
    heroes = stored->heroes;
  } else {
    for (int pos = NORMAL_HERO_POS; pos < std::ssize(heroes); ++pos) heroes[pos] = 0;
  }
}

TeamInfo TeamDraft::ToStore() const {
  TeamInfo team{.tag = tag, .name = name};
  for (int pos = 0; pos < std::ssize(heroes); ++pos)
    team.heroes.push_back(own.Has(pos) && !HasOwnUnit(pos) ? 0 : heroes[pos]);
  return team;
}

TeamHeroData TeamDraft::Guests() const {
  TeamHeroData guests;
  if (assist && assist->lender->hero) {
    guests.assistfriend = assist->lender->guid();
    guests.assistheroguid = assist->lender->hero->GetGUID();
    guests.assistheropos = assist->pos;
  }
  if (hire) {
    guests.hireheroid = hire->row->id;
    guests.hireheropos = hire->pos;
  }
  return guests;
}

bool SameTeam(const TeamInfo& a, const TeamInfo& b) {
  return *a.name == *b.name && std::ranges::equal(a.heroes, b.heroes);
}

}  // namespace vextor
