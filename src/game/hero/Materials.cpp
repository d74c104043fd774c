#include "game/hero/Materials.h"

#include "engine/Text.h"
#include "framework/tables/ConstantDataTool.h"
#include "game/hero/HeroTables.h"
#include "game/player/ServerDataManager.h"
#include "game/player/UserClientData.h"
#include "game/team/ServerTeamData.h"
#include "game/unit/NormalHero.h"

namespace vextor {
namespace {

/// A mark is the end of the game day on which it was set.
bool IsMarkOfToday(const std::string& mark) {
  using std::chrono::days, std::chrono::floor;
  const int64_t today = TimeDataTool::GetLongTime(floor<days>(TimeDataTool::GetRefreshTime()));
  const auto seconds = ParseNumber<int64_t>(mark);
  return seconds && *seconds >= today && *seconds < today + TimeDataTool::OneDaySeconds;
}

}  // namespace

Refusal WhyNotMaterial(const NormalHero& hero) {
  if (hero.IsAssistHero()) return "ASSIST_HERO_NOT_DESTRUCTION";
  const TeamInfo* defence = Mirror<ServerTeamData>().GetTeamInfoByTag(TEAM_TAG_PVC_DEFENSE);
  if (defence && std::ranges::count(defence->heroes, hero.GetGUID()) > 0) return "PVC_HERO_NOT_DESTRUCTION";
  return hero.info.islock == HeroLockType_lock ? "HERO_LOCK" : "";
}

bool IsRareHero(const NormalHero& hero) {
  const HeroMainTableData* row = hero.heroMain;
  return row && (row->specialHerotype == HSTE_SKILL || row->colorQuality > HQ_SR);
}

bool WearsEquipment(const NormalHero& hero) { return !hero.armorList.empty() || !hero.accessoryList.empty(); }

HeroDevelopSelectHeroEnum SpecialMaterialOf(const NormalHero& hero) {
  using enum HeroDevelopSelectHeroEnum;
  if (hero.GetConfigId() == ConstantDataTool::GetIntVal("rabbit_hero_id")) return Rabbit;
  return hero.GetConfigId() == ConstantDataTool::GetIntVal("fish_hero_id") ? FancyCarp : Null;
}

bool NeedsReminder(const NormalHero& hero) {
  using enum HeroDevelopSelectHeroEnum;
  const UserClientData& marks = Mirror<UserClientData>();
  const HeroDevelopSelectHeroEnum kind = SpecialMaterialOf(hero);
  return kind != Null && !IsMarkOfToday(kind == Rabbit ? marks.rabbitTime : marks.fishTime);
}

void SkipReminderToday(const NormalHero& hero) {
  const HeroDevelopSelectHeroEnum kind = SpecialMaterialOf(hero);
  if (kind == HeroDevelopSelectHeroEnum::Rabbit) Mirror<UserClientData>().UpdateRabbitTime();
  if (kind == HeroDevelopSelectHeroEnum::FancyCarp) Mirror<UserClientData>().UpdateFishTime();
}

}  // namespace vextor
