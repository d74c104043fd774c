// The chat gives back what a role says, and whoever is written to in private answers.
#include "framework/tables/ConstantDataTool.h"
#include "game/unlock/UnlockTables.h"
#include "practice/server/PracticeServer.h"
#include "practice/server/ServerErrors.h"
#include "practice/server/Townsfolk.h"
#include "practice/server/Translated.h"
#include "practice/server/Workshop.h"

namespace vextor::practice {
namespace {

struct Conversations {
  template <class Reply>
  Reply Listed() const {
    Reply reply{.recently = partners};
    for (const int64_t guid : partners) reply.rstatus.push_back(CardOf(guid).status);
    return reply;
  }

  void Add(int64_t partner) {
    std::erase(partners, partner);
    partners.push_back(partner);
  }

  bool greeted = false;
  std::vector<int64_t> partners;  ///< the latest last
};

bool UseUpHorn(Player& player) {
  const Totals horns = UseUp(player, {{ConstantDataTool::GetIntVal("horn_id"), 1}}, 0);
  if (horns) player.Send(GameMessage_GCChatRET{.items = *horns});
  return horns.has_value();
}

void HearChatLine(Player& player, const GameMessage_CGChat& said) {
  if (said.chattype == ChatType_item && !UseUpHorn(player)) return player.Send(GameMessage_GCChatRET{.result = noItem});
  if (said.chattype == ChatType_guild && player.summoner.guildid == 0)
    return player.Send(GameMessage_GCChatRET{.result = failed});
  player.Send(GameMessage_GCChatRET{.chattype = *said.chattype,
                                    .content = *said.content,
                                    .preroomid = *said.preroomid,
                                    .privateguid = *said.privateguid,
                                    .playerinfo = AsSpeaker(CardOf(player))});
  if (said.chattype != ChatType_private) return;

  player.State<Conversations>().Add(said.privateguid);
  player.Send(GameMessage_GCChatRET{.chattype = ChatType_private,
                                    .content = Translated("收到，回头一起去灯市。"),
                                    .privateguid = *player.summoner.guid,
                                    .playerinfo = AsSpeaker(CardOf(said.privateguid))});
}

}  // namespace

void GreetNewcomer(Player& player) {
  if (std::exchange(player.State<Conversations>().greeted, true)) return;
  const auto say = [&](int64_t who, ChatType channel, std::string content, std::vector<std::string> parameters = {}) {
    player.Send(GameMessage_GCChatRET{
        .chattype = channel, .content = content, .params = parameters, .playerinfo = AsSpeaker(CardOf(who))});
  };
  say(loudStranger, ChatType_world, Translated("今晚灯市见[:cool]"));
  say(onlineFriend, ChatType_system, std::to_string(SCT_PLAYER_AWARD_SSR), {"20010", "4", "1"});
  const auto* lobby = Table<EntranceUnlockDataSet>().GetEntranceUnlockData(EnforceWindowPage::PreRoomPlatformWindow);
  if (lobby && player.summoner.level >= lobby->unlocklv)
    say(onlineFriend, ChatType_system, std::to_string(SCT_TEAM_INVITATION), {"501", "101"});
}

void AddChatReplies(PracticeServer& server) {
  server.On<GameMessage_CGChat>(HearChatLine);
  server.OnPush<GameMessage_GCChatRET>([](Player& player, const GameMessage_GCChatRET& heard) {
    if (heard.chattype == ChatType_private) player.State<Conversations>().Add(heard.playerinfo->guid);
  });
  server.On<GameMessage_CGGetPrivateRecord>(
      [](Player& player, auto&) { return player.State<Conversations>().Listed<GameMessage_GCGetPrivateRecordRET>(); });
  server.On<GameMessage_CGDeletePrivateRecord>([](Player& player, auto& request) {
    std::erase(player.State<Conversations>().partners, *request.privateguid);
    return player.State<Conversations>().Listed<GameMessage_GCDeletePrivateRecordRET>();
  });
}

}  // namespace vextor::practice
