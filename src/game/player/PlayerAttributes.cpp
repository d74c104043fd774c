#include "game/player/PlayerAttributes.h"

#include "engine/Reflect.h"
#include "framework/event/EventSystem.h"
#include "game/player/PlayerMessages.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"

namespace vextor {
namespace {

/// Calls take(field of the push, its namesake in the record) for all that the two have in common.
template <size_t... field>
void ForEachPair(auto& push, auto& record, const auto& take, std::index_sequence<field...>) {
  const auto pair = [&]<size_t ofPush>(std::integral_constant<size_t, ofPush>) {
    constexpr std::string_view name = fieldNames<attrRefresh>[ofPush];
    constexpr size_t ofRecord = std::ranges::find(fieldNames<summonerInfo>, name) - fieldNames<summonerInfo>.begin();
    if constexpr (name != "guildunlock" && name != "undeclared")
      take(boost::pfr::get<ofPush>(push), boost::pfr::get<ofRecord>(record));
  };
  (pair(std::integral_constant<size_t, field>{}), ...);
}

constexpr std::make_index_sequence<fieldCount<attrRefresh>> allFields{};

void TakePresent(auto& to, const auto& from) {
  if (from.Has()) to = *from;
}

}  // namespace

void TakeChange(summonerInfo& record, const attrRefresh& push) {
  ForEachPair(
      push, record, [](const auto& news, auto& held) { TakePresent(held, news); }, allFields);
}

void RenewPlayer(const summonerInfo& record) {
  ServerPlayerData& player = Mirror<ServerPlayerData>();
  const std::vector<int32_t> done = player.playerData.newbiecomplete;
  const int reached = player.checkpoint();
  player.InitDataFromServer(record);
  for (const int step : done) player.SetNewBie(step);
  player.SaveCheckpoint(reached);
  AnnouncePlayer();
}

void AnnouncePlayer() {
  GameMessage_GCAttrRefresh news;
  ForEachPair(
      news.attr.Edit(), Mirror<ServerPlayerData>().playerData,
      [](auto& told, const auto& held) { TakePresent(told, held); }, allFields);
  PostEvent(MessageDefine::OnAttrRefresh, news);
}

}  // namespace vextor
