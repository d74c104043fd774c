// The protocol's enums of secretarea.
#pragma once

#include <cstdint>

namespace vextor {

enum SecretAreaDifficulty : int32_t {
  SAD_EASY = 1,
  SAD_HARD = 2,
  SAD_TORTURE = 3,
};

enum SecretAreaWeekAwardStatus : int32_t {
  SAWAS_NONE = 0,
  SAWAS_DONE = 1,
};

enum HalidomBuyType : int32_t {
  HalidomBuyType_Halidom = 1,
  HalidomBuyType_Item = 2,
};

enum HalidomEffectType : int32_t {
  HALIDOM_EFFECT_NONE = 0,
  HALIDOM_EFFECT_PASSIVESKILL = 1,
};

enum SecretArea_HalidomType : int32_t {
  SecretArea_HalidomType_Peculiarity = 1,
  SecretArea_HalidomType_Value = 2,
};

enum SecretAreaRoomType : int32_t {
  SECRETAREA_TYPE_NONE = 0,
  SECRETAREA_TYPE_STARTROOM = 1,
  SECRETAREA_TYPE_ENEMY_NORMAL = 2,
  SECRETAREA_TYPE_ENEMY_ELITE = 3,
  SECRETAREA_TYPE_ENEMY_BOSS = 4,
  SECRETAREA_TYPE_EVENT = 5,
  SECRETAREA_TYPE_EXPEDITION = 6,
  SECRETAREA_TYPE_SHOP = 7,
  SECRETAREA_TYPE_RANDOM = 8,
  SECRETAREA_TYPE_REST = 9,
  SECRETAREA_TYPE_ITEMBOX = 10,
  SECRETAREA_TYPE_INITRANDOM = 11,
  SECRETAREA_TYPE_ENEMY_SURPRISE = 12,
};

enum SecretAreaSecectType : int32_t {
  SAST_STAR = 1,
  SAST_LEVEL = 2,
  SAST_QUALITY = 3,
  SAST_GROUP = 4,
  SAST_STAR_LEVEL = 5,
  SAST_STAR_QUALITY = 6,
  SAST_NOTHING = 7,
};

enum SecretAreaRacingResult : int32_t {
  SECRETAREARACINGRESULT_NEW = 1,
  SECRETAREARACINGRESULT_BETTER = 2,
  SECRETAREARACINGRESULT_WORSE = 3,
  SECRETAREARACINGRESULT_CHANGE = 4,
};

enum OptHalidomType : int32_t {
  OptHalidomType_NONE = 0,
  OptHalidomType_Add = 1,
  OptHalidomType_Dec = 2,
};

enum SecretAreaEventType : int32_t {
  SECRETAREA_EVENT_NONE = 0,
  SECRETAREA_EVENT_PASSIVESKILL = 1,
  SECRETAREA_EVENT_ONCEPASSIVESKILL = 2,
  SECRETAREA_EVENT_NEWEVENT = 3,
  SECRETAREA_EVENT_LEAVE = 5,
};

}  // namespace vextor
