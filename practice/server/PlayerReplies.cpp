// The portrait that a role shows to others.
#include "game/player/PlayerMessages.h"
#include "practice/server/PracticeServer.h"
#include "practice/server/Replies.h"

namespace vextor::practice {

void AddPlayerReplies(PracticeServer& server) {
  server.On<GameMessage_CGAlterSummoner>([](Player& player, auto& request) {
    player.summoner.portrait = *request.portrait;
    player.Send(GameMessage_GCAttrRefresh{.attr = attrRefresh{.portrait = *request.portrait}});
    return GameMessage_GCAlterSummonerRET{};
  });
  server.On<GameMessage_CGAlterSummonerFrame>([](Player& player, auto& request) {
    player.summoner.portraitframe = *request.portraitframe;
    player.Send(GameMessage_GCAttrRefresh{.attr = attrRefresh{.portraitframe = *request.portraitframe}});
    return GameMessage_GCAlterSummonerFrameRET{};
  });
}

}  // namespace vextor::practice
