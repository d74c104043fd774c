// The protocol's enums of boardgame.
#pragma once

#include <cstdint>

namespace vextor {

enum DiceId : int32_t {
  WoodDiceId = 71000000,
  JadeDiceId = 71000001,
};

enum MonopolyCellType : int32_t {
  MCT_None = 0,
  MCT_Startpoint = 1,
  MCT_Landmark = 2,
  MCT_RandomEvent = 3,
  MCT_TransferGate = 4,
  MCT_OnceResouce = 5,
  MCT_RepeatedResouce = 6,
};

enum MonopolyEventType : int32_t {
  MET_GetWoodDice = 1,
  MET_GetJadeDice = 2,
  MET_GetMaterial = 3,
  MET_Forward = 4,
  MET_Back = 5,
  MET_Transfr = 6,
  MET_LightRandomLandMark = 7,
};

}  // namespace vextor
