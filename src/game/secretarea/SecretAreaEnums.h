// The numbers of the secret area, its rooms and its relics ("halidoms").
#pragma once

#include <cstdint>

namespace vextor {

/// What waits in a room of the map.
enum SecretAreaRoomType : int32_t {
  SECRETAREA_TYPE_NONE = 0,
  SECRETAREA_TYPE_STARTROOM = 1,
  SECRETAREA_TYPE_ENEMY_NORMAL = 2,
  SECRETAREA_TYPE_ENEMY_ELITE = 3,
  SECRETAREA_TYPE_ENEMY_BOSS = 4,  // its fight ends the run
  SECRETAREA_TYPE_EVENT = 5,
  SECRETAREA_TYPE_EXPEDITION = 6,  // an exploration
  SECRETAREA_TYPE_SHOP = 7,
  SECRETAREA_TYPE_RANDOM = 8,
  SECRETAREA_TYPE_REST = 9,
  SECRETAREA_TYPE_ITEMBOX = 10,
  SECRETAREA_TYPE_INITRANDOM = 11,  // a place whose room is drawn for each run
  SECRETAREA_TYPE_ENEMY_SURPRISE = 12,
};

/// What an option of an event brings.
enum SecretAreaEventType : int32_t {
  SECRETAREA_EVENT_NONE = 0,
  SECRETAREA_EVENT_PASSIVESKILL = 1,
  SECRETAREA_EVENT_ONCEPASSIVESKILL = 2,  // a passive skill for one fight
  SECRETAREA_EVENT_NEWEVENT = 3,
  SECRETAREA_EVENT_LEAVE = 5,
};

/// The three difficulties.
enum SecretAreaDifficulty : int32_t {
  SAD_EASY = 1,
  SAD_HARD = 2,
  SAD_TORTURE = 3,
};

/// How a run against the clock compares with the player's earlier ones.
enum SecretAreaRacingResult : int32_t {
  SECRETAREARACINGRESULT_NEW = 1,
  SECRETAREARACINGRESULT_BETTER = 2,
  SECRETAREARACINGRESULT_WORSE = 3,
  SECRETAREARACINGRESULT_CHANGE = 4,
};

/// Whether the weekly award is done.
enum SecretAreaWeekAwardStatus : int32_t {
  SAWAS_NONE = 0,
  SAWAS_DONE = 1,
};

/// What an exploration asks of the hero who goes.
enum SecretAreaSecectType : int32_t {
  SAST_STAR = 1,
  SAST_LEVEL = 2,
  SAST_QUALITY = 3,
  SAST_GROUP = 4,
  SAST_STAR_LEVEL = 5,
  SAST_STAR_QUALITY = 6,
  SAST_NOTHING = 7,
};

/// The kinds of relic.
enum SecretArea_HalidomType : int32_t {
  SecretArea_HalidomType_Peculiarity = 1,
  SecretArea_HalidomType_Value = 2,
};

/// What a relic does.
enum HalidomEffectType : int32_t {
  HALIDOM_EFFECT_NONE = 0,
  HALIDOM_EFFECT_PASSIVESKILL = 1,
};

/// What is bought in a run's shop.
enum HalidomBuyType : int32_t {
  HalidomBuyType_Halidom = 1,
  HalidomBuyType_Item = 2,
};

/// Whether an event gives a relic or takes one.
enum OptHalidomType : int32_t {
  OptHalidomType_NONE = 0,
  OptHalidomType_Add = 1,
  OptHalidomType_Dec = 2,
};

}  // namespace vextor
