// Both rank lists hold sixty made-up players. The role has a place only in the arena's.
#include "game/rank/RankMessages.h"
#include "practice/server/ArenaReplies.h"
#include "practice/server/PracticeServer.h"
#include "practice/server/Translated.h"

namespace vextor::practice {
namespace {

constexpr int rankedPlayers = 60, topScore = 400, scoreBetweenRanks = 6;

RankData HolderOfRank(int rank, int type) {
  constexpr const char* seasons[] = {"春", "夏", "秋", "冬", "晨", "暮"};
  constexpr const char* things[] = {"山", "潮", "灯", "鹤", "岚", "笛", "桐", "萤", "砚", "舟"};
  constexpr int firstGuid = 9300, firstPortrait = 64'000'001, portraits = 6, frame = 65'000'001;
  const int score = topScore - (rank - 1) * scoreBetweenRanks;
  return {.playerguid = firstGuid + rank,
          .score = score,
          .name = Translated(seasons[(rank + type) % std::size(seasons)]) +
                  Translated(things[(rank - 1) / std::size(seasons)]),
          .portrait = firstPortrait + rank % portraits,
          .portraitframe = frame,
          .duan = ArenaTierOf(score),  // both tables number their three tiers alike
          .level = 40 - rank / 2};
}

GameMessage_GCRequireRankRET ListRanks(Player& player, const GameMessage_CGRequireRank& request) {
  GameMessage_GCRequireRankRET page{.ranktype = *request.ranktype, .selfduan = 1};
  for (int rank = std::max(*request.start, 1); rank <= std::min(*request.end, rankedPlayers); ++rank)
    page.ranklist.push_back({rank, HolderOfRank(rank, request.ranktype)});
  if (request.ranktype == RANK_LIST_PVC) {
    const int score = ArenaScoreOf(player);
    page.selfrank = std::max(0, topScore - score) / scoreBetweenRanks + 1;
    page.selfscore = score;
    page.selfduan = ArenaTierOf(score);
  }
  return page;
}

}  // namespace

void AddRankReplies(PracticeServer& server) { server.On<GameMessage_CGRequireRank>(ListRanks); }

}  // namespace vextor::practice
