#include "game/hero/ui/skin/SkinGetWindow.h"

#include "framework/tables/LocalizedDataTool.h"
#include "game/bag/ui/PriceLabels.h"
#include "game/hero/HeroFashionTables.h"
#include "game/hero/Skins.h"
#include "game/sdk/ui/Sharing.h"

namespace vextor {

void SkinGetWindow::OnInit() {
  Content("HeroFashionWindow", "SkinGetWindow", "skinGetWindow");
  stand_.Bind(ui["spine"]);
  ui["Confirm"].Click([this] { Close(); });
  OfferSharing(ui["btnShare"], [this] { ShareScreenWithout({ui["btnShare"], ui["Confirm"]}); });
}

void SkinGetWindow::Refresh() {
  const auto& skins = Table<HeroFashionDataSet>();
  const auto* skin = skins.GetHeroFashionMainData(args.fasionID);
  if (!skin) return Close();

  stand_.Clear();
  if (const auto* model = ModelOf(skin->herogroupid)) stand_.Show(*model, skin->id);
  ui["textSkinName"].Text(LocalizedDataTool::GetDescriptById(skin->fashionname));
  ui["textSkinDes"].Text(LocalizedDataTool::GetDescriptById(skin->des));

  const auto* refund = args.isSell ? skins.GetHeroFashionCardData(skin->id) : nullptr;
  ui.Page("state", args.isSell ? "gain" : "frist")["resBar"].Show(refund != nullptr);
  if (refund) ui["resBar"].As<ResourcesComponent>().Init(refund->returnid, refund->returnnum);
}

}  // namespace vextor
