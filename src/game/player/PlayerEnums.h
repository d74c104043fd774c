// Small sets of numbers about the player's account.
#pragma once

#include <cstdint>

namespace vextor {

/// What the player did that only the client can know.
enum ClientAction : int32_t {
  CA_ViewHeroCombine = 0,     // chose a recipe; the parameter is its target hero
  CA_EnterWakeupSceneUI = 1,  // opened the awakening instance
  CA_EnterCombineUI = 2,      // opened the hero-combine window
  CA_Share = 3,               // shared something
};

/// On which days of the month a challenge instance is open.
enum OddevenOpen : int32_t {
  ODDEVENOPEN_NONE = 0,  // every day
  ODDEVENOPEN_ODD = 1,
  ODDEVENOPEN_EVEN = 2,
};

/// Marks a portrait as one of real-time PVP. No message carries it.
enum PortraitType : int32_t {
  PT_NONE = 0,
  PT_PVP = 1,
};

/// The modes that the server opens and closes by itself. No message carries them.
enum LogicManagerType : int32_t {
  LMY_RANKPVP = 1,
  LMY_PVC = 2,
  LMY_INFINTETOWER = 3,
  LMY_SECRETAREA = 4,
};

/// How often such a mode starts afresh.
enum LogicManagerCycle : int32_t {
  LMC_Permanent = 0,
  LMC_Daily = 1,
  LMC_Weekly = 2,
  LMC_Monthly = 3,
};

/// Whether such a mode can be entered.
enum LogicManagerErrType : int32_t {
  LMET_SUCCESS = 0,
  LMET_CLOSE = 1,
  LMET_NOTOPEN = 2,
};

}  // namespace vextor
