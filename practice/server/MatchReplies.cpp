// Ranked matches and duels. The opponent is played by the library.
#include "practice/server/MatchReplies.h"

#include "game/common/CommonEnum.h"
#include "game/pvp/DuelMessages.h"
#include "game/pvp/PvpMessages.h"
#include "game/pvp/PvpTables.h"
#include "game/room/RoomMessages.h"
#include "game/story/StoryEnums.h"
#include "practice/server/Fighters.h"
#include "practice/server/HeroChoice.h"
#include "practice/server/PracticeServer.h"
#include "practice/server/RankReplies.h"
#include "practice/server/Rows.h"
#include "practice/server/Spoils.h"
#include "practice/server/Townsfolk.h"

namespace vextor::practice {
namespace {

constexpr int matchGround = 10197;  // the level whose scenery and music a match has

const PVPIntegralRuleTableData& RuleOf(int tier) {
  return Needed(Table<PVPDataSet>().GetPVPIntegralRuleData(tier), tier);
}

/// Into the next tier, if there is one and the points reach it.
bool Rise(int& tier, int& score) {
  const auto& rules = Table<PVPDataSet>();
  const int needed = RuleOf(tier).upgrade_star;
  if (score < needed || !rules.GetPVPIntegralRuleData(tier + 1)) return false;
  score -= needed;
  ++tier;
  return true;
}

struct MatchStanding {
  /// A tier is never lost, and the points of the highest end.
  void Count(bool won) {
    ++(won ? wins : losses);
    score = std::max(0, score + (won ? RuleOf(tier).win_add_star : -RuleOf(tier).lose_reduce_star));
    if (!Rise(tier, score)) score = std::min(score, RuleOf(tier).upgrade_star);
  }

  /// What a match brings, up to the tier's limit for a week.
  int EarnCoins(bool won) {
    const auto& rule = RuleOf(tier);
    const int room = std::max(rule.pvpcoin_upper_limit - weekCoins, 0);
    const int coins = std::min(won ? rule.pvpcoin_drop : rule.losepvpcoindrop, room);
    weekCoins += coins;
    return coins;
  }

