#include "game/arena/ui/CoachWindows.h"

#include "framework/time/TimeDataTool.h"
#include "framework/windows/UIManager.h"
#include "game/arena/ArenaDataManage.h"
#include "game/arena/ArenaEvents.h"
#include "game/arena/ArenaRequests.h"
#include "game/arena/ArenaTeams.h"
#include "game/arena/ui/ArenaWidgets.h"
#include "game/bag/ItemSetMsgCtrl.h"
#include "game/bag/ui/PriceLabels.h"
#include "game/battle/Verdicts.h"
#include "game/common/ShownLine.h"
#include "game/common/ui/UITool.h"
#include "game/player/ui/IconPlayerHead.h"

namespace vextor {
namespace {

const PVCTrainTableData* CoachRow(int trainId) { return Table<PVCTrainDataSet>().PVCTrainList.Find(trainId); }

void TrainWith(const PVCTrain& coach) {
  if (StateOf(coach) != CoachState::Ready) return;
  const CoachFightArgs fight{coach.trainid, IfSent(coach.team_detail)};
  Windows().CloseEnforceWindow(EnforceWindowPage::CoachWindow);  // not by its Close: it is to come back
  Windows().GoToPage(WindowPage::TeamPvcPVESelectionWindow, fight);
}

}  // namespace

void TrainItem::SetInfo(const PVCTrainTableData& row, const PVCTrain& coach) {
  coach_ = coach;
  const TrainEnemy& looks = *coach.enemy;
  ui["playerInfo/name"].Text(ShownLine(*looks.name));
  ui["playerInfo/icon"].As<IconPlayerHead>().Init(looks.portrait, looks.level, looks.portraitframe);
  ui["heroList"].As<DefenceHeroList>().SetDefenceInfo(Lineup::Of(coach.team_detail), DefenceHeroList::Whose::Others);
  ui["startButton"].Click([this] { TrainWith(coach_); });
  SetReward(row);
  state_.Restart(Life(), ShowState());
}

Routine TrainItem::ShowState() const {
  for (; StateOf(coach_) == CoachState::Prepare; co_await Seconds(1)) {
    ui.Page("state", static_cast<int>(CoachState::Prepare));
    ui["refreshCountDown"].Text(TimeDataTool::GetRemainTimeHMS(coach_.resetTime));
  }
  ui.Page("state", static_cast<int>(StateOf(coach_)))["refreshCountDown"].Text("");
}

void TrainItem::SetReward(const PVCTrainTableData& row) const {
  const auto show = [](const Node& label, int itemId, int count) {
    label.Show(itemId >= 1);
    if (itemId >= 1) label.As<ResourcesComponent>().Init(itemId, count);
  };
  show(ui["reward001"], row.npcreward, row.npcreward_qty);
  show(ui["reward002"], row.npcreward2, row.npcreward_qty2);
  ui.Page("awardType", row.npcreward >= 1 && row.npcreward2 >= 1 ? 1 : 0);
}

void CoachWindow::OnInit() {
  Content("ArenaWindow", "CoachWindow");
  ui["closeButton"].Click([this] { Close(); });
  Listen(MessageDefine::OnPVCGetTrainInfo_Refresh, &CoachWindow::RefreshUI);
}

void CoachWindow::OnShown() {
  SendMsgRequirePVCGetTrainInfo();
  OpenAnim();
}

void CoachWindow::SetData(const EventArgs&) {
  if (ArenaData().TrainInfoList.empty()) {
    ui["playerList"].Clear();
  } else {
    RefreshUI();
  }
  ui["playerList"].ScrollTo(0);
}

void CoachWindow::Close() {
  ArenaData().IsOpenTrainWindow = false;
  EnforceWindow::Close();
}

void CoachWindow::RefreshUI() {
  const auto coaches =
      RowsWhere(ArenaData().TrainInfoList, [](const PVCTrain& coach) { return CoachRow(coach.trainid); });
  ui["playerList"].Rows(coaches.size(), [&](int index, Node row) {
    row.As<TrainItem>().SetInfo(*CoachRow(coaches[index]->trainid), *coaches[index]);
  });
}

void CoachMatchWindow::OnInit() {
  Content("ArenaWindow", "CoachMatchWindow");
  for (const char* back : {"FanhuiFanhui", "BackToMain"}) ui[back].Click([this] { Close(); });
  ui["startButton"].Click([this] { OnStartButton(); });
  Listen(MessageDefine::OnPVCGetTrainInfo_Refresh, [this](const PVCTypeArgs& refreshed) {
    if (refreshed.type == PVCType::Train) RefreshCoachMatchMsg();
  });
  Listen(MessageDefine::OnPVCGCPVCGetTrainGetBoxReward_Refresh, [this] { box_ = ArenaData().trainboxinfo; });
  Listen(MessageDefine::OnPVCGCPVCGetTrainGetAllBoxReward_Leave, [this] {
    Close();
    PostEvent(MessageDefine::OnPVCTrainInfoFight_Open);
  });
}

void CoachMatchWindow::InitData(const EventArgs& args) {
  const auto* given = args.As<ArenaWindowArge>();
  const int chosen = ArenaData().trainrecord;
  if (!given && chosen == 0) return;
  curTrainId_ = chosen != 0 ? chosen : *given->PVC_TrainInfo.trainid;
  box_ = {};
  Refresh();
}

void CoachMatchWindow::Refresh() { SendMsgRequirePVCGetTrainInfo(); }

void CoachMatchWindow::Close() {
  if (Windows().CheckBackWindowPage()) return PageWindow::Close();
  Windows().GoToPage(WindowPage::ArenaWindow, {}, History::Restart);
}

void CoachMatchWindow::RefreshCoachMatchMsg() const {
  const PVCTrain* coach = ArenaData().GetTrainInfoById(curTrainId_);
  const PVCTrainTableData* row = CoachRow(curTrainId_);
  if (!coach || !row) return;

  const FightSeries series = FightSeries::OfCoach(*coach);
  ui.Page("state", series.Over() ? "end" : "doing");
  ShowFightNumber(ui["games"], series);
  ShowArenaPoints(ui);
  const auto& counted = ArenaDataManage::ShowRes;
  ui["resourceList"].Rows(counted.size(),
                          [&](int index, Node label) { label.As<ResourcesComponent>().Init(counted[index]); });
  ui["resourcesCost"].As<ResourcesComponent>().Init(CommonEnum::ArenaTicket, ArenaDataManage::ticketNeed());

  const PVCTrainCellData* step = RowAt(row->PVCTrainCellData, coach->difficult);
  const int* level = step ? RowAt(step->battleList, 0) : nullptr;
  ui["playerInfo/name"].Text(LocalizedDataTool::GetDescriptById(row->npcname));
  ui["playerInfo/level"].Text(step ? std::to_string(step->npcleve) : "");
  ui["playerInfo/icon"].Icon(UITool::GetUserIcon(row->npchead));
  ShowRobots(ui.Family("heroHead{0}", MAX_TEAMMATE), level ? RobotsOfLevel(*level) : std::vector<Foe>());
}

void CoachMatchWindow::GetTrainItem() const {
  if (box_.status == BoxEarned) return;
  Windows().ShowPopWarningByIndex(box_.status == BoxClaimed ? "ANABASIS_BOX_RECEIVED" : "ANABASIS_BOX_LOCK");
}

void CoachMatchWindow::OnStartButton() const {
  if (ItemSetMsgCtrl::GetItemNumById(CommonEnum::ArenaTicket) < ArenaDataManage::ticketNeed())
    return Windows().ShowPopWarningByIndex("PVC_SHORTAGE_OF_TICKETS");
  if (const PVCTrain* coach = ArenaData().GetTrainInfoById(curTrainId_)) TrainWith(*coach);
}

}  // namespace vextor
