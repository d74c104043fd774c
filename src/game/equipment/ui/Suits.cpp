#include "game/equipment/ui/Suits.h"

#include "framework/tables/LocalizedDataTool.h"
#include "game/common/ui/UITool.h"
#include "game/equipment/EquipRules.h"
#include "game/equipment/EquipmentTables.h"

namespace vextor {
namespace {

void ShowSuitBonuses(const Node& panel, std::string_view children, const EquipSuitData& suit) {
  for (int bonus = 0; const Node& text : panel.Family(children, suitBonusCount))
    text.Text(SuitBonusText(suit, bonus++));
}

}  // namespace

EquipSuitItem& EquipSuitItem::Init(const EquipSuitData& suit, int count) {
  ui.Icon(UITool::GetEquipIcon(suit.suiticon)).Text(LocalizedDataTool::GetDescriptById(suit.suittypedes));
  ui["number"].Text(count >= 1 ? std::to_string(count) : "");
  ui["circle"].Show(count >= 1);
  return *this;
}

void SuitDetail::Init(const EquipSuitData& suit) {
  ui.Icon(UITool::GetEquipIcon(suit.suiticon)).Page("piece", suit.suittype);
  ui["name"].Text(LocalizedDataTool::GetDescriptById(suit.suittypedes));
  ShowSuitBonuses(ui, "detail{0}", suit);
}

void SuitDetailWindow::OnInit() {
  Content("EquipmentWindow", "SuitDetailWindow");
  AddPackage("UIRes/EquipIcon");
  ui["close"].Click([this] { Close(); });
  const auto& suits = Table<EquipDataSet>().equipSuitList;
  ui["suitList"].VirtualRows(suits.size(), [&suits](int index, Node row) { row.As<SuitDetail>().Init(suits[index]); });
}

void ShowSuitDescription(const Node& panel, const EquipSuitData& suit) {
  panel["suitName"].Text(LocalizedDataTool::GetDescriptById(suit.suittypedes));
  ShowSuitBonuses(panel, "suitEffect{0}", suit);
}

}  // namespace vextor
