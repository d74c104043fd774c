// The kinds of items, bags and account buffs.
#pragma once

#include <cstdint>

namespace vextor {

/// The kind of an item. Item ids begin at kind * 1,000,000, and that first id stands for a currency: gold is 15000000.
enum Item_Type : int32_t {
  ITEM_TYPE_PLAYER_EXP = 10,
  ITEM_TYPE_HERO_EXP = 11,
  ITEM_TYPE_STAMINA = 12,
  ITEM_TYPE_CURRENCY_1 = 13,
  ITEM_TYPE_CURRENCY_2 = 14,
  ITEM_TYPE_GOLD = 15,
  ITEM_TYPE_TOKEN_1 = 16,  // leader light points
  ITEM_TYPE_TOKEN_2 = 17,  // tower currency
  ITEM_TYPE_TOKEN_3 = 18,  // mission activity points
  ITEM_TYPE_TOKEN_4 = 19,  // arena currency
  ITEM_TYPE_GACHA = 20,
  ITEM_TYPE_TOKEN_5 = 21,   // secret-area currency
  ITEM_TYPE_TOKEN_6 = 22,   // friend points
  ITEM_TYPE_TOKEN_7 = 23,   // guardian-beast experience
  ITEM_TYPE_TOKEN_8 = 24,   // PVP currency
  ITEM_TYPE_TOKEN_9 = 25,   // skin currency
  ITEM_TYPE_TOKEN_10 = 26,  // guild currency
  ITEM_TYPE_TICKETS = 30,
  ITEM_TYPE_HERO_CARD = 40,
  ITEM_TYPE_HERO_FRAGMENT = 41,  // pieces that combine into a hero
  ITEM_TYPE_HERO_AWAKE = 42,     // awakening materials
  ITEM_TYPE_FASHION = 43,        // skins
  ITEM_TYPE_FASHION_TRIAL = 44,
  ITEM_TYPE_GODBEAST_CARD = 45,
  ITEM_TYPE_GODBEAST_MATERIAL = 46,
  ITEM_TYPE_EQUIPMENT = 50,          // the item carries an equipInfo
  ITEM_TYPE_EQUIPMENT_LEVELUP = 52,  // materials to feed to equipment
  ITEM_TYPE_DROP_BOX = 60,
  ITEM_TYPE_DROP_BOX_1 = 61,
  ITEM_TYPE_DROP_BOX_2 = 62,
  ITEM_TYPE_RANDOM_EQUIP = 63,
  ITEM_TYPE_PORTRAIT = 64,
  ITEM_TYPE_PORTRAITFRAME = 65,
  ITEM_TYPE_BUFF = 70,  // the item carries a buffInfo
  ITEM_TYPE_SUNDRIES = 71,
  ITEM_TYPE_CHANGETHINGS = 72,
  ITEM_TYPE_DISPLAYS = 73,
};

/// The bag that a row of the bag-extension table enlarges.
enum ExtendType : int32_t {
  ETBAG_EQUIP = 0,
  ETBAG_HERO = 1,
};

/// How an account buff ends.
enum BuffType : int32_t {
  BUFFTYPE_SYSTEMTIME = 1,   // at its invalid_time
  BUFFTYPE_INVALIDTIME = 2,  // likewise
  BUFFTYPE_REMAINTIMES = 3,  // when its remain_times are used up
};

/// What an account buff increases.
enum BuffEffectType : int32_t {
  BUFFEFFECTTYPE_DROPID = 1,
  BUFFEFFECTTYPE_EXP = 2,
  BUFFEFFECTTYPE_GOLD = 3,
};

}  // namespace vextor
