// What scripts get of the hero page.
#include "engine/lua/LuaClass.h"
#include "framework/Client.h"
#include "framework/windows/UIManager.h"
#include "game/equipment/EquipmentWindowArgs.h"
#include "game/hero/ui/develop/HeroDevelopWindow.h"
#include "game/rewards/RewardRecords.h"
#include "game/unit/ui/SkillIcon.h"

namespace vextor {
namespace {

using Food = std::vector<HeroPtr>;

template <void (*ask)(Growth, int64_t, const std::vector<int64_t>&, const Food&), Growth growth>
void Ask(int64_t head, const std::vector<int64_t>& feedHeros, const Food& heros) {
  ask(growth, head, feedHeros, heros);
}

}  // namespace

void HeroDevelopWindow::Export(Client& client) {
  using Self = HeroDevelopWindow;
  client.exports->Records<HeroDevelopItemArg, HeroDevelopWarningWindowArg, HeroDevelopSelectHeroWindowArg>();
  client.Export("HeroDevelopDataMange")
      .Function("OnCheckRareHeroLevelUp", Ask<AskAboutRareFood, Growth::Level>)
      .Function("OnCheckRareHeroStartUp", Ask<AskAboutRareFood, Growth::Star>)
      .Function("OnCheckEquipLevelUp", Ask<AskAboutWornFood, Growth::Level>)
      .Function("OnCheckEquipStarUp", Ask<AskAboutWornFood, Growth::Star>);
  client.Export<Self>()
      .Base<SmartResWindow>()
      .Function("InitDevelop",
                [](Self& page) {
                  for (const DevelopView view : {DevelopView::Develop, DevelopView::Bag}) page.SetView(view);
                })
      .Function("OnClickEquipmentButton",
                [](Self& page) {
                  if (const HeroPtr hero = page.data_.heroes.Current())
                    Windows().GoToPage(WindowPage::EquipmentWindow, EquipmentWindowArgs{hero});
                })
      .Function("OnClickSkillShowTip",
                [](Self& page, const Node& icon) {
                  if (auto* skill = icon.Is<SkillButton>()) skill->ShowSkillMsgTip(page.frame);
                })
      .Property(
          "selectPart", [](const Self& page) { return page.detail_->equip.SelectedPart(); },
          [](Self& page, int slot) { page.detail_->equip.SelectPart(slot); })
      .Function("RemoveNewHero", [](Self& page) { page.data_.madeOfPieces.erase(page.data_.heroes.curHeroGUID); })
      .Function("CompareIteminfo", CompareIteminfo)

      // The bench
      .Function("ShowConfirmWindow",
                [](Self& page, bool isStarUp, Action confirm) {
                  page.bench_->ShowConfirmWindow(isStarUp ? Growth::Star : Growth::Level, std::move(confirm));
                })
      .Function("ShowConfirmWindow",
                [](Self& page, bool isStarUp, bool /*isStarUpRareEquip: the bench knows*/) {
                  page.bench_->ShowConfirmWindow(isStarUp ? Growth::Star : Growth::Level, {});
                })
      .Function("OnCheckRareHeroLevelUp", [](Self& page) { page.bench_->FeedAfterQuestions(Growth::Level); })
      .Function("OnCheckRareHeroStartUp", [](Self& page) { page.bench_->FeedAfterQuestions(Growth::Star); })
      .Function("IsOverSpHero", [](Self& page) { return page.data_.bench.IsOverSpHero(); })
      .Function("GetCurSeletHeroExpCount", [](Self& page) { return page.data_.bench.GetCurSeletHeroExpCount(); })
      .Function("GetCurSeletHeroExp",
                [](Self& page, const NormalHero& hero) { return page.data_.bench.GetCurSeletHeroExp(hero); });
}

}  // namespace vextor
