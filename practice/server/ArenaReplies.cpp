// The arena: matches against three of a handful of rivals, coaches, and one attack that waits for its revenge.
#include "practice/server/ArenaReplies.h"

#include "engine/time/Loop.h"
#include "framework/tables/ConstantDataTool.h"
#include "framework/tables/LocalizedDataTool.h"
#include "game/arena/ArenaRules.h"
#include "game/battle/Verdicts.h"
#include "game/common/CommonEnum.h"
#include "practice/server/Belongings.h"
#include "practice/server/Fighters.h"
#include "practice/server/PracticeServer.h"
#include "practice/server/Purse.h"
#include "practice/server/RoomBattle.h"
#include "practice/server/ServerErrors.h"
#include "practice/server/Spoils.h"
#include "practice/server/Translated.h"
#include "practice/server/Workshop.h"

namespace vextor::practice {
namespace {

constexpr int arenaGround = 10197;  // the level whose field and rules the fights borrow
constexpr int arenaFrame = 65'000'001;
constexpr int64_t secondsToFreeChange = 600, priceOfChange = 10;

/// The first is had for taking part, each further one for a win.
constexpr int boxesOfAMatch[] = {60'000'021, 60'000'201, 60'000'202};
constexpr int boxEarned = 1, boxClaimed = 2;

struct ArenaRival {
  PVCDefense Defense() const {
    return {.name = Translated(name),
            .level = level,
            .score = score,
            .duan = ArenaTierOf(score),
            .guid = guid,
            .portrait = portrait,
            .portraitframe = arenaFrame,
            .team_detail = ComputerTeam(guid, level, heroes)};
  }

  int64_t guid;
  const char* name;
  int level, score, portrait;
  std::vector<int> heroes;
};

const ArenaRival arenaRivals[] = {{9101, "听松", 3, 60, 64'000'006, {20060, 20040}},
                                  {9102, "折柳", 4, 95, 64'000'003, {20030, 20060, 20040}},
                                  {9103, "照影", 12, 160, 64'000'002, {20020, 20030, 20050, 20040}},
                                  {9104, "渡雪", 5, 80, 64'000'005, {20050, 20040}},
                                  {9105, "衔云", 9, 230, 64'000'001, {20010, 20030, 20060}}};

const ArenaRival* FindArenaRival(int64_t guid) {
  const auto* rival = std::ranges::find(arenaRivals, guid, &ArenaRival::guid);
  return rival == std::end(arenaRivals) ? nullptr : rival;
}

int64_t ArenaNow() { return static_cast<int64_t>(Time::Utc()); }

struct ArenaMatch {
  int win = 0, lose = 0;
  std::set<int64_t> beaten;
  std::set<int> claimed;  // boxes
};

struct ArenaCareer {
  static constexpr int64_t attackRecord = 7001;
  static constexpr int restingCoach = 2;

