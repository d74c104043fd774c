// A guild and its members. A role is a GuildPowerConfigDataTable row; smaller ones rank higher.
#pragma once

#include "framework/protocol/Fields.h"

namespace vextor {

/// A chest sent to the guild. The client does nothing with it.
struct guildChest {
  Optional<1, int64_t> guid;
  Optional<2, int32_t> id;
  Optional<3, int32_t> type;
  Optional<4, int32_t> state;
  Optional<5, int64_t> sendtime;
  Optional<6, std::string> sendplayer;
  Undeclared undeclared;
};

/// A guild as the player sees it.
struct guildInfo {
  Optional<1, int64_t> guid;
  Optional<2, std::string> name;
  Optional<3, int32_t> icon;              // a GuildIconDataTable row
  Optional<4, std::string> announcement;  // for its members
  Optional<5, std::string> leader;        // the president's name
  Optional<6, int32_t> member;            // how many
  Optional<7, int32_t> memberonline;
  Optional<8, int32_t> membermax;
  Optional<9, int32_t> applystatus;
  Optional<10, int32_t> applyneedapproval;  // 1: applicants wait for an officer
  Optional<11, int32_t> applyminlv;         // 0 for any level
  Optional<12, int32_t> applyminrank;       // the lowest PVP tier; 0 for any
  Optional<13, int32_t> role;               // the player's own; in a list 0 means "applied"
  Optional<14, int32_t> dailycontribution;
  Optional<15, int32_t> totalcontribution;
  Optional<16, int32_t> weekcontribution;
  Optional<17, int32_t> guild_dailycontribution;
  Optional<18, int32_t> guild_totalcontribution;
  Optional<19, int32_t> guild_weekcontribution;
  Optional<20, int32_t> checkin;  // 1 if the player has checked in today
  Repeated<21, guildChest> guildchest;
  Optional<22, int32_t> rank;
  Optional<23, int32_t> version;
  Optional<24, int32_t> rankscore;
  Optional<25, std::string> declaration;  // for the public
  Optional<26, int32_t> level;
  Optional<27, int32_t> fund;
  Optional<28, int64_t> leader_guid;
  Optional<29, int32_t> leader_portrait;
  Optional<30, int32_t> leader_portraitframe;
  Optional<31, int32_t> leader_level;
  Optional<32, int32_t> leader_status;  // PlayerOnlineStatus
  Optional<33, int32_t> applicants;     // how many wait
  Undeclared undeclared;
};

/// A member, or an applicant.
struct guildmemberInfo {
  Optional<1, int64_t> guid;
  Optional<2, std::string> name;
  Optional<3, int32_t> portrait;
  Optional<4, int32_t> portraitframe;
  Optional<5, int32_t> role;  // 0 for an applicant
  Optional<6, int32_t> weekcontribution;
  Optional<7, int32_t> totalcontribution;
  Optional<8, int32_t> rank;
  Optional<9, int32_t> level;
  Optional<10, int64_t> entertime;
  Optional<11, int64_t> last_logout_time;  // 0 while online
  Optional<12, int32_t> dailycontribution;
  Optional<13, int32_t> selfrankscore;
  Optional<14, int64_t> unBanSpeakTime;  // muted until then
  Optional<15, int32_t> status;          // PlayerOnlineStatus
  Optional<16, int32_t> pvp_duan;        // the PVP tier; 0 is shown as 1
  Optional<17, int32_t> pvp_score;
  Undeclared undeclared;
};

/// An event of the guild's history.
struct guildHistory {
  Optional<1, int32_t> type;            // its text is row 3000 + type of the system-chat table
  Repeated<2, std::string> parameters;  // fill that text; with type 4 the last is a role
  Undeclared undeclared;
};

}  // namespace vextor
