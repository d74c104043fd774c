// The dice, cells and events of the board game.
#pragma once

#include <cstdint>

namespace vextor {

/// The item ids of the two dice.
enum DiceId : int32_t {
  WoodDiceId = 71000000,  // the server rolls it
  JadeDiceId = 71000001,  // the player picks its points
};

/// The kinds of cell; the cell table's eventType.
enum MonopolyCellType : int32_t {
  MCT_None = 0,
  MCT_Startpoint = 1,
  MCT_Landmark = 2,  // lit once touched; all of them lit open the box
  MCT_RandomEvent = 3,
  MCT_TransferGate = 4,  // carries the piece to the next touched cell
  MCT_OnceResouce = 5,
  MCT_RepeatedResouce = 6,
};

/// What happens on a cell.
enum MonopolyEventType : int32_t {
  MET_GetWoodDice = 1,
  MET_GetJadeDice = 2,
  MET_GetMaterial = 3,
  MET_Forward = 4,
  MET_Back = 5,
  MET_Transfr = 6,  // the piece jumps to the next touched cell
  MET_LightRandomLandMark = 7,
};

}  // namespace vextor
