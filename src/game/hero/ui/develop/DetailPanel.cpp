#include "game/hero/ui/develop/DetailPanel.h"

#include "framework/windows/UIManager.h"
#include "game/unit/ui/SkillPanels.h"

namespace vextor {

DetailPanel::DetailPanel(const Node& detail, HeroDevelopDataMange& state)
    : DevelopPanel(detail, state),
      property(detail["PropertyPage"], state),
      equip(detail["equipPage"], state),
      sell(detail, state, equip),
      awake(detail["awakePage"], state) {
  ui.Pages("tab", {"property", "equip", "awake"});
  ui["PropertyButton"].Click([this] { SelectTab(Tab::Property); });
  ui["FashionButton"].Click([this] { SelectTab(Tab::Equip); });
  ui["AwakenButton"].Click([this] { SelectTab(Tab::Awake); });
}

void DetailPanel::Refresh() {
  if (data.view != DevelopView::Detail) return;
  ui["AwakenButton"].Page("state", AwakeningIsLocked() ? "lock" : "unlock");
  equip.RefreshBag();
  const HeroPtr hero = data.heroes.Current();
  if (!hero) return;
  property.Show(*hero);
  equip.Show(*hero);
  if (tab_ == Tab::Awake) SelectTab(Tab::Awake);
}

void DetailPanel::SelectTab(Tab tab) {
  SkillInfoUI::OnHideTip();
  SkillInfoContrastUI::OnHideTip();
  if (tab == Tab::Property) equip.Rewind();
  if (tab != Tab::Awake) return Turn(curStateBtn_ = tab);

  const HeroPtr hero = data.heroes.Current();
  if (!hero) return Turn(curStateBtn_);
  if (const std::string_view refusal = WhyNoAwakening(*hero); !refusal.empty()) {
    Windows().ShowPopWarningByIndex(refusal);
    return Turn(curStateBtn_);
  }
  awake.Show(hero);
  Turn(tab);
}

void DetailPanel::Turn(Tab tab) {
  tab_ = tab;
  ui.Page("tab", static_cast<int>(tab));
}

void DetailPanel::Close() {
  sell.OnCloseSellWin();
  SelectTab(Tab::Property);
}

}  // namespace vextor
