#include "practice/server/Townsfolk.h"

#include "engine/time/Loop.h"
#include "game/friend/FriendEnums.h"
#include "practice/server/Translated.h"

namespace vextor::practice {

namespace {

std::string NameOfRanked(int place) {
  constexpr const char* seasons[] = {"春", "夏", "秋", "冬", "晨", "暮"};
  constexpr const char* things[] = {"山", "潮", "灯", "鹤", "岚", "笛", "桐", "萤", "砚", "舟"};
  static_assert(std::size(seasons) * std::size(things) == endOfRanked - firstRanked);
  return Translated(seasons[place % std::size(seasons)]) + Translated(things[place / std::size(seasons)]);
}

}  // namespace

FriendInfo CardOf(int64_t guid) {
  constexpr const char* names[] = {"青崖", "白露", "小满", "货郎", "路人甲", "听雨", "半盏茶", "山鬼", "惊蛰"};
  static_assert(std::size(names) == endOfTownsfolk - onlineFriend);
  constexpr int firstPortrait = 64'000'001, portraits = 6, plainFrame = 65'000'001, threeHours = 3 * 60 * 60;
  const bool ranked = guid >= firstRanked && guid < endOfRanked;
  if (!ranked && (guid < onlineFriend || guid >= endOfTownsfolk)) return {};
  const int place = static_cast<int>(guid - (ranked ? firstRanked : onlineFriend));
  return {.guid = guid,
          .friendname = ranked ? NameOfRanked(place) : Translated(names[place]),
          .level = ranked ? 20 - place / 5 : 14 - place / 2,
          .status = place % 2 == 0 ? PLAYER_ONLINE : PLAYER_OFFLINE,
          .portrait = firstPortrait + place % portraits,
          .portraitframe = plainFrame,
          .lastlogin = static_cast<int64_t>(Time::Utc()) - place * threeHours};
}

FriendInfo CardOf(const Player& player) {
  const summonerInfo& role = player.summoner;
  return {.guid = *role.guid,
          .friendname = *role.charname,
          .level = *role.level,
          .status = PLAYER_ONLINE,
          .portrait = *role.portrait,
          .portraitframe = *role.portraitframe,
          .guildid = *role.guildid};
}

chatplayerinfo AsSpeaker(const FriendInfo& card) {
  return {.guid = *card.guid,
          .name = *card.friendname,
          .portrait = *card.portrait,
          .portraitframe = *card.portraitframe,
          .level = *card.level,
          .guildguid = *card.guildid};
}

guildmemberInfo AsMember(const FriendInfo& card, int role) {
  return {.guid = *card.guid,
          .name = *card.friendname,
          .portrait = *card.portrait,
          .portraitframe = *card.portraitframe,
          .role = role,
          .level = *card.level,
          .last_logout_time = card.status == PLAYER_OFFLINE ? *card.lastlogin : 0,
          .status = *card.status};
}

}  // namespace vextor::practice
