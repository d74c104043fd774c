#include "game/common/ui/WarningWindow.h"

#include "framework/Client.h"
#include "framework/tables/LocalizedDataTool.h"
#include "game/bag/ui/ClientRewardListTool.h"

namespace vextor {

void WarningWindow::OnInit() {
  Content("WarningWindowA");
  frame.Order(SortingOrder::dialog);
  for (const Node& button : ui.Family("OKButton{0}", 2)) button.Click([this] { OnConfirmButton(); });
  ui["CancelButton"].Click([this] { OnCancelButton(); });
  ui["btnClose"].Click([this] { Close(); });
}

void WarningWindow::Refresh() {
  WhenClosed(args.closeCall);
  ui["Des"].Text(args.text);
  ui["selectButton"].Select(false).Text(args.warningTipText.value_or(LocalizedDataTool::GetString("GUILD_NO_PROMPT")));

  const Node icons = ui["item"].Clear();
  if (args.showitemList.empty()) {
    ClientRewardListTool::GetShowItemList(args.showboxList, icons, {.shownum = true, .usetip = true});
  } else {
    ClientRewardListTool::GetShowItemList(args.showitemList, icons, {.usetip = true});
  }

  ui.Page("text", args.haveTwoLineList ? "one2" : "one");
  ui.Page("icon", icons.Count() > 0 ? "have" : "no");
  ui.Page("Button", args.style == WarningStyle::ConfirmCancel ? "two" : "one");
  ui.Page("type", args.haveTipFlag ? "tips" : "none");
}

// Both buttons work on a copy of the arguments: a callback may well open this very dialog again.

void WarningWindow::OnConfirmButton() {
  const WarningWindowArg asked = args;
  const bool ticked = ui["selectButton"].Selected();
  if (asked.notSelectCall && !ticked) return asked.notSelectCall();
  if (asked.save && Client::Instance().windows.loggedIn())
    Client::Instance().Recipes<TickMemory>().keep(asked.text, ticked);
  CloseWith([asked] {
    PostEvent(MessageDefine::WarningConfirm, asked);
    if (asked.confirmCall) asked.confirmCall();
  });
}

void WarningWindow::OnCancelButton() {
  const WarningWindowArg asked = args;
  CloseWith(asked.cancelCall);
  PostEvent(MessageDefine::WarningCancel, asked);
}

}  // namespace vextor
