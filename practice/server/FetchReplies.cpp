// The steps of the fetch after login that need content; an empty reply does for the others.
#include "game/bag/BagMessages.h"
#include "game/story/StoryMessages.h"
#include "game/team/TeamEnums.h"
#include "game/team/TeamMessages.h"
#include "practice/server/Belongings.h"
#include "practice/server/PracticeServer.h"

namespace vextor::practice {

void AddFetchReplies(PracticeServer& server) {
  server.On<GameMessage_CGFetchHeroInventory>([](Player& player, auto&) {
    const Belongings& own = Belongings::Of(player);
    return GameMessage_GCFetchHeroInventoryRet{
        .heroes = own.heroes, .godbeasts = own.godBeasts, .leaders = own.leaders};
  });
  server.On<GameMessage_FetchScene>(
      [](Player& player, auto&) { return GameMessage_GCFetchSceneRET{.scene_info = Belongings::Of(player).scenes}; });
  server.On<GameMessage_CGFetchTeam>([](Player& player, auto&) {
    const Belongings& own = Belongings::Of(player);
    return GameMessage_GCFetchTeamRet{.mainteamtag = own.mainTeamTag, .team_info_list = own.teams};
  });
  server.On<GameMessage_CGFetchBag>(
      [](Player& player, auto&) { return GameMessage_GCFetchBagRET{.itemList = Belongings::Of(player).items}; });
  server.On<GameMessage_CGGetBuffList>(
      [](Player& player, auto&) { return GameMessage_CGGetBuffListRET{.bufflist = Belongings::Of(player).buffs}; });
}

}  // namespace vextor::practice
