#include "game/hero/ui/combine/HeroComposeWindow.h"

#include "game/bag/ui/ItemIcons.h"
#include "game/hero/HeroAwakeTables.h"
#include "game/hero/ui/combine/CmptCombineItem.h"
#include "game/unit/ServerHeroData.h"
#include "game/unit/UnitLook.h"

namespace vextor {
namespace {

void ShowWithTip(const Node& slot, const SampleCardData& card) {
  slot.As<CmptCombineItem>().InitData(card).TapForTip();
}

void DrawBranch(const Node& group, const RecipeTree::Branch& branch) {
  const auto slots = group.Family("hero0{0}", 1 + combineSlots);
  ShowWithTip(slots[0], branch.target);
  for (size_t slot = 0; slot < combineSlots; ++slot) ShowWithTip(slots[1 + slot], branch.materials[slot]);
}

}  // namespace

void HeroComposeWindow::OnInit() {
  Content("CompositeWindow", "ComposeWindow");
  ui["btnClose"].Click([this] { Close(); });
}

void HeroComposeWindow::InitData(const EventArgs&) {
  const auto tops = RowsWhere(Table<HeroCombineDataSet>().HeroCombineList,
                              [](const HeroCombineTableData& recipe) { return recipe.istopcombine == 1; });
  const Node list = ui["heroList"].Rows(tops.size(), [&](int index, Node row) {
    const HeroCombineTableData& recipe = *tops[index];
    row["tltle"].Text(HeroNameById(recipe.targethero_id));
    row["heroCard"].Touchable(false).As<IconHeroCard>().Init(ViewOfSample(TargetOf(recipe)), {.shownum = true});
    row.Click([this, &recipe] { OnSelectHero(recipe); });
  });
  if (tops.empty()) return;
  list.Index(0).ScrollTo(0);
  OnSelectHero(*tops.front());
}

void HeroComposeWindow::OnSelectHero(const HeroCombineTableData& recipe) {
  constexpr std::array groups{"materialComposeLeft", "MaterialComposeBottom", "materialComposeRight"};
  RecipeTree tree = RecipeTree::Of(recipe);
  if (tree.direct.size() > 1) LogSystem::Error("元神组合材料填写错误，ID:{0}", recipe.id);

  ShowWithTip(ui["composeHero"], TargetOf(recipe));
  ShowWithTip(ui["heroTop"], tree.direct.size() == 1 ? tree.direct.front() : SampleCardData{});
  tree.branches.resize(groups.size());
  for (size_t place = 0; place < groups.size(); ++place) DrawBranch(ui[groups[place]], tree.branches[place]);
}

}  // namespace vextor
