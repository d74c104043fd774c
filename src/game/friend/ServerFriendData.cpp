#include "game/friend/ServerFriendData.h"

#include "framework/time/TimeDataTool.h"
#include "game/hero/HeroTables.h"
#include "game/unit/NormalHero.h"

namespace vextor {
namespace {

// In the keys ~ puts the greater number first; unlike a minus it cannot overflow.

auto PresenceKey(const ServerFriendData& player) {
  constexpr int offlineRank = PLAYER_IN_ROOM + 1;
  const FriendInfo& info = player.info;
  const int points = ServerFriendData::FriendPointOrder(info.receivepointstat, info.sendpointstat);
  using Key = std::tuple<int, int, int64_t, int64_t>;
  return info.status == PLAYER_OFFLINE ? Key(offlineRank, points, ~*info.lastlogin, 0)
                                       : Key(*info.status, points, ~*info.level, ~*info.guid);
}

std::array<int, 4> LentHeroKey(const ServerFriendData& player) {
  enum { available, usedToday, none };
  const NormalHero* hero = player.hero.get();
  if (!hero) return {none};
  if (player.AssistedToday()) return {usedToday};
  return {available, ~hero->GetStar(), ~hero->GetLevel(), ~ValueOf(hero->heroMain, &HeroMainTableData::colorQuality)};
}

int CompareKeys(const auto& a, const auto& b) { return (b < a) - (a < b); }

}  // namespace

ServerFriendData::ServerFriendData(const FriendInfo& record) : info(record) {
  if (!info.assistHero.Has()) return;
  hero = std::make_shared<NormalHero>(*info.assistHero);
  hero->BuildEquipFromInfo();
}

bool ServerFriendData::AssistedToday() const { return TimeDataTool::IsTodayTimeBySpan(info.lastassist); }

int ServerFriendData::Order(const ServerFriendData& a, const ServerFriendData& b) {
  return CompareKeys(PresenceKey(a), PresenceKey(b));
}

int ServerFriendData::OrderByHero(const ServerFriendData& a, const ServerFriendData& b) {
  return CompareKeys(LentHeroKey(a), LentHeroKey(b));
}

int ServerFriendData::FriendPointOrder(int receiveState, int sendState) {
  return receiveState == SendFriend_Send ? 0 : sendState == SendFriend_NoSend ? 1 : 2;
}

}  // namespace vextor
