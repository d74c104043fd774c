#include "game/guild/ui/DonateWindow.h"

#include "framework/windows/UIManager.h"
#include "game/bag/ItemSetMsgCtrl.h"
#include "game/bag/ServerBagData.h"
#include "game/bag/ui/ItemIcon.h"
#include "game/common/ui/FloatingPanel.h"
#include "game/equipment/ui/EquipItem.h"
#include "game/guild/GuildEvents.h"
#include "game/guild/ui/GuildMissionInfoWindow.h"
#include "game/hero/Materials.h"
#include "game/player/ServerDataManager.h"
#include "game/unit/ServerHeroData.h"
#include "game/unit/ui/HeroHead.h"

namespace vextor {
namespace {

bool WearsAnything(int64_t heroGuid) {
  const HeroPtr hero = Mirror<ServerHeroData>().GetNormalHero(heroGuid);
  return hero && WearsEquipment(*hero);
}

}  // namespace

void DonateWindow::OnInit() {
  Content("GuildActivityWindow", "DonateWindow");
  for (const char* panel : {"cmptBag", "cmptMaterial"}) {
    ui[panel]["btnDonate"].Click([this] { OnSelectDonate(); });
    ui[panel]["btnCancel"].Click([this] { Close(); });
  }
  Listen(MessageDefine::OnAskLeaveGuildRET, [this] { Close(); });
}

void DonateWindow::Refresh() {
  picked_.clear();
  material_ = 0;
  ui.Page("type", "bag");
  ui["cmptMaterial/textMission"].Text(args.missionDes);
  const Node bag = ui["cmptBag"];
  bag["textMission"].Text(args.missionDes);
  bag["textTotal"].Text(args.tarCount);
  ShowCount();
  const Node list = std::visit([this](const auto& wanted) { return Offer(wanted); }, args.wanted);
  if (list.ScrollTo(0).Count() == 0) bag.Page("type", "none");
}

Node DonateWindow::Offer(const DonateHero& wanted) {
  const std::vector<HeroPtr> heroes = GetDonateHeroList(wanted);
  return ui["cmptBag"].Page("type", "hero")["HeroList"].VirtualRows(
      heroes.size(), [this, heroes](int index, Node row) { RenderHero(row, heroes[index]); });
}

void DonateWindow::RenderHero(const Node& row, const HeroPtr& hero) {
  const int64_t guid = hero->GetGUID();
  HeroDevelopHead& head = row.As<HeroDevelopHead>().Init(hero, Mirror<ServerHeroData>().IsNewHero(guid));
  head.SetHeadSelec(false);
  head.Head().MultSelect(IsPicked(guid));
  row.Page("lock", hero->info.islock == 1 ? "lock" : "unlock").Gray(bool(WhyNotMaterial(*hero)));
  OnHoldForTip(row, [this, &head] { head.ShowTip(ui); });
  row.Click([this, &head, hero] {
    head.IsNew(false);
    head.SetHeadSelec(false);
    if (Refused(WhyNotMaterial(*hero))) return;
    head.Head().MultSelect(Toggle(hero->GetGUID()));
  });
}

Node DonateWindow::Offer(const DonateEquip& wanted) {
  const std::vector<EquipPtr> pieces = FilterEquip(wanted);
  return ui["cmptBag"].Page("type", "equip")["listEquip"].VirtualRows(
      pieces.size(), [this, pieces](int index, Node row) {
        const int64_t guid = pieces[index]->guid();
        EquipItem& icon = row.As<EquipItem>().Init(pieces[index]);
        icon.MultSelect(IsPicked(guid));
        icon.HoldForTip();
        row.Click([this, &icon, guid] { icon.MultSelect(Toggle(guid)); });
      });
}

Node DonateWindow::Offer(const DonateMaterial& wanted) {
  const auto draw = [this, ids = wanted.mtrIds](int index, Node row) {
    const int id = ids[index];
    const ItemIcon& icon = row.As<ItemIcon>().Init(id, ItemSetMsgCtrl::GetItemNumById(id), 0);
    OnHoldForTip(row, [this, &icon] { icon.ShowItemMessage(ui); });
    row.Click([this, id] { ShowMaterial(id); });
  };
  return ui["cmptBag"].Page("type", "material")["listMaterial"].VirtualRows(wanted.mtrIds.size(), draw);
}

bool DonateWindow::Toggle(int64_t guid) {
  if (IsPicked(guid)) {
    std::erase(picked_, guid);
  } else if (std::ssize(picked_) < args.tarCount) {
    picked_.push_back(guid);
  } else {
    Windows().ShowPopWarningByIndex("GUILDDUTY_DONATE_OVERMUCH");
  }
  ShowCount();
  return IsPicked(guid);
}

void DonateWindow::ShowCount() const {
  ui["cmptBag/textNum"].Text(picked_.size());
  ui["cmptBag/btnDonate"].Page("state", std::ssize(picked_) == args.tarCount ? "yes" : "no");
}

void DonateWindow::ShowMaterial(int itemId) {
  material_ = itemId;
  const int64_t held = ItemSetMsgCtrl::GetItemNumById(itemId);
  if (held < args.tarCount) return Windows().ShowPopWarningByIndex("INSUFFICIENT_MATERIAL");
  const Node panel = ui.Page("type", "material")["cmptMaterial"];
  panel["textNum"].Text(args.tarCount);
  panel["textTotal"].Text(held);
  panel["btnDonate"].Page("state", "yes");
  panel["btnMaterial"].As<ItemIcon>().Init(itemId);
}

void DonateWindow::OnSelectDonate() {
  if (DutyMissionIsGone(args.missionId)) return Close();
  const bool ofMaterial = std::holds_alternative<DonateMaterial>(args.wanted);
  const itemInfo* held = Mirror<ServerBagData>().GetItem(material_);
  const bool complete = ofMaterial ? held && held->nums >= args.tarCount : std::ssize(picked_) == args.tarCount;
  if (!complete) return Windows().ShowPopWarningByIndex("GUILDDUTY_DONATE_FAIL");

  if (ofMaterial) return HandIn(DonatedItems{{{.id = material_, .nums = args.tarCount}}});
  if (std::holds_alternative<DonateEquip>(args.wanted)) return HandIn(DonatedEquips{picked_});
  const DonatedHeroes heroes{picked_};
  if (std::ranges::none_of(picked_, WearsAnything)) return HandIn(heroes);
  Windows().ShowWarningByIndex("EQUIP_UNINSTALL_EXTRA", whileOpen.Guard([this, heroes] { HandIn(heroes); }));
}

void DonateWindow::HandIn(const Donation& donation) {
  RequireGuildDonate(args.missionId, donation);
  PostEvent(MessageDefine::OnDonateShake, DonateShakeData{args.missionId});
  CloseWith(std::exchange(args.OnDonateFinsh, {}));
}

}  // namespace vextor
