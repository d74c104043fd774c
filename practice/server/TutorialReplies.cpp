// The guides that a role has finished.
#include "game/tutorial/TutorialMessages.h"
#include "practice/server/AccountReplies.h"
#include "practice/server/PracticeServer.h"
#include "practice/server/Pupil.h"
#include "practice/server/Translated.h"

namespace vextor::practice {

void AddTutorialReplies(PracticeServer& server) {
  Player& pupil = CreateRole(server.AccountOf("pupil"), Translated("小学徒"));
  pupil.summoner.level = 2;
  pupil.summoner.newbiecomplete.clear();
  pupil.State<Schooling>().isPupil = true;

  server.On<GameMessage_CGNewbie>([](Player& player, auto& request) {
    auto& finished = player.summoner.newbiecomplete;
    if (std::ranges::count(finished, *request.id) == 0) finished.push_back(request.id);
    return GameMessage_GCNewbieRET{.result = 0, .newbiecomplete = std::vector<int>(finished)};
  });
}

}  // namespace vextor::practice
