// The player's account as the server keeps it, and the changes that it pushes.
#pragma once

#include "framework/protocol/Fields.h"

namespace vextor {

/// How often one resource has been bought, which sets its next price.
struct BuyTimeInfo {
  Optional<1, int32_t> id;  // item id
  Optional<2, int32_t> times;
  Undeclared undeclared;
};

/// The purchase counts of all resources.
struct BuyTimeInfoList {
  Repeated<1, BuyTimeInfo> list;
  Undeclared undeclared;
};

/// The player: name, level, currencies and counters. It arrives at login; attrRefresh keeps it current.
struct summonerInfo {
  Optional<1, int64_t> guid;
  Optional<2, int32_t> portrait;       // item id
  Optional<3, int32_t> portraitframe;  // item id
  Optional<4, int32_t> level;
  Optional<6, std::string> charname;
  Optional<7, Zigzag64> currency_1;      // item 13000000
  Optional<8, Zigzag64> currency_2;      // item 14000000
  Optional<9, Zigzag64> gold;            // item 15000000
  Optional<10, Zigzag64> stamina;        // item 12000000; the client refills it over time
  Optional<11, int32_t> staminauplimit;  // for result windows; the stamina table rules elsewhere
  Optional<20, int32_t> exp;             // item 11000000
  Optional<21, Zigzag64> lastlogintime;
  Optional<22, Zigzag64> laststaminarecover;  // time of the last refill step
  Optional<24, int64_t> timestamp;            // the server's time now; sets the game clock
  Optional<25, int32_t> guildunlock;
  Optional<26, int32_t> reviewswitch;       // above 0: the build is under store review
  Optional<27, int64_t> guildid;            // 0 for none
  Repeated<28, int32_t> currency_exchange;  // offers whose first-time bonus is used up
  Optional<33, int64_t> createtime;
  Repeated<34, int32_t> newbiecomplete;  // tutorial steps done
  Optional<35, int32_t> token_1;         // leader light points, item 16000000
  Optional<36, int32_t> herobag_extendtimes;
  Optional<37, int32_t> token_2;  // tower currency, item 17000000
  Optional<38, int32_t> equipbag_extendtimes;
  Optional<39, Zigzag64> assist_hero;     // guid of the hero lent to friends
  Optional<40, bool> forbid_apply;        // refuses all friend applications
  Optional<41, int32_t> token_3;          // mission activity points, item 18000000
  Optional<42, int32_t> token_4;          // arena currency, item 19000000
  Optional<43, int32_t> token_5;          // secret-area currency, item 21000000
  Optional<44, int32_t> checkpoint;       // the furthest story step reached
  Optional<45, int32_t> gachatimes;       // draws made, against "gacha_times_limit"
  Optional<46, int32_t> token_6;          // friend points, item 22000000
  Optional<47, int32_t> token_7;          // guardian-beast experience, item 23000000
  Optional<49, int32_t> secretareatimes;  // free secret-area entries left
  Optional<50, int32_t> token_8;          // PVP currency, item 24000000
  Optional<51, int32_t> token_9;          // skin currency, item 25000000
  Optional<52, int32_t> token_10;         // guild currency, item 26000000
  Optional<53, BuyTimeInfoList> buytimeslist;
  Optional<54, Zigzag64> payment;       // all recharges added up
  Optional<55, int32_t> pyramid_stall;  // tier of the draw's pity fan, a GachaPoolSecurity row
  Optional<56, int32_t> pyramid_num;    // how far that tier is filled
  Optional<57, int32_t> pyramid_trigger;
  Optional<58, bool> getpayback;             // the recharge payback has been collected
  Optional<59, int32_t> sendfrienddaily;     // friend points given today
  Optional<60, int32_t> receivefrienddaily;  // friend points collected today
  Undeclared undeclared;
};

/// A change of the player: each field that is present replaces its namesake in summonerInfo. The numbers differ from
/// there, and the four amounts are not zigzag-encoded here.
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
  Optional<14, int64_t> timestamp;  // also sets the game clock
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
  Optional<30, int32_t> guildunlock;  // not applied
  Optional<31, int64_t> guildid;
  Optional<32, int32_t> token_9;
  Optional<33, int32_t> token_10;
  Optional<34, BuyTimeInfoList> buytimeslist;
  Optional<35, Zigzag64> payment;
  Optional<36, int32_t> sendfrienddaily;
  Optional<37, int32_t> receivefrienddaily;
  Undeclared undeclared;
};

}  // namespace vextor
