// The heroes that a role has ever had, and their skins.
#include "practice/server/CollectionReplies.h"

#include <set>

#include "game/hero/HeroFashionTables.h"
#include "game/hero/HeroTables.h"
#include "practice/server/Belongings.h"
#include "practice/server/PracticeServer.h"
#include "practice/server/ServerErrors.h"

namespace vextor::practice {
namespace {

struct Collection {
  std::set<int> groups;
};

const std::set<int>& CollectedGroups(Player& player) {
  auto& groups = player.State<Collection>().groups;
  for (const HeroInfo& hero : Belongings::Of(player).heroes) {
    if (const auto* row = Table<HeroDataSet>().GetHeroData(hero.config_id)) groups.insert(row->idgroup);
  }
  return groups;
}

GameMessage_GCFectchHeroCollectionRET ListCollection(Player& player) {
  const std::set<int>& groups = CollectedGroups(player);
  return {.heroGroupId = std::vector(groups.begin(), groups.end())};
}

/// The plain one comes with its unit.
bool OwnsSkin(Player& player, const HeroFashionMainTableData& skin) {
  const Belongings& own = Belongings::Of(player);
  const bool hasUnit = CollectedGroups(player).contains(skin.herogroupid) ||
                       std::ranges::count(own.leaders, skin.herogroupid, &LeaderInfo::config_id) > 0;
  return own.skins.contains(skin.id) || (skin.fashionSort == 0 && hasUnit);
}

GameMessage_GCGetFashionListRET ListSkins(Player& player, const GameMessage_CGGetFashionList& request) {
  std::map<int, fashionlist> groups;
  for (const HeroFashionMainTableData& skin : Table<HeroFashionDataSet>().HeroFashionMainList) {
    if (!OwnsSkin(player, skin) || (request.heroid != 0 && request.heroid != skin.herogroupid)) continue;
    groups[skin.herogroupid].heroid = skin.herogroupid;
    groups[skin.herogroupid].fashions.push_back({.id = skin.id, .nums = 1});
  }
  GameMessage_GCGetFashionListRET reply{.result = 0};
  for (const auto& [group, skins] : groups) reply.herofashion.push_back(skins);
  return reply;
}

GameMessage_GCEquipFashionRET PutSkinOn(Player& player, const GameMessage_CGEquipFashion& request) {
  const auto* skin = Table<HeroFashionDataSet>().GetHeroFashionMainData(request.fashionid);
  const auto dress = [&](auto& units) {
    const auto unit = std::ranges::find_if(units, [&](const auto& held) { return *held.guid == *request.heroguid; });
    if (unit != units.end()) unit->fashion_id = skin->id;
    return unit != units.end();
  };
  Belongings& own = Belongings::Of(player);
  if (!skin || !OwnsSkin(player, *skin) || !(dress(own.heroes) || dress(own.leaders))) return {.result = failed};
  return {.result = 0, .fashion = itemInfo{.id = skin->id, .nums = 1}};
}

}  // namespace

void TellOfCollection(Player& player) {
  const size_t known = player.State<Collection>().groups.size();
  if (CollectedGroups(player).size() > known) player.Send(ListCollection(player));
}

void AddCollectionReplies(PracticeServer& server) {
  server.On<GameMessage_CGFectchHeroCollection>([](Player& player, auto&) { return ListCollection(player); });
  server.On<GameMessage_CGGetFashionList>(ListSkins);
  server.On<GameMessage_CGEquipFashion>(PutSkinOn);
}

}  // namespace vextor::practice