  int score = 90, kills = 0;
  bool killBoxClaimed = false;
  std::optional<ArenaMatch> match;
  size_t firstRival = 0;
  int64_t freeChangeAt = 0;
  RevengeStatus revenge = RevengeStatus_No;
  std::map<int, int64_t> coachesRestUntil{{restingCoach, ArenaNow() + 1800}};
};

PVCDefense StandingOf(Player& player) {
  const summonerInfo& role = player.summoner;
  const int score = ArenaScoreOf(player);
  return {.name = *role.charname, .level = *role.level, .score = score, .duan = ArenaTierOf(score), .guid = *role.guid};
}

/// The room's guid.
int64_t FightInArena(Player& player, RoomType type, int64_t owner, const TeamDetailInfo& team,
                     std::function<void(Player&, bool won)> verdict) {
  GameBattle_Init start = LevelFight(arenaGround, player, DetailOf(player, MainTeamOf(player)));
  AddOpponent(start, owner, team);
  RoomBattle& room = RoomBattle::Grant(player, type);
  room.Fight(start, [verdict](Player& player, const GameBattle_BattleEnd& end) { verdict(player, end.winTeam == 1); });
  return room.guid;
}

/// At first the main team defends, too.
TeamInfo& DefenceOf(Player& player) {
  Belongings& own = Belongings::Of(player);
  if (TeamInfo* defence = own.FindTeam(TEAM_TAG_PVC_DEFENSE)) return *defence;
  return own.teams.emplace_back(TeamInfo{.tag = TEAM_TAG_PVC_DEFENSE, .heroes = MainTeamOf(player).heroes});
}

GameMessage_GCPVCGetBaseInfoRET TellStanding(Player& player, const GameMessage_CGPVCGetBaseInfo&) {
  const auto& career = player.State<ArenaCareer>();
  return {.defense = StandingOf(player),
          .daily_kill = career.kills,
          .team_info = MainTeamOf(player),
          .team_info_defense = DefenceOf(player),
          .isreward = int{career.killBoxClaimed},
          .isfighting = int{career.match.has_value()}};
}

// The match

PVCEnemyList RivalsOnOffer(const ArenaCareer& career) {
  PVCEnemyList offer;
  for (size_t place = 0; place < 3; ++place) {
    const ArenaRival& rival = arenaRivals[(career.firstRival + place) % std::size(arenaRivals)];
    offer.enemylist.push_back({rival.guid, Translated(rival.name), rival.level, rival.score, ArenaTierOf(rival.score),
                               rival.portrait, arenaFrame, career.match->beaten.contains(rival.guid)});
  }
  return offer;
}

PVC_REWARD_BOX BoxesOf(const ArenaMatch& match) {
  PVC_REWARD_BOX boxes;
  for (int wins = 0; const int box : boxesOfAMatch) {
    const int status = match.claimed.contains(wins + 1) ? boxClaimed : match.win >= wins ? boxEarned : 0;
    boxes.boxlist.push_back({++wins, box, status});
  }
  return boxes;
}

/// All that are earned, or only the one named.
rewardsdata OpenMatchBoxes(Player& player, ArenaMatch& match, std::optional<int> only = {}) {
  rewardsInfo contents;
  const PVC_REWARD_BOX boxes = BoxesOf(match);
  for (const PVC_BOX_INFO& box : boxes.boxlist) {
    if (box.status != boxEarned || only.value_or(box.boxid) != *box.boxid) continue;
    match.claimed.insert(box.boxid);
    GiveBox(player, box.rewardid, contents);
  }
  return {.normal = contents};
}

GameMessage_GCPVCGetDetailInfoRET OpenMatch(Player& player, const GameMessage_CGPVCGetDetailInfo&) {
  auto& career = player.State<ArenaCareer>();
  std::vector<itemInfo> totals;
  if (!career.match) {
    const Totals tickets = UseUp(player, {{CommonEnum::ArenaTicket, ConstantDataTool::GetIntVal("pvc_ticket_qty")}}, 0);
    if (!tickets) return {.result = noItem};
    totals = *tickets;
    career.match.emplace();
  }
  return {.playerdefense = StandingOf(player),
          .enemylist = RivalsOnOffer(career),
          .daily_kill = career.kills,
          .win = career.match->win,
          .lose = career.match->lose,
          .boxinfo = BoxesOf(*career.match),
          .refreshenemycd = career.freeChangeAt,
          .team_info = MainTeamOf(player),
          .isreward = int{career.killBoxClaimed},
          .items = totals,
          .isfighting = 1};
}

GameMessage_GCPVCChangeEnemyRET OfferOtherRivals(Player& player, const GameMessage_CGPVCChangeEnemy&) {
  auto& career = player.State<ArenaCareer>();
  if (!career.match) return {.result = failed};
  if (ArenaNow() < career.freeChangeAt && !Pay(player, CommonEnum::Currency1Id, priceOfChange))
    return {.result = noJade};
  career.firstRival += 3;
  career.freeChangeAt = ArenaNow() + secondsToFreeChange;
  return {.enemylist = RivalsOnOffer(career), .refreshenemycd = career.freeChangeAt};
}

GameMessage_GCPVCGetEnemyDetailRET ShowRival(Player&, const GameMessage_CGPVCGetEnemyDetail& request) {
  const ArenaRival* rival = FindArenaRival(request.enemyguid);
  if (!rival) return {.result = request.revenge ? attackerGone : failed};
  return {.enemydefense = rival->Defense(), .enemyguid = rival->guid, .revenge = *request.revenge};
}

void SettleArenaFight(const GameMessage_CGPVCFight& fight, Player& player, bool won) {
  auto& career = player.State<ArenaCareer>();
  if (won) {
    career.score += ValueOf(GetPVCLevelDataByScore(career.score), &PVCClassTableData::scorewin);
    ++career.kills;
    Earn(player, CommonEnum::PVCPoint, 10);
  }
  if (fight.revenge) {
    career.revenge = won ? RevengeStatus_Done_Success : RevengeStatus_Done_Failue;
  } else if (career.match) {
    ++(won ? career.match->win : career.match->lose);
    if (won) career.match->beaten.insert(fight.enemyguid);
  }
  player.Send(GameMessage_GCPVCFightResultRET{.daily_kill = career.kills,
                                              .succeed = ResultCode(won),
                                              .score = career.score,
                                              .revenge = *fight.revenge,
                                              .duan = ArenaTierOf(career.score)});
}

GameMessage_GCPVCFightRET AttackRival(Player& player, const GameMessage_CGPVCFight& request) {
  const auto& career = player.State<ArenaCareer>();
  const ArenaRival* rival = FindArenaRival(request.enemyguid);
  if (request.revenge && (request.revengeguid != career.attackRecord || career.revenge != RevengeStatus_No))
    return {.result = alreadyAvenged, .revenge = true};
  const bool inMatch = career.match && !FightSeries::OfMatch(career.match->win, career.match->lose).Over() &&
                       !career.match->beaten.contains(request.enemyguid);
  if (!rival || (!request.revenge && !inMatch)) return {.result = failed};
  return {.roomGuid = FightInArena(player, ROOMTYPE_PVCCLASS, rival->guid, *rival->Defense().team_detail,
                                   std::bind_front(SettleArenaFight, request)),
          .roomServerId = RoomBattle::serverId,
          .revenge = *request.revenge};
}

GameMessage_GCPVCGetBoxRewardRET ClaimMatchBox(Player& player, const GameMessage_CGPVCGetBoxReward& request) {
  auto& match = player.State<ArenaCareer>().match;
  const rewardsdata contents = match ? OpenMatchBoxes(player, *match, *request.boxid) : rewardsdata{};
  if (contents.normal->items.empty()) return {.result = alreadyTaken};
  return {.rewards = contents, .boxlistinfo = BoxesOf(*match)};
}

GameMessage_GCPVCGetAllRewardRET CloseMatch(Player& player, const GameMessage_CGPVCGetAllReward&) {
  auto match = std::exchange(player.State<ArenaCareer>().match, std::nullopt);
  if (!match) return {.result = failed};
  return {.rewards = OpenMatchBoxes(player, *match), .isallreward = true};
}

GameMessage_GCPVCRewardDailyKillRET ClaimKillBox(Player& player, const GameMessage_CGPVCRewardDailyKill&) {
  auto& career = player.State<ArenaCareer>();
  if (career.kills < ConstantDataTool::GetIntVal("pvc_honor_reward_count") || career.killBoxClaimed)
    return {.result = alreadyTaken};
  career.killBoxClaimed = true;
  rewardsInfo contents;
  GiveBox(player, ConstantDataTool::GetIntVal("pvc_honor_reward_drop"), contents);
  return {.daily_kill = career.kills, .isreward = PVC_REWARD_ALREADY, .rewards = rewardsdata{.normal = contents}};
}

GameMessage_GCPVCGetRecordRET ListAttacks(Player& player, const GameMessage_CGPVCGetRecord&) {
  if (player.summoner.level <= 1) return {};
  const PVCDefense rival = arenaRivals[3].Defense();
  PVCAttack attack{.playerguid = *rival.guid,
                   .name = *rival.name,
                   .level = *rival.level,
                   .score = *rival.score,
                   .portrait = *rival.portrait,
                   .portraitframe = arenaFrame,
                   .victory = true,
                   .duan = *rival.duan};
  const TeamDetailInfo& team = *rival.team_detail;
  attack.heroes = {{*rival.level, 0, *team.leader->config_id}, {*rival.level, 0, *team.godbeast->config_id}};
  for (const HeroInfo& hero : team.heroes) attack.heroes.push_back({*hero.level, *hero.star_level, *hero.config_id});
  const PVCRecord record{.guid = ArenaCareer::attackRecord,
                         .revenge = player.State<ArenaCareer>().revenge,
                         .time = *player.summoner.createtime,
                         .attackinfo = attack};
  return {.recordlist = PVCRecordList{.records = {record}}};
}

// The coaches

constexpr int64_t firstCoachGuid = 9200;

PVCTrain CoachOf(Player& player, const PVCTrainTableData& row) {
  constexpr int pupils[] = {20060, 20040, 20030, 20050}, firstPortrait = 64'000'002;
  const std::span team(pupils, std::min<size_t>(row.id + 1, std::size(pupils)));
  const bool open = player.summoner.level >= row.unlock;
  const std::string name = LocalizedDataTool::GetDescriptById(row.npcname);
  return {.trainid = row.id,
          .resetTime = player.State<ArenaCareer>().coachesRestUntil[row.id],
          .unlock = int{open},
          .enemy = TrainEnemy{open ? name : Format(Translated("{0}（{1}级开启）"), name, row.unlock), row.npclevel_0,
                              firstPortrait + row.id, arenaFrame},
          .team_detail = ComputerTeam(firstCoachGuid + row.id, row.npclevel_0, team)};
}

GameMessage_GCPVCGetTrainInfoRET ListCoaches(Player& player, const GameMessage_CGPVCGetTrainInfo&) {
  PVCTrainList coaches;
  for (const PVCTrainTableData& row : Table<PVCTrainDataSet>().PVCTrainList)
    coaches.TrainInfoList.push_back(CoachOf(player, row));
  return {.TrainInfo = coaches, .team_info = MainTeamOf(player)};
}

void SettleTraining(const PVCTrainTableData& coach, Player& player, bool won) {
  rewardsInfo prize;
  if (won) {
    player.State<ArenaCareer>().coachesRestUntil[coach.id] = ArenaNow() + coach.npccd;
    GiveItem(player, coach.npcreward, coach.npcreward_qty, prize);
    if (coach.npcreward2 > 0) GiveItem(player, coach.npcreward2, coach.npcreward_qty2, prize);
  }
  player.Send(GameMessage_GCPVCTrainFightResultRET{
      .trainid = coach.id, .rewards = rewardsdata{.normal = prize}, .succeed = ResultCode(won)});
}

GameMessage_GCPVCTrainFightRET TrainWithCoach(Player& player, const GameMessage_CGPVCTrainFight& request) {
  const PVCTrainTableData* row = Table<PVCTrainDataSet>().PVCTrainList.Find(request.trainid);
  const PVCTrain coach = row ? CoachOf(player, *row) : PVCTrain{};
  if (coach.unlock == 0 || ArenaNow() < coach.resetTime) return {.result = failed};
  return {.trainid = row->id,
          .roomGuid = FightInArena(player, ROOMTYPE_PVCTRAIN, firstCoachGuid + row->id, *coach.team_detail,
                                   std::bind_front(SettleTraining, *row)),
          .roomServerId = RoomBattle::serverId};
}

}  // namespace

int ArenaScoreOf(Player& player) { return player.State<ArenaCareer>().score; }

int ArenaTierOf(int score) { return ValueOf(GetPVCLevelDataByScore(score), &PVCClassTableData::id); }

void AddArenaReplies(PracticeServer& server) {
  server.On<GameMessage_CGPVCGetBaseInfo>(TellStanding);
  server.On<GameMessage_CGPVCChangeDefenseTeam>([](Player& player, auto& request) {
    DefenceOf(player) = *request.team_info_defense;
    return GameMessage_GCPVCChangeDefenseTeamRET{.team_info_defense = *request.team_info_defense};
  });
  server.On<GameMessage_CGPVCGetDetailInfo>(OpenMatch);
  server.On<GameMessage_CGPVCChangeEnemy>(OfferOtherRivals);
  server.On<GameMessage_CGPVCGetEnemyDetail>(ShowRival);
  server.On<GameMessage_CGPVCFight>(AttackRival);
  server.On<GameMessage_CGPVCGetBoxReward>(ClaimMatchBox);
  server.On<GameMessage_CGPVCGetAllReward>(CloseMatch);
  server.On<GameMessage_CGPVCRewardDailyKill>(ClaimKillBox);
  server.AtNew(Period::Day, [](Player& player) {
    player.State<ArenaCareer>().kills = 0;
    player.State<ArenaCareer>().killBoxClaimed = false;
  });
  server.On<GameMessage_CGPVCGetRecord>(ListAttacks);
  server.On<GameMessage_CGPVCGetTrainInfo>(ListCoaches);
  server.On<GameMessage_CGPVCTrainFight>(TrainWithCoach);
}

}  // namespace vextor::practice
