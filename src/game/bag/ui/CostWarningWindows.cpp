#include "game/bag/ui/CostWarningWindows.h"

#include "engine/Text.h"
#include "framework/tables/LocalizedDataTool.h"
#include "game/bag/ItemSetMsgCtrl.h"
#include "game/bag/Shortage.h"
#include "game/common/ui/UITool.h"

namespace vextor {
namespace {

/// The bag itself tells the player what is short. A count that is no number cannot be paid.
bool CanPay(const WarningContainIconWindowArg& cost) {
  if (cost.id < 0) return true;
  const auto count = ParseNumber<int64_t>(cost.num);
  return count && CheckMaterialIsFull(cost.id, *count);
}

/// For an item that the tables do not know, the short one has to do.
std::string LongSentence(const WarningContainIconWindowArg& cost) {
  const auto item = ItemSetMsgCtrl::GetItemTableData(cost.id);
  if (!item) return cost.text;
  return LocalizedDataTool::GetStringWithFormat("PURCHASE_TIPS_LONG", LocalizedDataTool::GetString(item->name),
                                                cost.name);
}

void ShowCount(const Node& text, const WarningContainIconWindowArg& cost) {
  text.Text(cost.num).Tint(UITool::ThemeColor(cost.isEough ? "sepia" : "cinnabar"));
}

}  // namespace

void WarningContainIconWindow::OnInit() {
  Content("WarningWindowA", "PropsConfirmationWindow");
  ui["OKButton2"].Click([this] {
    const bool payable = args.isSell || CanPay(args);
    Answer(payable ? args.confirmCall : nullptr, MessageDefine::WarningConfirm);
  });
  ui["CancelButton"].Click([this] { Answer(args.cancelCall, MessageDefine::WarningCancel); });
}

void WarningContainIconWindow::Refresh() {
  ui["Des"].Text(args.text);
  ui.Page("type", args.isLong ? "long" : "short");
  ShowCount(ui[args.isLong ? "numType2" : "num"], args);
  ui[args.isLong ? "iconType2" : "icon"].Icon(UITool::GetResourceIcon(args.icon));
  ui["fullTips"].Text(LongSentence(args));
  ui["CancelButton"].Show(args.prosStyle == WarningStyle::ConfirmCancel);
}

void WarningContainIconWindow::Answer(Action call, MessageDefine event) {
  const WarningContainIconWindowArg asked = args;
  Close();  // first, for the callback may open this very dialog again
  if (call) call();
  PostEvent(event, asked);
}

void WarningEquipReplaceWindow::OnInit() {
  Content("WarningWindowA", "EquiReplace");
  ui["destroy"].Click([this] { Answer(CanPay(args) ? args.confirmCall : nullptr); });
  ui["uninstall"].Click([this] { Answer(args.cancelCall); });
  ui["btnClose"].Click([this] { Close(); });
}

void WarningEquipReplaceWindow::Refresh() {
  ShowCount(ui["MoneyNum"], args);
  ui["uninstall"].Enable(args.isEough);
}

void WarningEquipReplaceWindow::Answer(Action call) {
  Close();
  if (call) call();
}

}  // namespace vextor
