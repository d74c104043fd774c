#include "game/tutorial/ui/GuidePopups.h"

#include "framework/tables/LocalizedDataTool.h"
#include "game/battle/ui/result/ResultExits.h"
#include "game/city/CityArgs.h"
#include "game/tutorial/TutorialTables.h"

namespace vextor {

void EntranceUnlockWindow::Refresh() {
  WhenClosed(args.end);
  ui["title"].Text(LocalizedDataTool::GetString(args.entrance));
  ui.Play("start", whileOpen.Guard([this] { Close(); }));
}

void FailGuideWindow::OnInit() {
  Content("BattleUI", "FailGuideWindow");
  ui["closeButton"].Click([this] { Close(); });
}

void FailGuideWindow::SetData(const EventArgs&) {
  const auto& advice = Table<GuideDataSet>().failguideList;
  ui["listStrengthen"].Rows(advice.size(), [&](int i, Node row) {
    row["title"].Text(LocalizedDataTool::GetString(advice[i].button));
    row["icon"].Icon("BattleUI", advice[i].pic);
    row.Click([this, jump = advice[i].jump] {
      LeaveForCity(FightEndToSystemArgs{.end = FightEndParam::PARAMJUMP, .paramJumpStr = jump});
      Close();
    });
  });
}

}  // namespace vextor
