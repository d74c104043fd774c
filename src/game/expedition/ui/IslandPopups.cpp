#include "game/expedition/ui/IslandPopups.h"

#include "framework/windows/UIManager.h"
#include "game/expedition/ExpeditionDataManage.h"
#include "game/expedition/ExpeditionRequests.h"
#include "game/expedition/ExpeditionTeam.h"
#include "game/expedition/ui/Islands.h"
#include "game/expedition/ui/LevelIcon.h"
#include "game/rewards/RewardPopups.h"

namespace vextor {

void LevelWindow::OnInit() {
  AddPackage("UIRes/HeroIcon");
  Content("ExpeditionWindow", "LevelWindow");
  ui["closeButton"].Click([this] { Close(); });
  ui["buffButton"].Click([this] { buffs_.AnabasisShowBuff(); });

  using enum MessageDefine;
  Listen(OnAnabasisInstanceGetBuffRefresh, [this] {
    RefreshBuffList();
    ui.Show();
  });
  Listen(OnAnabasisInstanceAddBuffRefresh, [this] {
    RefreshBuffList();
    PostEvent(OnAnabasisInstanceAddBuffMainRefresh);
  });
  Listen(OnAnabasisInstanceGetAwardRefresh, [this] {
    RfreshBoxButton();
    PostEvent(OnAnabasisInstanceGetAwardMainRefresh);
  });
  Listen(OnOfferRefused, &LevelWindow::Close);
  Listen(OnGetAnabasisInstanceInfoRefresh, &LevelWindow::Refresh);  // after a lost answer
}

const AnabasisInstanceDataTable* LevelWindow::Island() const {
  return Table<AnabasisInstanceDataSet>().GetAnabasisInstanceData(args.islandId);
}

void LevelWindow::Refresh() {
  const AnabasisInstanceDataTable* island = Island();
  ui.Show(!island);
  if (!island) return;
  Expedition().VisitIsland(island->id);
  InitIsland(*island);
  RfreshBoxButton();
}

void LevelWindow::InitIsland(const AnabasisInstanceDataTable& island) {
  ui.Page("type", island.type > 0 ? "boss" : commonIsland);
  ui["title"].Text(LocalizedDataTool::GetDescriptById(island.name_des));
  const auto levels = Table<AnabasisInstanceDataSet>().GetAnabasisLevelDataTableListById(island.level_team);
  for (size_t place = 0; const Node& icon : ui.Family("level{0}", IslandComponeot::shownLevels)) {
    icon.Show(place < levels.size());
    if (place >= levels.size()) continue;
    const AnabasisLevelDataTable& level = *levels[place++];
    icon.As<LevelIcon>().Init({.fight = {level.levelid, island.id, level.id},
                               .lv = level.levellv,
                               .isBoss = level.bosslevel == 1,
                               .state = Expedition().StateOf(level)},
                              [] { return Expedition().BuffTaken(); });
  }
}

void LevelWindow::RfreshBoxButton() {
  constexpr std::array pages{"lock", "unlock", "received"};  // by BoxStatus
  const AnabasisInstanceDataTable* island = Island();
  if (!island) return;
  const BoxStatus status = Expedition().ChestOf(*island);
  const Node chest = ui["boxButton"].Page("state", pages[status]).Rewind("unlock");
  if (status == BOX_STATUS_MAY) chest.Play("unlock", {}, Tween::endless);
  chest.Click([status, box = island->chest1] {
    if (status == BOX_STATUS_MAY) return SendMsgAnabasisInstanceGetAward(box);
    ShowBoxReward(box);
  });
}

void LevelWindow::RefreshBuffList() {
  const bool taken = Expedition().BuffTaken();
  ui["drawCardButton"].Page("state", taken ? "yes" : "no").Click([taken] {
    if (taken) return Windows().ShowPopWarningByIndex("ANABASIS_UNLOCK_BUFF");
    Windows().OpenEnforceWindow(EnforceWindowPage::DrawCardWindow);
  });
  ui["buffButton/title"].Text(Expedition().BuffList.size());
}

void DrawCardWindow::SetData(const EventArgs&) {
  constexpr int cardCount = 3;
  const auto& offers = Expedition().SelectBuffList;
  for (int place = 0; const Node& card : ui.Family("BuffCard{0}", cardCount)) {
    const AnabasisInstanceBuffStaus* offer = RowAt(offers, place++);
    card.Show(offer != nullptr);
    if (offer) card.As<BuffCardConmponent>().Init(*offer, Expedition().curLand, [this] { Close(); });
  }
  if (offers.empty()) whileOpen.After(0, [this] { Close(); });  // it has no button but the cards
}

void ExpeditionTeamSelectionWindow::SetData(const EventArgs& args) {
  const auto* fight = args.As<ExpeditionTeamArgs>();
  TeamPopup::SetData(ExpeditionSetup(fight ? *fight : ExpeditionTeamArgs{}));
}

}  // namespace vextor
