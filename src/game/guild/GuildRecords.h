// The protocol's records of guild.
#pragma once

#include "framework/protocol/Fields.h"

namespace vextor {

struct guildChest {
  Optional<1, int64_t> guid;
  Optional<2, int32_t> id;
  Optional<3, int32_t> type;
  Optional<4, int32_t> state;
  Optional<5, int64_t> sendtime;
  Optional<6, std::string> sendplayer;
  Undeclared undeclared;
};

struct guildHistory {
  Optional<1, int32_t> type;
  Repeated<2, std::string> parameters;
  Undeclared undeclared;
};

struct guildInfo {
  Optional<1, int64_t> guid;
  Optional<2, std::string> name;
  Optional<3, int32_t> icon;
  Optional<4, std::string> announcement;
  Optional<5, std::string> leader;
  Optional<6, int32_t> member;
  Optional<7, int32_t> memberonline;
  Optional<8, int32_t> membermax;
  Optional<9, int32_t> applystatus;
  Optional<10, int32_t> applyneedapproval;
  Optional<11, int32_t> applyminlv;
  Optional<12, int32_t> applyminrank;
  Optional<13, int32_t> role;
  Optional<14, int32_t> dailycontribution;
  Optional<15, int32_t> totalcontribution;
  Optional<16, int32_t> weekcontribution;
  Optional<17, int32_t> guild_dailycontribution;
  Optional<18, int32_t> guild_totalcontribution;
  Optional<19, int32_t> guild_weekcontribution;
  Optional<20, int32_t> checkin;
  Repeated<21, guildChest> guildchest;
  Optional<22, int32_t> rank;
  Optional<23, int32_t> version;
  Optional<24, int32_t> rankscore;
  Optional<25, std::string> declaration;
  Optional<26, int32_t> level;
  Optional<27, int32_t> fund;
  Optional<28, int64_t> leader_guid;
  Optional<29, int32_t> leader_portrait;
  Optional<30, int32_t> leader_portraitframe;
  Optional<31, int32_t> leader_level;
  Optional<32, int32_t> leader_status;
  Optional<33, int32_t> applicants;
  Undeclared undeclared;
};

struct guildmemberInfo {
  Optional<1, int64_t> guid;
  Optional<2, std::string> name;
  Optional<3, int32_t> portrait;
  Optional<4, int32_t> portraitframe;
  Optional<5, int32_t> role;
  Optional<6, int32_t> weekcontribution;
  Optional<7, int32_t> totalcontribution;
  Optional<8, int32_t> rank;
  Optional<9, int32_t> level;
  Optional<10, int64_t> entertime;
  Optional<11, int64_t> last_logout_time;
  Optional<12, int32_t> dailycontribution;
  Optional<13, int32_t> selfrankscore;
  Optional<14, int64_t> unBanSpeakTime;
  Optional<15, int32_t> status;
  Optional<16, int32_t> pvp_duan;
  Optional<17, int32_t> pvp_score;
  Undeclared undeclared;
};

}  // namespace vextor
