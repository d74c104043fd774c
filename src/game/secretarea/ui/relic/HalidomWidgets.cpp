/*
 * Draws relics, curses and skills in small reusable cells. The Init overloads of HalidomColumn all
 * end in Show, which fills the picture and keeps the source from which a tip can be opened later.
 * HalidomList spreads its entries over a fixed set of cells, and HalidomAndSkill chooses between a
 * column and a skill icon. Tips open on a hold and close on its release, through one shared window
 * page.
 */
#include "game/secretarea/ui/relic/HalidomWidgets.h"

#include "framework/windows/UIManager.h"
#include "game/common/ui/UITool.h"
#include "game/player/ServerDataManager.h"
#include "game/secretarea/RelicSlots.h"
#include "game/secretarea/ServerSecretData.h"
#include "game/unit/ui/SkillIcon.h"

namespace vextor {
namespace {

constexpr float secondsToTip = 0.05f;

// Takes the tip by value, so that the position is added to a copy and the one stored in the cell
// stays as it was.
void OpenTipAt(const Node& pressed, HalidomTipWindowArgs tip) {
  tip.pos = pressed.Bounds().Center();
  tip.size = pressed.Bounds().Size();
  Windows().OpenSingleEnforceWindow(EnforceWindowPage::HalidomTipWindow, tip);
}

void CloseRelicTip() { Windows().CloseEnforceWindow(EnforceWindowPage::HalidomTipWindow); }

}  // namespace

std::string RelicIcon(const Relic::Row* row) { return row ? UITool::GetHalidomIcon(row->halidomicon) : ""; }

void ShowRelicUses(const Node& strip, const std::optional<Relic>& relic) {
  constexpr int plainPage = 0, usesPage = 3;
  const bool wearsOut = relic && relic->WearsOut();
  strip.Page("state", wearsOut ? usesPage : plainPage);
  if (wearsOut) strip["textNum"].Text(relic->Uses());
}

void ShowRelicExp(const Node& strip, int cur, int all) {
  // A negative total counts as no pips.
  strip["listHalidomExp"].Rows(std::max(all, 0), [cur](int index, Node pip) { pip.Select(index < cur); });
}

HalidomItem& HalidomItem::Init(const std::optional<Relic>& relic) {
  ui.Icon(RelicIcon(relic ? relic->row : nullptr));
  ui["textLevel"].Text(relic ? relic->Badge() : "");
  // Without a relic the frame keeps its earlier page, so callers hide the item, as HalidomColumn
  // does.
  if (relic) ui.Page("type", std::clamp(relic->row->position, 0, RelicSlots::count));
  return *this;
}

HalidomItem& HalidomItem::Equiped(bool equiped) {
  ui.Page("state", equiped ? 1 : 0);
  return *this;
}

HalidomItem& HalidomItem::Gray(bool gray) {
  ui["icon"].Gray(gray);
  return *this;
}

void HalidomColumn::Init() { Show({}, {}); }

void HalidomColumn::Init(const Relic::Row* row) {
  if (row) return Show(Relic(*row), {.halidom = row});
  Init();
}

void HalidomColumn::Init(const ServerHalidomData& owned) {
  // A relic whose table row is not set is shown as an empty cell.
  if (owned.rawData) return Show(Relic(owned), {.serverHalidom = owned});
  Init();
}

void HalidomColumn::Init(const HalidomData& record) { Show(Relic::Of(record), {.halidomData = record}); }

void HalidomColumn::Show(const std::optional<Relic>& relic, HalidomTipWindowArgs source) {
  // An empty cell drops its source, and this alone keeps OnPress and OnClick from acting on it.
  tip_ = relic ? std::optional(std::move(source)) : std::nullopt;
  // Clears the mark of an earlier relic, so Compare has to run after the cells are filled.
  Same(false);
  // The inner item takes no touches, leaving them to the hold and the click set on the whole cell.
  ui["halidomItem"].Touchable(false).Show(relic.has_value()).As<HalidomItem>().Init(relic).Equiped(false);
  ui.Hold(
        secondsToTip, [this] { OnPress(); }, CloseRelicTip)
      .Click([this] { OnClick(); });
}

void HalidomColumn::OnPress() const {
  // The player's own relic opens a tip only while no page window is current. Relics from a row or
  // a record open theirs anywhere.
  if (tip_ && !(tip_->serverHalidom && Windows().GetCurPageWindow())) OpenTipAt(ui["halidomItem"], *tip_);
}

void HalidomColumn::OnClick() const {
  const PageWindow* page = Windows().GetCurPageWindow();
  // The list opens on the entrance page only; on other pages a tap does nothing.
  if (tip_ && tip_->serverHalidom && page && page->SelfPage() == WindowPage::SecretAreaEntranceWindow)
    Windows().OpenEnforceWindow(EnforceWindowPage::HalidomListWindow);
}

void HalidomAndSkill::Init(const HalidomData& record) {
  auto& column = ui.Page("type", "halidom")["halidomColumn"].As<HalidomColumn>();
  const auto relic = Relic::Of(record);
  // A curse goes in by its row, so its tip is built from the row and not from the record.
  if (relic && relic->IsCurse()) return column.Init(relic->row);
  column.Init(record);
}

void HalidomAndSkill::Init(const ISkill& skill) {
  // Copies the description's key, since the skill is only a reference and may be gone when the
  // hold fires.
  const auto showTip = [this, des = skill.des] {
    OpenTipAt(ui["halidomColumn"], {.des = LocalizedDataTool::GetDescriptById(des)});
  };
  ui.Page("type", "skill")["skillIcon"].Hold(secondsToTip, showTip, CloseRelicTip).As<SkillIcon>().Init(skill);
}

void HalidomList::OnInit() {
  ui["halidomList"].Preset(Node::Names(RelicSlots::count));
  Fill(0, {});
}

// With 6 cells and 4 entries the last two cells stay empty; with 4 cells and 6 entries the last
// two entries are not shown. cmp_less compares the signed index with the unsigned count correctly.
void HalidomList::Fill(size_t count, const std::function<void(HalidomColumn&, size_t)>& fill) const {
  const Node cells = ui["halidomList"];
  for (int index = 0; index < cells.Count(); ++index) {
    auto& cell = cells[index].As<HalidomColumn>();
    cell.Init();
    if (std::cmp_less(index, count)) fill(cell, index);
  }
}

void HalidomList::Init() {
  const auto& worn = Mirror<ServerSecretData>().equipedHalidomList;
  Fill(worn.size(), [&](HalidomColumn& cell, size_t index) {
    // An empty slot leaves its cell empty, so the others keep their places.
    if (worn[index]) cell.Init(*worn[index]);
  });
}

void HalidomList::Init(const std::vector<const Relic::Row*>& curseList) {
  Fill(curseList.size(), [&](HalidomColumn& cell, size_t index) { cell.Init(curseList[index]); });
}

void HalidomList::Init(const std::vector<HalidomData>& records) {
  // Kept for Compare, which matches cells to records by index. The other two overloads leave it
  // alone, so Compare is meant for a list filled by this one.
  list = records;
  Fill(list.size(), [&](HalidomColumn& cell, size_t index) { cell.Init(list[index]); });
}

void HalidomList::Compare(const std::vector<HalidomData>& others) const {
  const Node cells = ui["halidomList"];
  for (int index = 0; index < std::min<int>(cells.Count(), list.size()); ++index) {
    const auto relic = Relic::Of(list[index]);
    // Reads relic unchecked, which holds because the test below asks for a relic before any_of
    // runs. Each of the others must carry an id.
    const auto isIt = [&](const HalidomData& other) { return *other.id == relic->row->id; };
    cells[index].As<HalidomColumn>().Same(relic && !relic->IsCurse() && std::ranges::any_of(others, isIt));
  }
}

void HalidomInfo::Init(const Relic& relic) const {
  ui["title"].Text(relic.Title());
  ui["n14/des"].Text(relic.TextWithBonuses());
  ShowRelicUses(ui["cmptHalidomExpList"], relic);
}

}  // namespace vextor
