// The protocol's records of player.
#pragma once

#include "framework/protocol/Fields.h"

namespace vextor {

struct BuyTimeInfo {
  Optional<1, int32_t> id;
  Optional<2, int32_t> times;
  Undeclared undeclared;
};

struct BuyTimeInfoList {
  Repeated<1, BuyTimeInfo> list;
  Undeclared undeclared;
};

struct attrRefresh {
  Optional<1, int32_t> portrait;
  Optional<2, int32_t> portraitframe;
  Optional<3, int32_t> level;
  Optional<5, int64_t> currency_1;
  Optional<6, int64_t> currency_2;
  Optional<7, int64_t> gold;
  Optional<8, int64_t> stamina;
  Optional<10, int32_t> exp;
  Optional<11, Zigzag64> lastlogintime;
  Optional<12, Zigzag64> laststaminarecover;
  Optional<14, int64_t> timestamp;
  Optional<15, int32_t> token_1;
  Optional<16, int32_t> herobag_extendtimes;
  Optional<17, int32_t> token_2;
  Optional<18, int32_t> equipbag_extendtimes;
  Optional<19, Zigzag64> assist_hero;
  Optional<20, bool> forbid_apply;
  Optional<21, int32_t> token_3;
  Optional<22, int32_t> token_4;
  Optional<23, int32_t> token_5;
  Optional<24, int32_t> checkpoint;
  Optional<25, int32_t> token_6;
  Optional<26, int32_t> token_7;
  Optional<28, int32_t> secretareatimes;
  Optional<29, int32_t> token_8;
  Optional<30, int32_t> guildunlock;
  Optional<31, int64_t> guildid;
  Optional<32, int32_t> token_9;
  Optional<33, int32_t> token_10;
  Optional<34, BuyTimeInfoList> buytimeslist;
  Optional<35, Zigzag64> payment;
  Optional<36, int32_t> sendfrienddaily;
  Optional<37, int32_t> receivefrienddaily;
  Undeclared undeclared;
};

struct summonerInfo {
  Optional<1, int64_t> guid;
  Optional<2, int32_t> portrait;
  Optional<3, int32_t> portraitframe;
  Optional<4, int32_t> level;
  Optional<6, std::string> charname;
  Optional<7, Zigzag64> currency_1;
  Optional<8, Zigzag64> currency_2;
  Optional<9, Zigzag64> gold;
  Optional<10, Zigzag64> stamina;
  Optional<11, int32_t> staminauplimit;
  Optional<20, int32_t> exp;
  Optional<21, Zigzag64> lastlogintime;
  Optional<22, Zigzag64> laststaminarecover;
  Optional<24, int64_t> timestamp;
  Optional<25, int32_t> guildunlock;
  Optional<26, int32_t> reviewswitch;
  Optional<27, int64_t> guildid;
  Repeated<28, int32_t> currency_exchange;
  Optional<33, int64_t> createtime;
  Repeated<34, int32_t> newbiecomplete;
  Optional<35, int32_t> token_1;
  Optional<36, int32_t> herobag_extendtimes;
  Optional<37, int32_t> token_2;
  Optional<38, int32_t> equipbag_extendtimes;
  Optional<39, Zigzag64> assist_hero;
  Optional<40, bool> forbid_apply;
  Optional<41, int32_t> token_3;
  Optional<42, int32_t> token_4;
  Optional<43, int32_t> token_5;
  Optional<44, int32_t> checkpoint;
  Optional<45, int32_t> gachatimes;
  Optional<46, int32_t> token_6;
  Optional<47, int32_t> token_7;
  Optional<49, int32_t> secretareatimes;
  Optional<50, int32_t> token_8;
  Optional<51, int32_t> token_9;
  Optional<52, int32_t> token_10;
  Optional<53, BuyTimeInfoList> buytimeslist;
  Optional<54, Zigzag64> payment;
  Optional<55, int32_t> pyramid_stall;
  Optional<56, int32_t> pyramid_num;
  Optional<57, int32_t> pyramid_trigger;
  Optional<58, bool> getpayback;
  Optional<59, int32_t> sendfrienddaily;
  Optional<60, int32_t> receivefrienddaily;
  Undeclared undeclared;
};

}  // namespace vextor
