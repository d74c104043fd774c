/*
 * Lists what happened to the player's relics. Refresh starts the banner, adds up the money and
 * makes one line per change whose relic still has a table row. Each line fills its fixed parts at
 * once, then a coroutine replays the experience gained, level by level and cell by cell.
 */
#include "game/secretarea/ui/relic/HalidomRewardWindow.h"

#include "engine/scene/Figure.h"
#include "game/common/ui/UITool.h"
#include "game/secretarea/ui/relic/HalidomWidgets.h"

namespace vextor {

void CmptRwardHalidom::Init(const HalidomProcessRes& change) {
  enum { usesPage, levelPage };
  const Relic relic(change.data);
  ui["newGroup"].Show(change.isNew);
  ui["levelupGroup"].Show(change.isUp);
  ui["maxGroup"].Show(change.endLevel == relic.row->levelmax);
  ui["textExp"].Show(change.expAdd != 0).Text(change.expAdd);
  ui["itemHalidomColumn"].As<HalidomColumn>().Init(change.data);
  ui["textName"].Text(relic.Name());
  ui.Page("type", relic.WearsOut() ? usesPage : levelPage)["textNum"].Text(relic.Uses());

  ui["listHalidomExp"].Clear();
  // Stays only if StartShow finds no level to step through; otherwise the routine overwrites it
  // with each level in turn.
  ui["textLevel"].Text(change.endLevel);
  showing_.Restart(Life(), StartShow(change));
}

// Takes the change by value, because the coroutine goes on after Init has returned and a reference
// could dangle across a wait.
Routine CmptRwardHalidom::StartShow(HalidomProcessRes change) const {
  const Relic relic(change.data);
  for (int level = change.startLevel; level <= change.endLevel && relic.LevelRow(level); ++level) {
    const int total = relic.LevelRow(level)->nextlevelexp;
    // Only the first level starts part-filled and only the last ends so. Going from level 1 with 2
    // of 4 to level 2 with 1 of 5 gives {2, 4, 4} and then {0, 1, 5}.
    const UPFrame step{level == change.startLevel ? change.startExp : 0,
                       level == change.endLevel ? change.endExp : total, total};
    ui["textLevel"].Text(level);
    // Beyond the last cell there is nothing to wait for.
    for (int cur = std::clamp(step.startPixel, 0, EXPMAX); cur <= std::min(step.endPixel, EXPMAX); ++cur) {
      RefreshList(step, cur);
      co_await Seconds(1);
    }
    co_await Seconds(0.5);
  }
}

// With step {2, 4, 5} and cur 3, cells 0 and 1 are held, 2 is gained, 3 and 4 are empty, and the
// rest are hidden.
void CmptRwardHalidom::RefreshList(UPFrame step, int cur) const {
  enum { emptyPage, gainedPage, heldPage };
  ui["listHalidomExp"].Rows(EXPMAX, [&](int index, Node cell) {
    const bool reached = index < cur && index < std::max(step.startPixel, step.endPixel);
    cell.Show(index < std::max(cur, step.TotalPixel));
    cell.Page("exp", !reached ? emptyPage : index < step.startPixel ? heldPage : gainedPage);
  });
}

void HalidomRewardWindow::OnInit() {
  Content("SecretAreaWindow", "HalidomRewardWindow");
  AddPackage("UIRes/MaterialIcon");
  ui["black"].Click([this] { Close(); });
}

void HalidomRewardWindow::Refresh() {
  const auto banner = UITool::CreateLocalizationSpine("RewardWarning", "a");
  banner->Play("a", Playback::Once);
  banner->Queue("b");
  ui["effect"].Host(banner);

  const Node list = ui["itemList"].Clear();
  int64_t money = 0;
  for (HalidomProcessRes& change : args.process) {
    // Counted before the row is looked up, so money from a change that gets no line still enters
    // the total.
    money += change.moneyAdd;
    // A change that a script has handed on comes without its row.
    change.data.rawData = Table<SecretareaDataSet>().GetHalidom(change.data.id());
    if (change.data.rawData) list.Add<CmptRwardHalidom>().Init(change);
  }
  ui["cmptResources"].Text(money);
}

}  // namespace vextor
