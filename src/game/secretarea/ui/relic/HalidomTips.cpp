/*
 * Fills the tip of a single relic or text, and the list of worn relics. The tip resolves its
 * arguments to a relic if it can, otherwise uses the given name and description, and is placed
 * once its contents are in. The list is rebuilt from the player's mirrored data at each opening.
 */
#include "game/secretarea/ui/relic/HalidomTips.h"

#include "engine/ui/Stage.h"
#include "game/player/ServerDataManager.h"
#include "game/secretarea/ServerSecretData.h"
#include "game/secretarea/ui/relic/HalidomWidgets.h"

namespace vextor {
namespace {

// The first source that is set decides. If its record yields no relic, the later sources are not
// tried.
std::optional<Relic> RelicOfTip(const HalidomTipWindowArgs& tip) {
  if (tip.halidom) return Relic(*tip.halidom);
  if (tip.serverHalidom) return Relic::Of(tip.serverHalidom->halidomData);
  return tip.halidomData ? Relic::Of(*tip.halidomData) : std::nullopt;
}

}  // namespace

void HalidomTipWindow::OnInit() {
  constexpr int aboveTheBar = 1500;
  Content("SecretAreaWindow", "TipsWindow");
  frame.Order(aboveTheBar);
}

void HalidomTipWindow::OnShown() {
  // In case its opener was drawn anew under the finger, and has missed the release.
  whileShown.Keep(Stage::Instance().touched.Connect([this](const Node&) { Close(); }));
}

void HalidomTipWindow::Refresh() {
  enum { titledPage, plainPage };
  const auto relic = RelicOfTip(args);
  // Plain needs a description and nothing else, as in the tip of a skill; with all of them empty
  // the titled page is used.
  const bool plain = !relic && args.name.empty() && !args.des.empty();
  const Node tip = ui["tipsComponent"].Page("type", plain ? plainPage : titledPage);
  tip["title"].Text(relic ? relic->Title() : args.name);
  tip["des/des"].Text(relic ? relic->TextWithBonuses() : args.des);
  tip["text"].Text(args.des);
  ShowRelicUses(tip["cpntHalidomExpList"], relic);
  // Comes last because it reads the tip's size, which depends on what has been filled in.
  Place();
}

void HalidomTipWindow::Place() const {
  // Above what is pressed, or below it where there is no room; never beyond the sides of the screen.
  const Node tip = ui["tipsComponent"];
  const Vec2 size = tip.Size();
  // args.pos is the centre of what is pressed. With y 100, height 40 and a tip 120 high, above is
  // -40, so the tip goes below, at 120.
  const float above = args.pos.y - args.size.y / 2 - size.y, below = args.pos.y + args.size.y / 2;
  // The left edge is limited last, so a tip wider than the screen starts at 0 and runs over on the
  // right.
  const float left = std::max(std::min(args.pos.x - size.x / 2, Stage::Size().x - size.x), 0.f);
  tip.Position(ui.FromRoot({left, above < 0 ? below : above}));
}

void HalidomTipWindow::SetExp(int cur, int all) const {
  ShowRelicExp(ui["tipsComponent/cpntHalidomExpList"], cur, all);
}

void CmptHalidomItem::Init(const ServerHalidomData& owned) const {
  enum { usesPage, levelPage };
  const Relic relic(owned);
  ui["icon"].Icon(RelicIcon(relic.row));
  ui["name"].Text(relic.Name());
  ui["text"].Text(relic.Text());
  ui.Page("type", relic.WearsOut() ? usesPage : levelPage);
  // A relic with neither uses nor levels also lands on the level page, with this text left empty.
  ui["times"].Text(relic.WearsOut()    ? std::to_string(relic.Uses())
                   : relic.HasLevels() ? Format("+{0}", relic.Level())
                                       : "");
}

void HalidomListWindow::OnInit() {
  Content("SecretAreaWindow", "NewTipsWindow");
  ui["touch"].Click([this] { Close(); });
}

void HalidomListWindow::SetData(const EventArgs&) {
  const Node list = ui["tipsList"].Clear();
  for (const auto& worn : Mirror<ServerSecretData>().equipedHalidomList) {
    if (worn) list.Add<CmptHalidomItem>().Init(*worn);
  }
  // Runs after the loop so that the height counts the rows just added; empty slots have added
  // none.
  list.FitRows();
}

}  // namespace vextor
