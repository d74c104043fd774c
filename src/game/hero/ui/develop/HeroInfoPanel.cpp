#include "game/hero/ui/develop/HeroInfoPanel.h"

#include <utility>

#include "framework/tables/ConstantDataTool.h"
#include "framework/windows/UIManager.h"
#include "game/hero/HeroPopupArgs.h"
#include "game/hero/HeroRequests.h"
#include "game/hero/HeroTables.h"
#include "game/hero/HeroWindowArgs.h"

namespace vextor {

HeroInfoPanel::HeroInfoPanel(const Node& page, HeroDevelopDataMange& state)
    : DevelopPanel(page, state),
      info_(page["HeroInfoComponent"]),
      holder_(info_["HeroSpine"]),
      holdInitPos_(holder_.Position()) {
  stand_.Bind(holder_, info_["btnTouchVoice"]);
  holder_.Click([this] { stand_.Speak(); });
  ui["helpbutton"].Click([this] { OnClickChangeAssetHero(); });
  ui["lockbutton"].Click([this] { OnClickLockHero(); });
  ui["fashionButton"].Click([this] { OnClickFashionBtn(); });
  ui["CommonButton"].Click([] { Windows().ShowPopWarningByIndex("FUNCTION_LOCK"); });
  ui["CommentButton"].Click([this] {
    if (const HeroPtr hero = data.heroes.Current()) GetHeroComment(hero->GetConfigId(), hero, "");
  });
}

void HeroInfoPanel::Show() {
  ShowButtons();
  const HeroPtr hero = data.heroes.Current();
  if (!hero) return;
  info_["HeroName"].Text(LocalizedDataTool::GetDescriptById(hero->heroMain->name));
  ListStars(info_["Star"], hero->GetStar(), hero->IsAwake());
  ShowRarityIndex(info_, *hero->heroMain);
  CreateHero(hero->GetFashionId());
  stand_.Speak();
}

void HeroInfoPanel::ShowButtons() const {
  const HeroPtr hero = data.heroes.Current();
  const int index = data.heroes.CurrentIndex();
  ui["SelectButtonUp"].Show(index > 0);
  ui["SelectButtonDown"].Show(index + 1 < data.heroes.Count());
  ui["helpbutton"].Select(hero && hero->IsAssistHero());
  ui["lockbutton"].Select(hero && hero->info.islock == HeroLockType_lock);
}

HeroInfoPanel::Stance HeroInfoPanel::StanceOf(const HeroMainTableData& hero) const {
  const Vec2 scale = Vec2{1, 1} * DrawingScaleOf(hero);
  if (data.view != DevelopView::Detail) return {holdInitPos_ + DrawingOffsetOf(hero), scale};
  return {info_["posDetail"].Position(), scale * ConstantDataTool::GetFloatVal("hero_info_scale")};
}

void HeroInfoPanel::MoveFigure() const {
  constexpr float seconds = 0.08f;
  const HeroPtr hero = data.heroes.Current();
  if (!hero) return;
  const Stance stance = StanceOf(*hero->heroMain);
  holder_.Move(stance.position, seconds);
  holder_.Zoom(stance.scale, seconds);
  holder_.Fade(1, seconds);
}

void HeroInfoPanel::CreateHero(int fashionId) {
  const HeroPtr hero = data.heroes.Current();
  if (!hero) return;
  stand_.Show(*hero->heroMain, fashionId);
  const Stance stance = StanceOf(*hero->heroMain);
  holder_.Position(stance.position).Scale(stance.scale).Alpha(1);
  MoveFigure();  // in place of the motions of the figure before
  if (data.view != DevelopView::Detail && hero->heroMain->drawingScale > 0) PlayEntrance(stance.scale);
}

void HeroInfoPanel::PlayEntrance(Vec2 scale) {
  constexpr float speck = 0.015f, pause = 0.02f, slowly = 0.5f, quickly = 0.2f;
  holder_.Scale({speck, speck});
  if (std::exchange(isInitSpine_, false)) {
    holder_.Alpha(0).Fade(1, slowly).Delay(pause);
    holder_.Zoom(scale, slowly, Ease::OutBack).Delay(pause);
  } else {
    holder_.Zoom(scale, quickly).Delay(pause);
  }
}

void HeroInfoPanel::OnClickChangeAssetHero() const {
  ShowButtons();  // they show what the server has said, whatever a tap has flipped
  const HeroPtr hero = data.heroes.Current();
  if (!hero) return;
  if (hero->IsAssistHero()) return Windows().ShowPopWarningByIndex("SET_AS_ASSITHERO");
  SendMsgSetAssistHero(hero->GetGUID());
}

void HeroInfoPanel::OnClickLockHero() const {
  ShowButtons();
  const HeroPtr hero = data.heroes.Current();
  if (!hero) return;
  SendMsgSetLockHero(hero->GetGUID(), hero->info.islock == HeroLockType_lock ? HeroLockType_unlock : HeroLockType_lock);
}

void HeroInfoPanel::OnClickFashionBtn() {
  const HeroPtr hero = data.heroes.Current();
  if (!hero) return;
  openFashionWin_ = true;
  ui.Page("skin", "open");
  const int index = data.heroes.CurrentIndex();
  Windows().OpenSingleEnforceWindow(EnforceWindowPage::HeroFashionWindow,
                                    HeroFashionArgs{.heroType = static_cast<HeroTypeEnum>(hero->heroMain->heroType),
                                                    .from = FormSysEnum::HeroDevelop,
                                                    .heroBase = hero,
                                                    .hasPrevious = index > 0,
                                                    .hasNext = index + 1 < data.heroes.Count()});
}

void HeroInfoPanel::OnExitFashion(bool towardsShop) {
  if (!std::exchange(openFashionWin_, false)) return;
  isGotoShop_ = towardsShop;
  ui.Page("skin", "close");
  if (const HeroPtr hero = data.heroes.Current()) CreateHero(hero->GetFashionId());
}

void HeroInfoPanel::ResumeFashion() {
  if (std::exchange(isGotoShop_, false)) return OnClickFashionBtn();
  // A popup that the manager sweeps away does not say so.
  if (!Windows().IsEnforceWindowOpen(EnforceWindowPage::HeroFashionWindow)) OnExitFashion(/*towardsShop=*/false);
}

}  // namespace vextor
