#include "game/rank/RankLists.h"

#include "framework/tables/ConstantDataTool.h"
#include "framework/tables/LocalizedDataTool.h"
#include "game/arena/ArenaTables.h"
#include "game/mail/MailRewards.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "game/pvp/PvpTables.h"
#include "game/rank/RankRequests.h"
#include "game/rank/RankTables.h"

namespace vextor {
namespace {

constexpr int ranksOfAPage = 50;

bool IsShownList(int type) { return type == RANK_LIST_RANKPVP || type == RANK_LIST_PVC; }

/// Adds the tier and the rewards, by the tables of that list.
RankShowData CompletedLine(RankShowData line, int type, int duan) {
  if (type == RANK_LIST_RANKPVP) {
    if (const auto* tier = Table<PVPDataSet>().GetPVPIntegralRuleData(duan)) {
      line.duanName = LocalizedDataTool::GetDescriptById(tier->level_name);
      line.duanIcon = tier->level_icon;
    }
  } else if (const auto* tier = Table<PVCClassDataSet>().GetPVPData(duan)) {
    line.duanName = LocalizedDataTool::GetDescriptById(tier->classname);
    line.duanIcon = tier->classicon;
  }
  const int mail = Table<RankListRewardDataSet>().GetRankReward(type, line.playerRank);
  if (mail > 0) line.rewards = RewardsOfMail(mail);
  return line;
}

}  // namespace

RankPlayerInfo::RankPlayerInfo(const IPlayerInfo& player)
    : playerInfo_{.playerguid = player.guid(),
                  .name = player.name(),
                  .portrait = player.portrait(),
                  .portraitframe = player.portraitFrame(),
                  .level = player.level(),
                  .guildguid = player.guildid()} {}

void RankLists::Pull(int type) {
  if (!IsShownList(type)) return;
  const int depth = ConstantDataTool::GetIntVal(type == RANK_LIST_PVC ? "pvc_show_rank_limit" : "PVP_show_rank_limit");
  const int fetched = static_cast<int>(lists_[type].rows.size());
  if (fetched >= depth) return;
  SendMsgAskRankList(Mirror<ServerPlayerData>().guid(), fetched + 1, std::min(fetched + ranksOfAPage, depth),
                     /*withOwnRank=*/true, type);
}

void RankLists::RefreshData(const RankListArgs& page) {
  const int type = page.rankType;
  if (!IsShownList(type)) return;
  List& list = lists_[type];
  const RankPlayerInfo self(Mirror<ServerPlayerData>());
  list.self = CompletedLine({self, /*isSelf=*/true, page.selfRank, page.rankScore}, type, page.selfDuan);
  for (const RankInfo& place : page.list) {
    const RankData& holder = *place.rankdata;
    // A page can be asked for twice, since any push lifts the waiting screen.
    const auto isThatPlace = [&](const RankShowData& row) {
      return row.playerRank == *place.rank && row.playerInfo.guid() == *holder.playerguid;
    };
    if (std::ranges::any_of(list.rows, isThatPlace)) continue;
    list.rows.push_back(
        CompletedLine({RankPlayerInfo(holder), /*isSelf=*/false, place.rank, holder.score}, type, holder.duan));
  }
}

}  // namespace vextor
