#include "game/battle/ui/result/ExperienceRows.h"

#include "engine/ui/IfAny.h"
#include "framework/windows/UIManager.h"
#include "game/common/ui/UITool.h"
#include "game/hero/HeroEnums.h"
#include "game/hero/HeroTables.h"
#include "game/unit/ui/ProcessBarCtrl.h"

namespace vextor {
namespace {

constexpr float barSeconds = 2, extraBarSeconds = 1, extraExperienceDelay = 2.3f;

uint64_t Gain(const HeroSetMsg& unit) {
  const int64_t gained = unit.Curve().Gained(unit.exp);
  return gained < 0 ? -static_cast<uint64_t>(gained) : gained;
}

void ShowWho(const Node& row, const HeroSetMsg& unit) {
  const HeroMainTableData& hero = *unit.data;
  row["Icon"].Show().Icon(UITool::GetHeroIcon(hero.Icon));
  if (hero.heroType == HERO_TYPE_LEADER) {
    row.Page("type", "leader");
  } else if (hero.heroType == HERO_TYPE_GODBEAST) {
    row.Page("type", "godbeast");
  } else {
    row.Page("type", "hero").Page("colorQuality", hero.colorQuality).Page("star", unit.star);
    row.Page("awake", hero.beforechange >= 1 ? "yes" : "no");
  }
}

}  // namespace

void ExperienceRows::Show(const BattleGains& gains) {
  AddRows(IfAny(lists_, "HeroList"), gains.experience, gains.extraExperience);
  AddRows(IfAny(lists_, "audienceHero"), gains.onlookers, gains.extraExperience);
}

void ExperienceRows::Clear() {
  extras_.End();
  for (const char* list : {"HeroList", "audienceHero"}) IfAny(lists_, list).Clear().Hide();
}

void ExperienceRows::AddRows(const Node& list, const std::vector<expChange>& changes,
                             const std::vector<expChange>& extras) {
  list.Clear().Show();
  for (const expChange& change : changes) {
    const auto unit = HeroSetMsg::Of(change);
    if (!unit) continue;
    const Node row = list.Add().Page("additional", 0);
    ShowWho(row, *unit);
    SetHeroInfo(row, *unit, IfAny(row, "ExpValue"), barSeconds);

    for (bool first = true; const expChange& extra : extras) {
      if (*extra.heroguid != *change.heroguid) continue;
      const HeroSetMsg more = *HeroSetMsg::Of(extra);
      if (std::exchange(first, false) && Gain(more) > 0)
        row.Page("additional", 1)["additional"].Text(Format("+{0}", Gain(more)));
      extras_.After(extraExperienceDelay,
                    [this, row, more] { SetHeroInfo(row, more, row["additional"], extraBarSeconds); });
    }
  }
}

void ExperienceRows::SetHeroInfo(const Node& row, const HeroSetMsg& unit, const Node& gainText, float seconds) const {
  const expChange& exp = unit.exp;
  const bool full = unit.withoutLevel || unit.AtCap(), rises = unit.LevelsGained() > 0;
  if (rises && announcesLevelUp && unit.data->heroType == HERO_TYPE_LEADER)
    Windows().OpenEnforceWindow(EnforceWindowPage::PlayerUpgrade, LeaderLvUpWindowArg{exp.lvold, exp.lvnew});

  IfAny(row, "LvValue").Show().Text(exp.lvnew);
  gainText.Show(!full).Text(Format("+{0}", Gain(unit)));
  row["Exp"].Show(!full);
  IfAny(row, "Max").Show(full);
  row["LevelUp"].Show(rises && !full);

  const int needed = unit.Curve().Needed(exp.lvnew);
  const Node bar = IfAny(row, "ExpProgress").Show();
  const bool staysAtCap = unit.AtCap() && !rises;
  bar.Find("Increase").Value(staysAtCap || needed <= 0 ? 0 : static_cast<double>(*exp.expnew) / needed);
  if (full) {
    bar.Value(1, 1).ValueTo(1, 0);
  } else if (rises) {
    row.Play("HeroLevelUp");
    ProcessBarCtrl::SetProcesBarParams(bar, {unit.data, unit.star, exp}, seconds / 2, IfAny(row, "LvValue"));
  } else {
    bar.Value(*exp.expold, needed).ValueTo(*exp.expnew, seconds);
  }
}

}  // namespace vextor
