// Both rank lists hold sixty made-up players. The role has a place once its score reaches theirs.
#include "game/rank/RankMessages.h"
#include "practice/server/ArenaReplies.h"
#include "practice/server/MatchReplies.h"
#include "practice/server/PracticeServer.h"
#include "practice/server/Translated.h"

namespace vextor::practice {
namespace {

constexpr int rankedPlayers = 60;

struct Ladder {
  static const Ladder& Of(int type) {
    static constexpr Ladder arena{400, 6, ArenaScoreOf, ArenaTierOf}, matches{3400, 50, MatchScoreOf, MatchTierOf};
    return type == RANK_LIST_PVC ? arena : matches;
  }

  int topScore, scoreBetweenRanks;
  int (*scoreOf)(Player&);
  int (*tierOf)(int score);
};

RankData HolderOfRank(int rank, int type) {
  constexpr const char* seasons[] = {"春", "夏", "秋", "冬", "晨", "暮"};
  constexpr const char* things[] = {"山", "潮", "灯", "鹤", "岚", "笛", "桐", "萤", "砚", "舟"};
  constexpr int firstGuid = 9300, firstPortrait = 64'000'001, portraits = 6, frame = 65'000'001;
  const Ladder& ladder = Ladder::Of(type);
  const int score = ladder.topScore - (rank - 1) * ladder.scoreBetweenRanks;
  return {.playerguid = firstGuid + rank,
          .score = score,
          .name = Translated(seasons[(rank + type) % std::size(seasons)]) +
                  Translated(things[(rank - 1) / std::size(seasons)]),
          .portrait = firstPortrait + rank % portraits,
          .portraitframe = frame,
          .duan = ladder.tierOf(score),
          .level = 40 - rank / 2};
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
    page.ranklist.push_back({rank, HolderOfRank(rank, request.ranktype)});
  return page;
}

}  // namespace

void AddRankReplies(PracticeServer& server) { server.On<GameMessage_CGRequireRank>(ListRanks); }

}  // namespace vextor::practice