  int tier = 1, score = 380, wins = 0, losses = 0, weekCoins = 0;
  PVPRecordList records;
  bool searching = false;                                           ///< for a match, which a popup shows
  std::shared_ptr<Lifetime> search = std::make_shared<Lifetime>();  ///< or a friend's answer
};

BattlePlayerInfo MatchOpponent(int64_t guid) {
  constexpr int kinds = 6;
  const FriendInfo card = CardOf(guid);
  const int first = static_cast<int>(guid % kinds), heroes[] = {20010 + first * 10, 20010 + (first + 2) % kinds * 10};
  return {.guid = guid,
          .level = *card.level,
          .portrait = *card.portrait,
          .portraitframe = *card.portraitframe,
          .playername = *card.friendname,
          .team_detail = ComputerTeam(guid, card.level, heroes)};
}

void JudgeRankedMatch(const RoomBattle& room, const BattlePlayerInfo& rival, bool won) {
  Player& player = room.player;
  MatchStanding& standing = player.State<MatchStanding>();
  GameMessage_GCPVPFightResultRET verdict{.succeed = won ? BATTLE_SUCESS : BATTLE_FAIL,
                                          .oldduan = standing.tier,
                                          .oldscore = standing.score,
                                          .roomGuid = room.guid,
                                          .roomServerId = room.serverId};
  GiveItem(player, CommonEnum::PVPGold * CommonEnum::TypeToItemCof, standing.EarnCoins(won),
           verdict.rewards.Edit().normal.Edit());
  standing.Count(won);
  verdict.weekgold = standing.weekCoins;
  verdict.duanlevel = standing.tier;
  verdict.max_duan = standing.tier;
  verdict.duanscore = standing.score;
  player.Send(verdict);

  const PVPFight fight{.playerguid = *rival.guid, .name = *rival.playername, .level = *rival.level};
  standing.records.records.push_back({.time = static_cast<int64_t>(Time::Utc()), .fightinfo = fight, .victory = won});
}

void JudgeDuel(const RoomBattle& room, const BattlePlayerInfo&, bool won) {
  room.player.Send(GameMessage_GCFriendPVPResultRET{
      .succeed = won ? BATTLE_SUCESS : BATTLE_FAIL, .roomGuid = room.guid, .roomServerId = room.serverId});
}

using MatchJudge = void (*)(const RoomBattle&, const BattlePlayerInfo& rival, bool won);

Routine ShowTeamsAndFight(RoomBattle& room, BattlePlayerInfo self, BattlePlayerInfo rival, MatchJudge judge) {
  GameMessage_RCPVPShowHeroRET lineups;
  lineups.playerlist = {self, rival};
  room.player.Send(lineups);
  room.onReturn = [] {};  // the fight is about to fetch them
  co_await Seconds(3);
  room.onReturn = nullptr;

  GameBattle_Init start = LevelFight(matchGround, room.player, self.team_detail);
  AddOpponent(start, rival.guid, rival.team_detail);
  room.Fight(start,
             [&room, rival, judge](Player&, const GameBattle_BattleEnd& end) { judge(room, rival, end.winTeam == 1); });
}

/// `Grant` is the message that names the room.
template <class Grant>
void OpenMatch(Player& player, int64_t rivalGuid, MatchJudge judge) {
  RoomBattle& room = RoomBattle::Grant(player, ROOMTYPE_PVP);
  const BattlePlayerInfo self = BattlePlayerOf(player), rival = MatchOpponent(rivalGuid);
  std::vector<PVPBattleInfo> sides{{.battlePlayers = {self}}, {.battlePlayers = {rival}}};
  sides.back().battlePlayers.front().team_detail = {};  // a secret until both have chosen

  HeroChoice choice{.players = {self.guid, rival.guid}};
  choice.onReturn = [&room, sides] {
    room.player.Send(GameMessage_GCReEnterSelectHeroRET{
        .roomGuid = room.guid, .roomServerId = room.serverId, .roomType = ROOMTYPE_PVP, .pvpplayers = sides});
  };
  choice.onChosen = [&room, self, rival, judge](const TeamDetailInfo& team) {
    BattlePlayerInfo armed = self;
    armed.team_detail = team;
    room.life.Run(ShowTeamsAndFight(room, armed, rival, judge));
  };
  choice.OpenIn(room);
  player.Send(Grant{.roomGuid = room.guid, .roomServerId = room.serverId, .pvpplayers = sides});
}

void AfterSearch(Player& player, Action found) {
  Lifetime& search = *player.State<MatchStanding>().search;
  search.End();
  Later(search, 2, std::move(found));
}

GameMessage_GCFightMatchingRET SearchMatch(Player& player, const GameMessage_CGFightMatching&) {
  player.State<MatchStanding>().searching = true;
  AfterSearch(player, [&player] {
    MatchStanding& standing = player.State<MatchStanding>();
    standing.searching = false;
    OpenMatch<GameMessage_GCMatchingRET>(player, RivalFor(player, standing.wins + standing.losses), JudgeRankedMatch);
  });
  return {.result = 0, .waitsec = 2};
}

/// Only the friend who is online accepts.
GameMessage_GCFriendPVPInviteRET ChallengeToDuel(Player& player, const GameMessage_CGFriendPVPInvite& request) {
  AfterSearch(player, [&player, guid = *request.targetguid] {
    const bool accepts = guid == onlineFriend;
    player.Send(GameMessage_GCFriendPVPAgreeRET{
        .reply = accepts ? 0 : 1, .playerguid = guid, .sourcename = *CardOf(guid).friendname});
    if (accepts) OpenMatch<GameMessage_GCFriendPVPRoomRET>(player, guid, JudgeDuel);
  });
  return {.invite = true, .sourceguid = *player.summoner.guid};
}

void AnswerDuel(Player& player, const GameMessage_CGFriendPVPAgree& request) {
  player.Send(GameMessage_GCFriendPVPAgreeRET{.reply = *request.reply, .playerguid = *player.summoner.guid});
  if (request.reply != 0) return;
  EndSearch(player);  // whoever duels is not matched as well
  OpenMatch<GameMessage_GCFriendPVPRoomRET>(player, request.sourceguid, JudgeDuel);
}

/// A friend who has only asked for a fight gets one at once, with the player's first team.
void AnswerWishToFight(Player& player, const GameMessage_CGReplyInvitePVP& request) {
  player.Send(GameMessage_GCReplyInvitePVPRET{.result = 0});
  if (request.reply != 0) return;
  EndSearch(player);
  RoomBattle& room = RoomBattle::Grant(player, ROOMTYPE_PVP);
  GameBattle_Init start = LevelFight(matchGround, player, DetailOf(player, MainTeamOf(player)));
  AddOpponent(start, request.sourceguid, MatchOpponent(request.sourceguid).team_detail);
  room.Fight(start, [](Player& player, const GameBattle_BattleEnd& end) {
    player.Send(GameMessage_GCInvitePVPFightResultRET{.winteam = *end.winTeam});
  });
  player.Send(GameMessage_GCInvitePVPStartFightRET{.roomguid = room.guid, .room_server_id = room.serverId});
}

}  // namespace

void EndSearch(Player& player) {
  MatchStanding& standing = player.State<MatchStanding>();
  standing.search->End();
  if (std::exchange(standing.searching, false)) player.Send(GameMessage_GCFightMatchingCancelRET{.result = 0});
}

int MatchScoreOf(Player& player) {
  const MatchStanding& standing = player.State<MatchStanding>();
  int score = standing.score;
  for (int tier = 1; tier < standing.tier; ++tier) score += RuleOf(tier).upgrade_star;
  return score;
}

int MatchTierOf(int score) {
  int tier = 1;
  while (Rise(tier, score)) continue;
  return tier;
}

void AddMatchReplies(PracticeServer& server) {
  server.On<GameMessage_CGRequestMatchingInfo>([](Player& player, auto&) {
    const MatchStanding& standing = player.State<MatchStanding>();
    const MatchingInfo info{
        .duanlevel = standing.tier, .duanscore = standing.score, .win = standing.wins, .lose = standing.losses};
    constexpr int64_t openFor = 30 * 86400;
    return GameMessage_GCRequestMatchingInfoRET{.result = 0,
                                                .matchinginfo = info,
                                                .max_duan = standing.tier,
                                                .week_gold = standing.weekCoins,
                                                .server_starttime = static_cast<int64_t>(Time::Utc()) - openFor};
  });
  server.AtNew(Period::Week, [](Player& player) { player.State<MatchStanding>().weekCoins = 0; });
  server.On<GameMessage_CGPVPGetRecord>([](Player& player, auto&) {
    return GameMessage_GCPVPGetRecordRET{.recordlist = {player.State<MatchStanding>().records}};
  });

  server.On<GameMessage_CGFightMatching>(SearchMatch);
  server.On<GameMessage_CGFightMatchingCancel>([](Player& player, auto&) {
    player.State<MatchStanding>().searching = false;
    EndSearch(player);
    return GameMessage_GCFightMatchingCancelRET{.result = 0};
  });

  server.On<GameMessage_CGFriendPVPInvite>(ChallengeToDuel);
  server.On<GameMessage_CGFriendPVPAgree>(AnswerDuel);
  server.On<GameMessage_CGReplyInvitePVP>(AnswerWishToFight);
  server.On<GameMessage_CGFriendPVPCancel>([](Player& player, auto&) {
    EndSearch(player);
    return GameMessage_GCFriendPVPCancelRET{.result = 0, .opt = true};
  });
}

}  // namespace vextor::practice
