#include "game/arena/ui/ArenaDefenceInfoWindow.h"

#include "framework/network/Answered.h"
#include "framework/time/TimeDataTool.h"
#include "framework/windows/UIManager.h"
#include "game/arena/ArenaDataManage.h"
#include "game/arena/ArenaRequests.h"
#include "game/arena/ArenaWindowArgs.h"
#include "game/arena/ui/ArenaWidgets.h"
#include "game/common/ShownLine.h"
#include "game/player/ui/IconPlayerHead.h"

namespace vextor {
namespace {

std::string_view RevengePage(int status) {
  switch (status) {
    case RevengeStatus_No: return "noAttack";
    case RevengeStatus_Done_Success: return "success";
    case RevengeStatus_Done_Failue: return "lose";
    case RevengeStatus_Be: return "beAttack";
    default: return "settlement";
  }
}

}  // namespace

void ArenaDefenceInfoWindow::OnInit() {
  Content("ArenaWindow", "DefenceInfoWindow");
  ui["btnClose"].Click([this] { Close(); });
  Listen(MessageDefine::OnPVCGetRecord_Refresh, &ArenaDefenceInfoWindow::Refresh);
  Listen(MessageDefine::OnPVCShowEnemyDetial, &ArenaDefenceInfoWindow::BeginRevenge);
}

void ArenaDefenceInfoWindow::OnShown() {
  SendMsgRequirePVCGetRecord();
  SendMsgRequirePVCGetBaseInfo();
  Refresh();
  OpenAnim();
}

void ArenaDefenceInfoWindow::Refresh() {
  std::vector<PVCRecord> records = ArenaData().RecordList;
  std::erase_if(records, [](const PVCRecord& record) { return !record.attackinfo.Has(); });
  ui.Page("state", records.empty() ? "empty" : "normal");
  ui["defenceInfoList"].VirtualRows(records.size(),
                                    [this, records](int index, Node row) { DrawRecord(records[index], row); });
}

void ArenaDefenceInfoWindow::DrawRecord(const PVCRecord& record, const Node& row) {
  const PVCAttack& attack = *record.attackinfo;
  row["playerInfo/icon"].As<IconPlayerHead>().Init(attack.portrait, attack.level, attack.portraitframe);
  row["playerInfo/name"].Text(ShownLine(*attack.name));
  row.Page("type", attack.victory ? 0 : 1).Page("Counterattack", RevengePage(record.revenge));
  row["num"].Text(attack.score);
  row["time"].Text(TimeDataTool::GetTimeYMDHM(record.time));
  row["heroList"].As<DefenceHeroList>().SetDefenceInfo(attack.heroes);
  row["Counterattack"].Click(
      [attacker = ArenaOpponent{attack.playerguid, attack.duan, *record.guid}] { SendReqPVCGetEnemyDetail(attacker); });
}

void ArenaDefenceInfoWindow::BeginRevenge(const GameMessage_GCPVCGetEnemyDetailRET& reply) {
  const int64_t record = Answered<GameMessage_CGPVCGetEnemyDetail>().revengeguid;
  if (record == 0) return;
  ArenaData().CurRecord = record;
  Windows().GoToPage(WindowPage::TeamPvcPVESelectionWindow, ArenaFightArgs{*reply.enemydefense, record});
  Close();
}

}  // namespace vextor
