// The same sixty players lead both rank lists. The role has a place once its score reaches theirs.
#include "game/rank/RankMessages.h"
#include "practice/server/ArenaReplies.h"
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

GameMessage_GCRequireRankRET ListRanks(Player& player, const GameMessage_CGRequireRank& request) {
  const Ladder& ladder = Ladder::Of(request.ranktype);
  const int score = ladder.scoreOf(player);
  const int place = std::max(0, ladder.topScore - score) / ladder.scoreBetweenRanks + 1;
  GameMessage_GCRequireRankRET page{.ranktype = *request.ranktype,
                                    .selfrank = place <= rankedPlayers ? place : 0,
                                    .selfscore = score,
                                    .selfduan = ladder.tierOf(score)};
  for (int rank = std::max(*request.start, 1); rank <= std::min(*request.end, rankedPlayers); ++rank)
    page.ranklist.push_back({rank, HolderOfRank(rank, ladder)});
  return page;
}

}  // namespace

void AddRankReplies(PracticeServer& server) { server.On<GameMessage_CGRequireRank>(ListRanks); }

}  // namespace vextor::practice
