// The entries of the server's log of what a player gained and lost. No message carries them. In all of them `reason` is
// the cause in words, and a `_str` field repeats a guid as text.
#pragma once

#include "framework/protocol/Fields.h"
#include "game/hero/HeroRecords.h"

namespace vextor {

/// The count of an item changed.
struct LogData_item {
  Optional<1, int32_t> itemid;
  Optional<2, int64_t> before;
  Optional<3, int64_t> after;
  Optional<4, int32_t> diff;
  Optional<5, std::string> reason;
  Undeclared undeclared;
};

/// A currency changed.
struct LogData_money {
  Optional<1, int32_t> moneytype;
  Optional<2, int64_t> before;
  Optional<3, int64_t> after;
  Optional<4, int32_t> diff;
  Optional<5, std::string> reason;
  Undeclared undeclared;
};

/// The stamina changed.
struct LogData_stamina {
  Optional<2, int64_t> before;
  Optional<3, int64_t> after;
  Optional<4, int32_t> diff;
  Optional<5, std::string> reason;
  Undeclared undeclared;
};

/// A hero's experience changed.
struct LogData_exp {
  Optional<1, int64_t> heroguid;
  Optional<2, int64_t> before;
  Optional<3, int64_t> after;
  Optional<4, int64_t> diff;
  Optional<5, int32_t> lvold;
  Optional<6, int32_t> lvnew;
  Optional<7, int32_t> heroid;
  Optional<8, std::string> reason;
  Optional<9, std::string> heroguid_str;
  Undeclared undeclared;
};

/// A hero came, went or grew.
struct LogData_hero {
  Optional<1, int32_t> config_id;
  Optional<2, int64_t> guid;
  Optional<3, int32_t> level;
  Optional<4, int32_t> star_level;
  Optional<5, std::string> reason;
  Optional<6, std::string> guid_str;
  Undeclared undeclared;
};

/// A piece of equipment came, went or grew.
struct LogData_equip {
  Optional<1, int32_t> equipid;
  Optional<2, int64_t> guid;
  Optional<3, int32_t> star;
  Optional<4, int32_t> level;
  Optional<5, int32_t> quality;
  Optional<6, int32_t> mainattr;
  Optional<7, int32_t> affixattr;
  Optional<8, std::string> subattr;
  Optional<9, std::string> reason;
  Optional<10, std::string> guid_str;
  Optional<11, int32_t> itemid;
  Undeclared undeclared;
};

/// A skin came or went.
struct LogData_fashion {
  Optional<1, int32_t> fashionid;
  Optional<2, int64_t> guid;
  Optional<3, int32_t> itemid;
  Optional<4, int64_t> invalid_time;  // when it expires
  Optional<5, bool> isnew;
  Optional<6, std::string> reason;
  Optional<7, std::string> guid_str;
  Undeclared undeclared;
};

/// An account buff came or went; see buffInfo.
struct LogData_buff {
  Optional<1, int32_t> buffid;
  Optional<2, int64_t> guid;
  Optional<3, int32_t> dislodgetype;
  Optional<4, int32_t> remain_times;
  Optional<5, int64_t> invalid_time;
  Optional<6, std::string> reason;
  Optional<7, bool> isnew;
  Optional<8, std::string> guid_str;
  Undeclared undeclared;
};

/// The entries of one operation, by kind.
struct LogInfo {
  Repeated<1, LogData_item> item;
  Repeated<2, LogData_exp> exp;
  Repeated<3, LogData_hero> hero;
  Repeated<4, LogData_money> money;
  Repeated<5, LogData_stamina> stamina;
  Repeated<6, LogData_equip> equip;
  Repeated<7, LogData_fashion> fashion;
  Repeated<8, LogData_buff> buff;
  Undeclared undeclared;
};

/// Heroes in full.
struct LogHeroInfo {
  Repeated<1, HeroInfo> hero;
  Undeclared undeclared;
};

}  // namespace vextor
