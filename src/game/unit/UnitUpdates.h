// How the units that a reply carries go into the mirror. Nothing here posts an event: the handler does.
#pragma once

#include "game/rewards/RewardRecords.h"

namespace vextor {

struct SecretAreaHeroHp;

/// A hero that is held takes the record and keeps its equipment; another is added, and dressed.
void UpdataNormalHeroList(const HeroInfo& hero);

/// The same for a hero that may have changed clothes: its equipment follows the record, too.
void RenewHero(const HeroInfo& hero);

/// Passes over records without attributes, which only hold a place.
void UpdataNormalHeroListOneByOne(const std::vector<HeroInfo>& heroes);

/// A leader that is held takes the record and notes the skills that it has gained. Another is added, and its skins are
/// asked for.
void UpdataLeaderHeroList(const LeaderInfo& leader);
void UpdataLeaderHeroListOneByOne(const std::vector<LeaderInfo>& leaders);

/// A beast that is not held yet is marked as new.
void UpdataGodBeast(const GodBeastInfo& beast);
void UpdataGodBeastList(const std::vector<GodBeastInfo>& beasts);

// In place of all units of the kind.
void UpdataAllNormalHeroList(const std::vector<HeroInfo>& heroes);     ///< they wear nothing until BuildAllHeroEquip
void UpdataAllLeaderHeroList(const std::vector<LeaderInfo>& leaders);  ///< each keeps its note of skills gained
void UpdataGodBeastInfoList(const std::vector<GodBeastInfo>& beasts);

/// Units of all kinds, one by one.
void UpdataHeroAttrInfo(const HeroAttrInfo& units);

/// All leaders share the player's level.
void UpdataLeaderHeroLvAndExp(int level, int64_t exp);

/// Takes the player's own from the healths of a whole room.
void UpdataHeroSecretBlood(std::vector<SecretAreaHeroHp> healths);

}  // namespace vextor
