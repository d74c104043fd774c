// Of the game master's commands, those for gold and stamina are carried out. The others only succeed.
#include "engine/Text.h"
#include "game/common/CommonEnum.h"
#include "game/debug/DebugMessages.h"
#include "practice/server/PracticeServer.h"
#include "practice/server/Purse.h"

namespace vextor::practice {

void AddDebugReplies(PracticeServer& server) {
  server.On<GameMessage_CGgmCmd>([](Player& player, const GameMessage_CGgmCmd& request) {
    const auto words = Split(*request.cmd, ':');
    const int amount = ParseNumber<int>(words.back()).value_or(0);
    if (words[0] == "addgold") Earn(player, CommonEnum::GoldId, amount);
    if (words[0] == "addstamina") Earn(player, CommonEnum::StaminaId, amount);
    return GameMessage_GCgmCmdRET{};
  });
}

}  // namespace vextor::practice
