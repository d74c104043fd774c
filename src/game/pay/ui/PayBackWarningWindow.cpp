#include "game/pay/ui/PayBackWarningWindow.h"

#include "framework/tables/ConstantDataTool.h"
#include "framework/tables/LocalizedDataTool.h"
#include "game/bag/ui/ClientRewardListTool.h"

namespace vextor {
namespace {

int PaybackCurrency() { return ConstantDataTool::GetIntVal("rechargereturn_lingshi_id"); }

std::string PaybackLabel(BoxShowItem line) {
  if (line.showItem == ItemOfPaybackCard(1) || line.showItem == ItemOfPaybackCard(2))
    return LocalizedDataTool::GetString("RECHARGE_RETURN_MONTHCARD");
  if (line.showItem == PaybackCurrency())
    return LocalizedDataTool::GetStringWithFormat("RECHARGE_RETURN_LINGSHI", line.showNum);
  return LocalizedDataTool::GetString("RECHARGE_RETURN_OTHER");
}

}  // namespace

void PayBackWarningWindow::OnInit() {
  Content("ActivitiesWindow", "WarningWindowBack");
  ui["OKButton2"].Click([this] { CloseWith(SendGetPayback); });
  for (const char* button : {"CancelButton", "btnClose"}) ui[button].Click([this] { Close(); });
}

void PayBackWarningWindow::Refresh() {
  std::vector<BoxShowItem> lines;
  for (const int card : args.monthcardid) {
    if (const auto item = ItemOfPaybackCard(card)) lines.push_back({*item, 1});
  }
  if (args.payback > 0) lines.push_back({PaybackCurrency(), args.payback});
  for (const int item : args.Rewards) lines.push_back({item, 1});

  ui["listBack"].VirtualRows(lines.size(), [lines](int index, Node row) {
    const BoxShowItem line = lines[index];
    ClientRewardListTool::GetShowOneItem(line, row["icon"].Clear(), ClientRewardListTool::Tap::SuitableTip);
    row["text"].Text(LocalizedDataTool::GetDescriptById(ClientRewardListTool::ViewOf(line).GetName()) +
                     PaybackLabel(line));
  });
}

}  // namespace vextor
