// The same sixty players lead both rank lists. The role has a place once its score reaches theirs.
#include "framework/windows/WindowPage.h"
#include "game/arena/ArenaRules.h"
#include "game/rank/RankMessages.h"
#include "game/rank/RankTables.h"
#include "game/unlock/UnlockTables.h"
#include "practice/server/ArenaReplies.h"
#include "practice/server/MailReplies.h"
#include "practice/server/MatchReplies.h"
#include "practice/server/PracticeServer.h"
#include "practice/server/Townsfolk.h"

namespace vextor::practice {
namespace {

constexpr int rankedPlayers = endOfRanked - firstRanked;

struct Ladder {
  static const Ladder& Of(int type) {
    static constexpr Ladder arena{400, 6, ArenaScoreOf, ArenaTierOf}, matches{3400, 50, MatchScoreOf, MatchTierOf};
    return type == RANK_LIST_PVC ? arena : matches;
  }

  int topScore, scoreBetweenRanks;
  int (*scoreOf)(Player&);
  int (*tierOf)(int score);
};

RankData HolderOfRank(int rank, const Ladder& ladder) {
  const FriendInfo card = CardOf(firstRanked + rank - 1);
  const int score = ladder.topScore - (rank - 1) * ladder.scoreBetweenRanks;
  return {.playerguid = *card.guid,
          .score = score,
          .name = *card.friendname,
          .portrait = *card.portrait,
          .portraitframe = *card.portraitframe,
          .duan = ladder.tierOf(score),
          .level = *card.level};
}

/// 0 for a score that does not reach the last.
int PlaceWith(int score, const Ladder& ladder) {
  const int place = std::max(0, ladder.topScore - score) / ladder.scoreBetweenRanks + 1;
  return place <= rankedPlayers ? place : 0;
}

GameMessage_GCRequireRankRET ListRanks(Player& player, const GameMessage_CGRequireRank& request) {
  const Ladder& ladder = Ladder::Of(request.ranktype);
  const int score = ladder.scoreOf(player);
  GameMessage_GCRequireRankRET page{.ranktype = *request.ranktype,
                                    .selfrank = PlaceWith(score, ladder),
                                    .selfscore = score,
                                    .selfduan = ladder.tierOf(score)};
  for (int rank = std::max(*request.start, 1); rank <= std::min(*request.end, rankedPlayers); ++rank)
    page.ranklist.push_back({rank, HolderOfRank(rank, ladder)});
  return page;
}

/// What the lists and the arena's tier promise comes by letter. Who may not fight there yet gets none.
void SendWeeksPrizes(Player& player) {
  const auto& entrances = Table<EntranceUnlockDataSet>();
  const auto mayEnter = [&](WindowPage page) {
    const auto* rule = entrances.GetEntranceUnlockData(page);
    return player.summoner.level >= ValueOf(rule, &EntranceUnlockTableData::unlocklv);
  };
  const auto reward = [&](int type) {
    const Ladder& ladder = Ladder::Of(type);
    SendLetter(player, Table<RankListRewardDataSet>().GetRankReward(type, PlaceWith(ladder.scoreOf(player), ladder)));
  };
  if (mayEnter(WindowPage::ArenaWindow)) {
    reward(RANK_LIST_PVC);
    SendLetter(player, ValueOf(GetPVCLevelDataByScore(ArenaScoreOf(player)), &PVCClassTableData::classreward));
  }
  if (mayEnter(WindowPage::PVPMainWindow)) reward(RANK_LIST_RANKPVP);
}

}  // namespace

void AddRankReplies(PracticeServer& server) {
  server.On<GameMessage_CGRequireRank>(ListRanks);
  server.AtNew(Period::Week, SendWeeksPrizes);
}

}  // namespace vextor::practice
