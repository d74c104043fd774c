/*
 * Shows the price of one more entry, read from the constants table, and how many entries are left
 * out of the limit.
 */
#include "game/secretarea/ui/entrance/BuySecretAreaTimeWindow.h"

#include "framework/tables/ConstantDataTool.h"
#include "framework/tables/LocalizedDataTool.h"
#include "game/bag/Shortage.h"
#include "game/bag/ui/ItemPicture.h"

namespace vextor {

void BuySecretAreaTimeWindow::OnInit() {
  Content("SecretAreaWindow", "TimesBuyWindow");
  ui["close"].Click([this] { Close(); });
}

void BuySecretAreaTimeWindow::SetData(const EventArgs& args) {
  const int currencyId = ConstantDataTool::GetIntVal("secretarea_time_currency");
  const int cost = ConstantDataTool::GetIntVal("secretarea_time_cost");
  ui["loader2"].Icon(ItemPicture(currencyId));
  ui["number"].Text(cost);
  ui["desTimes"].Text(LocalizedDataTool::GetStringWithFormat("SECRETAREA_TIMES_BUY", cost, 1));
  // Without an IntArg the title is left as it is. With 2 left and a limit of 3, the text is filled
  // with 2 and 3 in that order.
  if (const auto* left = args.As<IntArg>()) {
    const int limit = ConstantDataTool::GetIntVal("secretarea_time_limit");
    ui["titleTimes"].Text(LocalizedDataTool::GetStringWithFormat("SECRETAREA_TIMES_NONE", left->intValue, limit));
  }

  // The protocol has no request for an entry, so the price is only tested.
  ui["btnOk"].Click([this, currencyId, cost] {
    // The currency and price are captured by value, because the click comes after SetData has
    // returned.
    if (!CheckMaterialIsFull(currencyId, cost)) Close();
  });
}

}  // namespace vextor
