// The rank lists of live matches and of the arena. More of a list is fetched when the player reaches its end.
#pragma once

#include "engine/ui/Widget.h"
#include "framework/windows/EnforceWindow.h"
#include "game/rank/RankLists.h"

namespace vextor {

/// One line.
class PVPRankComponent : public Widget {
 public:
  static constexpr std::string_view item = "ui://RankingListWindow/PVPRankComponent";

  /// `mode` is the list's RANK_LIST_TYPE.
  void InitData(const RankShowData& line, int mode) const;
};

class RankingListWindow : public EnforceWindowOf<RankWindArgs> {
  void OnInit() override;
  void OnShown() override { OpenAnim(); }
  void Refresh() override;

  void OnSelectType(int index);
  void OnAskRankList(const RankListArgs& page);
  void RefreshShow();
  Node Rows() const { return ui["pvpRankListComponent/PVPRankList"]; }

  RankLists lists_;
  int currentType_ = RANK_LIST_RANKPVP;
};

}  // namespace vextor
