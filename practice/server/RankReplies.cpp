// The same sixty players lead both rank lists. The role has a place among them once it has as many points.
#include "practice/server/RankReplies.h"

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

// The tables' range of ranked ids decides how many ranks there are; each loop and limit below goes
// by this number.
constexpr int rankedPlayers = endOfRanked - firstRanked;

// The holders' scores fall in even steps from the top, while a role's own score and tier come from
// the two functions. On the arena's ladder rank 1 has 400 points, rank 2 has 394 and rank 10 has
// 346.
struct Ladder {
  static const Ladder& Of(int type) {
    // Any type but RANK_LIST_PVC gets the matches' ladder, an unknown one too.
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

/// Behind those who have more; 0 if they all do.
int PlaceWith(int score, const Ladder& ladder) {
  const int missing = std::max(0, ladder.topScore - score);
  // Rounds up, so a score between two ranks falls behind the better one, while an equal score goes
  // ahead of its holder. With 3390 points in the matches 10 are missing, (10 + 49) / 50 = 1 is
  // ahead and the place is 2; 3350 gives 2 as well.
  const int ahead = (missing + ladder.scoreBetweenRanks - 1) / ladder.scoreBetweenRanks;
  return ahead < rankedPlayers ? ahead + 1 : 0;
}

GameMessage_GCRequireRankRET ListRanks(Player& player, const GameMessage_CGRequireRank& request) {
  const Ladder& ladder = Ladder::Of(request.ranktype);
  const int score = ladder.scoreOf(player);
  GameMessage_GCRequireRankRET page{.ranktype = *request.ranktype,
                                    .selfrank = PlaceWith(score, ladder),
                                    .selfscore = score,
                                    .selfduan = ladder.tierOf(score)};
  const summonerInfo& role = player.summoner;
  const RankData self{.playerguid = *role.guid,
                      .score = score,
                      .name = *role.charname,
                      .portrait = *role.portrait,
                      .portraitframe = *role.portraitframe,
                      .duan = *page.selfduan,
                      .level = *role.level};
  for (int rank = std::max(*request.start, 1); rank <= std::min(*request.end, rankedPlayers); ++rank) {
    // The role is put in between the holders, not in someone's stead: at place 2, rank 3 shows the
    // holder of rank 2, and the last holder drops out. With selfrank 0 nobody moves.
    const bool behind = page.selfrank > 0 && rank > page.selfrank;
    page.ranklist.push_back({rank, rank == page.selfrank ? self : HolderOfRank(behind ? rank - 1 : rank, ladder)});
  }
  return page;
}

/// What the lists and the arena's tier promise comes by letter, for every week. Who may not fight there yet gets none.
void SendWeeksPrizes(Player& player, int weeks) {
  const auto& entrances = Table<EntranceUnlockDataSet>();
  const auto mayEnter = [&](WindowPage page) {
    const auto* rule = entrances.GetEntranceUnlockData(page);
    return player.summoner.level >= ValueOf(rule, &EntranceUnlockTableData::unlocklv);
  };
  const auto send = [&](int letter) {
    // Oldest first: three weeks give 14, 7 and 0. The same letter goes out for each, since place
    // and tier are those of now.
    for (int week = weeks - 1; week >= 0; --week) SendLetter(player, letter, week * 7);
  };
  const auto reward = [&](int type) {
    const Ladder& ladder = Ladder::Of(type);
    send(Table<RankListRewardDataSet>().GetRankReward(type, PlaceWith(ladder.scoreOf(player), ladder)));
  };
  if (mayEnter(WindowPage::ArenaWindow)) {
    reward(RANK_LIST_PVC);
    send(ValueOf(GetPVCLevelDataByScore(ArenaScoreOf(player)), &PVCClassTableData::classreward));
  }
  if (mayEnter(WindowPage::PVPMainWindow)) reward(RANK_LIST_RANKPVP);
}

}  // namespace

int64_t RivalFor(Player& player, int match) {
  constexpr int rivals = 5;
  const Ladder& ladder = Ladder::Of(RANK_LIST_RANKPVP);
  const int place = PlaceWith(ladder.scoreOf(player), ladder);
  // Starts two ranks above the role's place, but where five ranks still fit. Place 10 gives 8 to
  // 12, place 1 gives 1 to 5; a role without a place meets the last five.
  const int best = std::clamp((place > 0 ? place : rankedPlayers) - rivals / 2, 1, rankedPlayers - rivals + 1);
  // Ids follow the ranks as in HolderOfRank. match must not be negative, or the remainder would
  // lead out of the five.
  return firstRanked + best - 1 + match % rivals;
}

void AddRankReplies(PracticeServer& server) {
  server.On<GameMessage_CGRequireRank>(ListRanks);
  server.AtNew(Period::Week, SendWeeksPrizes);
}

}  // namespace vextor::practice
