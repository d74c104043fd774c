#include "practice/server/AccountReplies.h"

#include "engine/time/Loop.h"
#include "game/account/AccountEnums.h"
#include "game/account/AccountMessages.h"
#include "game/account/LoginMessages.h"
#include "practice/server/CommentReplies.h"
#include "practice/server/Purse.h"
#include "practice/server/ServerErrors.h"
#include "practice/server/Translated.h"

namespace vextor::practice {
namespace {

constexpr int endOfPrologue = 101;  // a new role begins in the city
constexpr int firstPityStage = 5;
constexpr int64_t playerGuidOffset = 9'500'000;

/// Whoever signs in under this name finds a role waiting, and one who signs in under the next finds a queue.
constexpr const char* veteranAccount = "veteran";
constexpr const char* queueingAccount = "queue";

constexpr const char* announcement =
    "[color=#B5742A]欢迎来到练习世界[/color]\n\n"
    "这里的服务器就在你的设备上，任何账号名都可以登录，不需要密码。\n\n"
    "· 新的账号会先创建角色\n"
    "· 账号 veteran 已经有一位角色\n"
    "· 账号 wayfarer 已经走完第一章\n"
    "· 账号 pupil 从新手引导开始\n"
    "· 账号 hoarder 的背包都已装满\n"
    "· 账号 queue 需要排队\n\n"
    "进度只保留到游戏关闭为止。祝你旅途愉快！";

int64_t Now() { return static_cast<int64_t>(Time::Utc()); }

/// They all lead to this one server.
GameMessage_LCServerListRET ServerList(const EndPoint& address) {
  GameMessage_LCServerListRET list{
      .servers =
          {{.id = 1, .name = Translated("一区 青石渡"), .status = SERVERSTATUS_FULL},
           {.id = 2, .name = Translated("二区 听雨楼"), .status = SERVERSTATUS_OFFLINE},
           {.id = 3, .name = Translated("三区 落霞岭"), .status = SERVERSTATUS_VERYBUSY},
           {.id = 4, .name = Translated("四区 望月台"), .status = SERVERSTATUS_BUSY},
           {.id = 5, .name = Translated("五区 松风谷"), .isnew = true, .status = SERVERSTATUS_FREE},
           {.id = homeWorld, .name = Translated("六区 云水间"), .isrecommend = true, .status = SERVERSTATUS_FREE},
           {.id = 99, .name = Translated("内部测试"), .status = SERVERSTATUS_FREE, .displaylevel = 1}},
      .recommendServer = homeWorld};
  for (serverinfo& server : list.servers) {
    server.ip = address.ip;
    server.port = address.port;
  }
  return list;
}

GameMessage_LCLoginRET IssueTicket(Account& account, int64_t verifyCode) {
  account.verifyCode = verifyCode;
  GameMessage_LCLoginRET reply{
      .verifycode = verifyCode, .accountguid = account.guid, .accounttype = account.accessLevel};
  if (account.player) reply.last_serverid = {homeWorld};
  return reply;
}

/// Null if the ticket is not, or no longer, good.
Account* HolderOf(PracticeServer& server, const auto& ticket) {
  for (auto& [name, account] : server.accounts) {
    if (account.guid == ticket.accountguid && account.verifyCode == ticket.verifycode && account.verifyCode)
      return &account;
  }
  return nullptr;
}

/// Lets the session play its account's role, in place of whoever does.
const summonerInfo& Enter(Session& session) {
  Player& player = *session.account->player;
  if (player.session != &session) player.Send(GameMessage_GCLoginRET{.result = GCLogin_ERR_PLAYER_LOGIN_KICK});
  session.Play(player);
  if (ClientHasTables()) RecoverStamina(player);
  player.summoner.timestamp = Now();
  return player.summoner;
}

GameMessage_GCLoginRET Welcome(Session& session, const std::string& commentSite) {
  const summonerInfo& summoner = Enter(session);
  return {.summonerinfo = summoner, .worldid = homeWorld, .playerguid = summoner.guid, .danmu_uri = commentSite};
}

GameMessage_GCLoginRET Login(PracticeServer& server, const std::string& commentSite, Session& session,
                             const GameMessage_CGLogin& request) {
  session.account = HolderOf(server, request);
  if (!session.account) return {.result = GCLogin_ERR_LOGINFAILED};
  if (session.account == &server.AccountOf(queueingAccount) && !request.forceenter) {
    return {.result = GCLogin_ERR_NEEDQUEUE, .queuelength = 128, .queuetime = 15};
  }
  if (!session.account->player) return {.result = GCLogin_ERR_NEEDPLAYER};
  server.BeginDuePeriods(*session.account->player);
  return Welcome(session, commentSite);
}

void CreateSummoner(PracticeServer& server, const std::string& commentSite, Session& session,
                    const GameMessage_CGCreateSummoner& request) {
  if (!session.account || session.account->player) return session.Close();
  for (const auto& [name, account] : server.accounts) {
    if (account.player && account.player->summoner.charname == *request.summonername) {
      return session.Send(GameMessage_GCCreateSummonerRET{.result = nameTaken});
    }
  }
  Player& player = CreateRole(*session.account, request.summonername);
  player.summoner.portrait = request.portrait;
  session.Send(GameMessage_GCCreateSummonerRET{.summonerinfo = player.summoner});
  session.Send(Welcome(session, commentSite));
}

/// Whoever has missed the beginning of a day is welcomed instead, which makes the client fetch the whole state.
void Reconnect(PracticeServer& server, const std::string& commentSite, Session& session,
               const GameMessage_CGReConnect& request) {
  session.account = HolderOf(server, request);
  if (!session.account || !session.account->player) return session.Send(GameMessage_GCReConnectRET{.result = failed});
  if (server.BeginDuePeriods(*session.account->player)) return session.Send(Welcome(session, commentSite));
  session.Send(GameMessage_GCReConnectRET{.summonerdata = Enter(session), .worldid = homeWorld});
}

}  // namespace

Player& CreateRole(Account& account, const std::string& name) {
  Player& player = account.player.emplace();
  player.summoner = {.guid = account.guid + playerGuidOffset,
                     .portrait = 1001,
                     .portraitframe = 65'000'001,
                     .level = 1,
                     .charname = name,
                     .currency_1 = 300,
                     .gold = 5000,
                     .stamina = 60,
                     .laststaminarecover = Now(),
                     .createtime = Now(),
                     .checkpoint = endOfPrologue,
                     .secretareatimes = 1};
  player.summoner.buytimeslist = BuyTimeInfoList{};  // without the list the quick purchase does not open
  player.summoner.pyramid_stall = firstPityStage;
  player.summoner.newbiecomplete = {99'999, 100'000};  // every guide
  return player;
}

void AddAccountReplies(PracticeServer& server) {
  summonerInfo& veteran = CreateRole(server.AccountOf(veteranAccount), Translated("云中客")).summoner;
  veteran.level = 12;
  veteran.exp = 320;
  veteran.gold = 86'400;
  veteran.currency_1 = 1280;
  veteran.currency_2 = 360;
  veteran.token_1 = 40;
  veteran.token_5 = 900;
  veteran.token_7 = 1200;

  server.OnSession<GameMessage_CLCheckUpdate>([](Session&, auto&) {
    return GameMessage_LCCheckUpdateRET{.resurl = {"http://127.0.0.1"}, .timezone = timeZone};
  });
  server.OnSession<GameMessage_CLAnnouncement>([](Session&, auto&) {
    return GameMessage_LCAnnouncementRET{.announcement = Translated(announcement), .timezone = timeZone};
  });
  server.OnSession<GameMessage_CLLogin>([&server](Session&, auto& request) {
    return IssueTicket(server.AccountOf(request.uid), std::ssize(server.received));  // a number that never comes again
  });
  server.OnSession<GameMessage_CLServerList>([&server](Session&, auto&) { return ServerList(server.Address()); });
  const std::string commentSite = AddCommentReplies(server);
  server.OnSession<GameMessage_CGLogin>(std::bind_front(Login, std::ref(server), commentSite));
  server.OnSession<GameMessage_CGCreateSummoner>(std::bind_front(CreateSummoner, std::ref(server), commentSite));
  server.OnSession<GameMessage_CGReConnect>(std::bind_front(Reconnect, std::ref(server), commentSite));
}

}  // namespace vextor::practice
