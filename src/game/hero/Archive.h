// What the heroes' archive lists, and what its pages are opened with.
#pragma once

#include "game/hero/HeroEnums.h"
#include "game/mission/ServerMissionData.h"

namespace vextor {

struct HeroAchivesTableData;
struct HeroMainTableData;

inline constexpr std::array archivedQualities{HQ_N, HQ_R, HQ_SR, HQ_SSR, HQ_UR};

/// "N" to "UR", by which tabs and packages are named; "N" for a number that is no rarity.
std::string_view RarityName(int quality);

/// The heroes of that rarity whose day has come, each in its first form, by faction.
std::vector<const HeroMainTableData*> ArchiveHeroes(int quality);

/// In this edition; empty if there is none.
std::string VoiceActorOf(const HeroAchivesTableData& entry);

/// Whether the hero has a story that the player may enter now.
bool StoryIsOpen(int group);

/// For each of the hero's groups of missions that has begun, the one that matters now; those that are claimed last.
/// Nothing if the hero has no missions at all.
std::optional<std::vector<MissionPtr>> ArchiveMissions(int group);

/// Whether the hero has been collected, or is one of the player's leaders.
bool IsAcquainted(int group);

struct HeroAchivesPageArgs {
  int rankType = 0;  ///< the tab, 0 for N
};

/// Of the page of one hero.
struct HeroAchivesWinPageArgs {
  int heroId = 0;
  std::vector<int> heroIds;  ///< those to step through
};

/// Of the page of the group photos.
struct HeroAchivesRankArgs {
  HeroTypeEnum heroType = HERO_TYPE_NORMAL;
  HeroQuality heroQuality = HQ_N;
};

}  // namespace vextor
