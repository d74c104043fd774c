/*
 * Draws hero heads from a held hero, a table row or bare values. The forms of HeroHead::Init all
 * end in Show, which resets the pages and hides what an empty frame must not have; further touches
 * such as the skin's full picture, the hidden level or the health bar come after it.
 * HeroDevelopHead wraps a HeroHead and reads its hero from there, keeping none itself.
 */
#include "game/unit/ui/HeroHead.h"

#include "framework/tables/LocalizedDataTool.h"
#include "game/common/ui/UITool.h"
#include "game/hero/HeroFashionTables.h"
#include "game/hero/HeroTables.h"
#include "game/unit/ui/HeroInfoUI.h"

namespace vextor {

HeroHead& HeroHead::Init(std::shared_ptr<NormalHero> owned, bool usefashion) {
  // Worked out before the pointer is moved into the member, because `owned` is null after that.
  const bool known = owned && owned->heroMain && owned->GetGUID() != 0;
  ui.Page("selection", 0);
  Show(known ? std::optional(UnitLook::Of(*owned)) : std::nullopt);
  hero = std::move(owned);
  if (!known || !usefashion) return *this;

  // Show has already set the usual icon, so a skin id without a row simply leaves that one
  // standing.
  if (const auto* skin = Table<HeroFashionDataSet>().GetHeroFashionMainData(hero->GetFashionId())) {
    ui["icon"].Icon(UITool::GetFashionPic(skin->picname));
    ui.Find("heroName").Text(LocalizedDataTool::GetDescriptById(hero->heroMain->name));
  }
  return *this;
}

void HeroHead::Init(const HeroMainTableData* row, int level, int star, int fashionId) {
  hero.reset();
  Show(row ? std::optional(UnitLook::Of(*row, level, star, fashionId)) : std::nullopt);
}

void HeroHead::Init(std::string_view heroIcon, int star, int quality, bool isAwake) {
  Show(UnitLook{.picture = heroIcon, .quality = quality, .star = star, .awake = isAwake});
  // Show has just turned the level on, since it was given a look; there is no level here to
  // display.
  ShowLevel(false);
}

void HeroHead::Show(const std::optional<UnitLook>& look) {
  ui.Page("secret", 0).Page("die", 0);
  ShowUnitLook(ui, look.value_or(UnitLook{}));
  ShowLevel(look.has_value());
  ui["icon"].Show(look.has_value());
  ui.Find("star").Show(look.has_value());
  ui["max"].Show(look && look->atCap);
}

void HeroHead::ShowLevel(bool shown) {
  ui["level"].Show(shown);
  ui.Find("levelBar").Show(shown);
}

// Call it after Init, which turns these pages back to 0. With a maximum of 500, an `hp` of 0 fills
// the bar to 500, and -1 empties it and turns to the "die" page.
void HeroHead::SetHp(double max, double hp) {
  const auto health = CarriedHealth::Of(static_cast<int64_t>(hp), static_cast<int64_t>(max));
  ui["lifeBar"].Value(static_cast<double>(health.left), max);
  ui.Page("secret", 1).Page("die", health.Dead() ? 1 : 0);
}

void HeroHead::ShowHeroTip(const Node& host, bool isSimple) {
  if (hero && hero->heroMain) HeroInfoUI::Open(FloatingPanel::HostFor(ui, host)).Init(hero, isSimple);
}

void HeroIcon::Init(std::shared_ptr<NormalHero> owned) {
  hero = std::move(owned);
  const bool known = hero && hero->heroMain;
  // No skin id is passed, so the picture is the row's own icon whatever the hero wears.
  const UnitLook look = known ? UnitLook::Of(*hero->heroMain, hero->GetLevel(), hero->GetStar()) : UnitLook{};
  ShowUnitLook(ui, look);
  ui.Page("max", look.atCap ? 1 : 0);
}

HeroDevelopHead& HeroDevelopHead::Init(std::shared_ptr<NormalHero> owned, bool isNew) {
  // The head must take the hero first, because IsAssistHero below asks the head for it.
  Head().Init(std::move(owned));
  ui.Find("MainSelect").Hide();
  ui["assist"].Show(IsAssistHero());
  IsNew(isNew);
  return *this;
}

void HeroDevelopHead::IsNew(bool isNew) {
  ui["new"].Show(isNew);
  ui.Find("New").Show(isNew);  // a text that some layouts have beside the mark
}

void HeroDevelopHead::SetHeadSelec(bool selected) {
  ui.Select(selected);
  Head().ui["Selected"].Show(selected);
}

}  // namespace vextor
