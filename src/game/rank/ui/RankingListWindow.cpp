#include "game/rank/ui/RankingListWindow.h"

#include "engine/LogSystem.h"
#include "framework/tables/LocalizedDataTool.h"
#include "game/bag/ui/ClientRewardListTool.h"
#include "game/common/ShownLine.h"
#include "game/common/ui/UITool.h"
#include "game/player/ui/IconPlayerHead.h"

namespace vextor {
namespace {

constexpr int liveMatchTab = 0, arenaTab = 1;

}  // namespace

void PVPRankComponent::InitData(const RankShowData& line, int mode) const {
  constexpr int podium = 3, belowPodium = 3, unranked = 4;
  const int rank = line.playerRank;
  ui.Page("rank", rank < 1 ? unranked : rank <= podium ? rank - 1 : belowPodium);
  ui.Page("mode", mode == RANK_LIST_RANKPVP ? 0 : 1).Page("type", line.isSelf ? 1 : 0);
  ui["rankNum"].Text(rank == 0 ? LocalizedDataTool::GetString("RANKING_OUT") : std::to_string(rank));
  ui["icon"].As<IconPlayerHead>().Init(line.playerInfo);
  ui["name"].Text(ShownLine(line.playerInfo.name()));
  ui["pvpValue"].Text(line.rankScore);
  ui["levelicon"].Icon(UITool::GetDuanIcon(line.duanIcon));
  ui["levelName"].Text(line.duanName);
  ClientRewardListTool::GetShowItemList(line.rewards, ui["itemList"].Clear(), {.shownum = true, .usetip = true});
}

void RankingListWindow::OnInit() {
  Content("RankingListWindow");
  ui["closeButton"].Click([this] { Close(); });
  ui["selectList"].Preset({"PVP", "PVC"}).Pick([this](int index) { OnSelectType(index); });
  Rows().On(NodeEvent::ScrollEnd, [this] {
    if (Rows().AtEnd()) lists_.Pull(currentType_);
  });
  Listen(MessageDefine::OnAskRankList, &RankingListWindow::OnAskRankList);
}

void RankingListWindow::Refresh() {
  Rows().Clear();
  lists_ = {};
  const bool named = args.rankType == RANK_LIST_RANKPVP || args.rankType == RANK_LIST_PVC;
  OnSelectType((named ? args.rankType : currentType_) == RANK_LIST_PVC ? arenaTab : liveMatchTab);
}

void RankingListWindow::OnSelectType(int index) {
  if (index == liveMatchTab) currentType_ = RANK_LIST_RANKPVP;
  if (index == arenaTab) currentType_ = RANK_LIST_PVC;
  ui["selectList"].Index(index);
  RefreshShow();
  Rows().ScrollTo(0);
  if (!lists_.Of(currentType_).self) lists_.Pull(currentType_);
}

void RankingListWindow::OnAskRankList(const RankListArgs& page) {
  lists_.RefreshData(page);
  RefreshShow();
  if (!lists_.Of(currentType_).self) LogSystem::Warn("no self rank info! Type {0}", currentType_);
}

void RankingListWindow::RefreshShow() {
  const RankLists::List& list = lists_.Of(currentType_);
  const Node own = ui["pvpRankListComponent/selfRank"].Show(list.self.has_value());
  if (!list.self) {  // it has not come yet
    Rows().Clear();
    return;
  }
  own.As<PVPRankComponent>().InitData(*list.self, currentType_);
  Rows().VirtualRows(list.rows.size(), [&list, type = currentType_](int index, Node row) {
    row.As<PVPRankComponent>().InitData(list.rows[index], type);
  });
}

}  // namespace vextor
