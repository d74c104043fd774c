#include "game/arena/ui/TierWindows.h"

#include "engine/LogSystem.h"
#include "framework/audio/AudioManager.h"
#include "framework/tables/LocalizedDataTool.h"
#include "game/arena/ArenaDataManage.h"
#include "game/arena/ui/ArenaWidgets.h"
#include "game/battle/BattleRoom.h"
#include "game/battle/ui/result/ResultExits.h"
#include "game/city/CityArgs.h"
#include "game/mail/MailRewards.h"

namespace vextor {
namespace {

void DrawTierRow(int index, Node row) {
  const auto& tiers = Table<PVCClassDataSet>().PVCClassList;
  const PVCClassTableData& tier = tiers[index];
  ShowTier(tier, row["icon"], row["level"]);
  row["num"].Text(&tier == &tiers.back() ? LocalizedDataTool::GetStringWithFormat("PVC_MAX_INTEGRAL", tier.classstart)
                                         : Format("{0}-{1}", tier.classstart, tier.classend));
  row.Page("piayer", &tier == ArenaData().Tier() ? 1 : 0);
  ShowPromisedItems(row["n7"], RewardsOfMail(tier.classreward));
}

}  // namespace

void ArenaDuanInfoWindow::OnInit() {
  Content("ArenaWindow", "levelInfoWindow");
  ui["btnClose"].Click([this] { Close(); });
}

void ArenaDuanInfoWindow::OnShown() {
  const auto& tiers = Table<PVCClassDataSet>().PVCClassList;
  const Node list = ui["levelInfoList"].VirtualRows(tiers.size(), DrawTierRow);
  if (const PVCClassTableData* own = ArenaData().Tier()) {
    constexpr int rowsAbove = 2;
    const int index = static_cast<int>(own - tiers.data());
    list.ScrollTo(index > rowsAbove ? index - rowsAbove : index);
  }
  OpenAnim();
}

void PVCLevelPromoteWindow::OnInit() {
  Content("SettlementWindow", "PVCLevelPromote");
  ui.Click([this] { Close(); });
}

void PVCLevelPromoteWindow::SetData(const EventArgs& args) {
  WhenClosed([] {
    if (BattleRoom::Find()) LeaveForCity(StoryFightEndArgs{.end = FightEndParam::WIN});
  });
  const auto* fight = args.As<GameMessage_GCPVCFightResultRET>();
  if (!fight) {
    whileOpen.After(0, [this] { Close(); });
    return;
  }

  AudioManager::Instance().PlayUIEffectVoic("getIntegral");
  const auto progress = TierProgress::After(*fight);
  if (!progress) return LogSystem::Error("invalid duan ={0}", *fight->duan);
  Draw(*progress);
}

void PVCLevelPromoteWindow::Draw(const TierProgress& progress) const {
  using enum TierProgress::Outcome;
  ui.Page("type", progress.outcome == Lost ? "lose" : progress.outcome == Promoted ? "Promote" : "get");
  ShowTier(*progress.tier, ui["levelicon"], ui["levelName"]);
  ui["expBar"].Value(static_cast<double>(progress.inTier), static_cast<double>(progress.tierSize));

  const Node points = ui["Fraction"];
  points["numFraction"].Text(progress.before);
  points["numAddFraction"].Text(progress.gained == 0 ? ""
                                                     : Format(progress.gained > 0 ? "+{0}" : "{0}", progress.gained));
  for (const Node& node : {ui, points}) node.Page("state", progress.next ? "normal" : "max");
  if (!progress.next) return;
  points["level"].Text(LocalizedDataTool::GetDescriptById(progress.next->classname));
  points["numNeedFraction"].Text(progress.needed);
}

}  // namespace vextor
