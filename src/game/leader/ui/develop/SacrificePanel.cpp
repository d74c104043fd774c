#include "game/leader/ui/develop/SacrificePanel.h"

#include "engine/Capped.h"
#include "framework/windows/UIManager.h"
#include "game/bag/ServerBagData.h"
#include "game/equipment/ui/EquipSellBag.h"
#include "game/equipment/ui/EquipTip.h"
#include "game/leader/Artifact.h"
#include "game/leader/LeaderQueries.h"
#include "game/leader/LeaderRequests.h"
#include "game/leader/LeaderTables.h"
#include "game/leader/ui/develop/LeaderSheets.h"
#include "game/player/ServerDataManager.h"
#include "game/player/UserClientData.h"

namespace vextor {
namespace {

/// The player has asked not to be told again, at this level, that the artifact can rise no further than its leader.
bool IsCapReminderOff(const LeaderInfo& leader) {
  const auto& levels = Mirror<UserClientData>().leaderWeaponSacrificeTip;
  const auto off = levels.find(std::to_string(*leader.config_id));
  return off != levels.end() && off->second == std::to_string(*leader.level);
}

}  // namespace

SacrificePanel::SacrificePanel(const Node& page, Action grown)
    : page_(page),
      ui_(page["ArtifactComponent/Sacrifice"]),
      result_(page["GradePromotion"].Hide()),
      tipCatcher_(page["ArtifactComponent/touch"].Hide()),
      grown_(std::move(grown)) {
  constexpr int aboveBothViews = 2001;
  for (const Node& area : tipCatcher_.Order(aboveBothViews).Children()) area.Click([this] { CloseTip(); });
  ui_["sacrificeButton"].Click([this] { OnClickSacrifice(); });
  result_["TriggerComponent/n1"].Click([this] { result_.Hide(); });
}

void SacrificePanel::Enter() {
  if (!bag_) {
    const Node marker = ui_["SellBag"].Hide();
    EquipSellBag& bag = Widget::Create<EquipSellBag>();
    bag_ = ui_.Put(bag.ui.Rename("sellBag"), marker.Place()).Position(marker.Position()).Page("type", "equip");
    bag.OpenFilterLeftwards();
    bag.Init([this](const EquipPtr& piece, bool chosen) { OnClickEquip(piece, chosen); });
  }
  bag_.As<EquipSellBag>().Refresh();
  CloseTip();  // nothing is chosen any more
  Refresh();
}

void SacrificePanel::Leave() {
  CloseTip();
  if (bag_) bag_.As<EquipSellBag>().ClearSelectedEquipData();
}

std::vector<EquipPtr> SacrificePanel::Chosen() const {
  return bag_ ? bag_.As<EquipSellBag>().GetSelectEquip() : std::vector<EquipPtr>();
}

void SacrificePanel::Refresh() const {
  const LeaderPtr leader = LeaderInOffice();
  if (!leader) return;
  const LeaderInfo& info = leader->info;
  const std::vector<EquipPtr> chosen = Chosen();
  const SacrificeYield yield = SacrificeYield::Of(chosen);
  ui_.Page("experience", IsArtifactAtMaxLevel(info) ? "max" : "up");
  ui_["sacrificeButton"].Gray(chosen.empty());
  ShowLightPoints(ui_["rewardResources"], yield.lightPoints);
  ShowArtifactLevel(ui_["levelComponent"], info);

  const LeaderFabaoProperty* artifact = ArtifactRowOf(info);
  if (!artifact || artifact->level >= info.level || IsArtifactAtMaxLevel(info)) return;
  ui_["levelComponent/n6"].Value(ArtifactBarValue(CappedSum<int64_t>(info.fabao_exp, yield.exp), artifact->exp));
  ui_["levelComponent/n6/title"].Text(Format("{0}%", ArtifactGainPercent(info, yield.exp)));
}

void SacrificePanel::OnClickEquip(const EquipPtr& piece, bool chosen) {
  Refresh();
  if (!chosen) return CloseTip();
  if (!tip_)
    tip_ = page_.Put(Widget::Create<EquipTip>().ui.Rename("equipTip").Touchable(false).Order(tipCatcher_.Order()));
  tip_.Position(page_.FromRoot(page_["ArtifactComponent/openlight/equipPos"].ToRoot())).Page("length", "brief");
  tip_.Show().As<EquipTip>().Init(piece);
  tipCatcher_.Show();
}

void SacrificePanel::CloseTip() const {
  tip_.Hide();
  tipCatcher_.Hide();
}

void SacrificePanel::OnClickSacrifice() {
  const LeaderPtr leader = LeaderInOffice();
  if (!leader) return;
  if (!ArtifactReachesLeader(leader->info, SacrificeYield::Of(Chosen()).exp) || IsCapReminderOff(leader->info))
    return CheckEquip();

  const auto goOnForGood = [this, id = leader->GetConfigId(), level = leader->GetLevel()] {
    CheckEquip();
    Mirror<UserClientData>().UpdateLeaderWeaponTip(id, level);
  };
  const auto goOnThisTime = [this] {
    Windows().CloseEnforceWindow();
    CheckEquip();
  };
  Windows().ShowWarning({.text = LocalizedDataTool::GetString("OPENLIGHT_TIPS"),
                         .style = WarningStyle::ConfirmCancel,
                         .confirmCall = ui_.Life().Guard(goOnForGood),
                         .haveTipFlag = true,
                         .warningTipText = LocalizedDataTool::GetString("OPENLIGHT_SHOW_SET"),
                         .notSelectCall = ui_.Life().Guard(goOnThisTime),
                         .save = false});
}

void SacrificePanel::CheckEquip() {
  const std::vector<EquipPtr> chosen = Chosen();
  if (chosen.empty()) return Windows().ShowPopWarningByIndex("SELECT_EQUIP");
  if (!AnyRareEquip(chosen)) return ConfirmSacrifice();
  Windows().ShowWarningByIndex("RARE_ITEMS", ui_.Life().Guard([this] { ConfirmSacrifice(); }));
}

void SacrificePanel::ConfirmSacrifice() {
  std::vector<int64_t> guids;
  for (const EquipPtr& piece : Chosen()) {
    guids.push_back(piece->guid());
    Mirror<ServerBagData>().GetNewEquipList().erase(piece->guid());
  }
  const LeaderPtr leader = LeaderInOffice();
  if (guids.empty() || !leader) return;
  before_ = {ArtifactRowOf(leader->info), leader->info.fabao_exp, GetPlayerLeaderLightPoint()};
  SendMsgRequestLeaderSacrifice(guids);
}

void SacrificePanel::OnAccepted() {
  constexpr float effectSeconds = 1.5f;
  CloseTip();
  ui_.Page("mask", 1)["effectPos"].Effect("ui_shenqixianji", effectSeconds);
  effect_.End();
  effect_.After(effectSeconds, [this] { RefreshShow(); });
}

void SacrificePanel::DropResult() {
  effect_.End();
  ui_.Page("mask", 0);
  result_.Hide();
}

void SacrificePanel::RefreshShow() {
  ui_.Page("mask", 0);
  CloseTip();
  if (bag_) bag_.As<EquipSellBag>().Refresh();
  grown_();
  const LeaderPtr leader = LeaderInOffice();
  const LeaderFabaoProperty* now = leader ? ArtifactRowOf(leader->info) : nullptr;
  result_.Show(now != nullptr);
  if (now) ShowResult(leader->info, *now);
}

void SacrificePanel::ShowResult(const LeaderInfo& leader, const LeaderFabaoProperty& now) const {
  constexpr float barSeconds = 1;
  const int levelBefore = ValueOf(before_.row, &LeaderFabaoProperty::level);
  const bool hasRisen = now.level > levelBefore;
  result_.Page("experience", IsArtifactAtMaxLevel(leader) ? "max" : hasRisen ? "up" : "noUP");
  result_["CurrentValue"].Text(levelBefore);
  result_["UpValue"].Text(now.level);
  ShowLightPoints(result_["ResourcesComponent"], GetPlayerLeaderLightPoint() - before_.lightPoints);
  const Node bar = result_["ExpProgressBar2"].Value(hasRisen ? 0 : static_cast<double>(before_.exp), now.exp);
  bar.ValueTo(static_cast<double>(*leader.fabao_exp), barSeconds);

  const Node list = result_["propertyList"].Clear();
  for (const int attribute : {ATE_MAXHP, ATE_ATTACK, ATE_DEFENCE}) {
    const Node row = list.Add().Page("property", hasRisen ? "plus" : "base");
    row["title"].Text(PropertyManageCtrl::GetPropertyName(attribute));
    row["CurrentValue"].Text(PropertyManageCtrl::GetLeaderProValue(attribute, before_.row));
    row["NewValue"].Text(PropertyManageCtrl::GetLeaderProValue(attribute, &now));
  }
  CreateHeroWeapon(result_["weapenSpine"], leader);
  result_.Play("sacrifice");
}

}  // namespace vextor
