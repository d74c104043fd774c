// The protocol's enums of player.
#pragma once

#include <cstdint>

namespace vextor {

enum LogicManagerCycle : int32_t {
  LMC_Permanent = 0,
  LMC_Daily = 1,
  LMC_Weekly = 2,
  LMC_Monthly = 3,
};

enum LogicManagerErrType : int32_t {
  LMET_SUCCESS = 0,
  LMET_CLOSE = 1,
  LMET_NOTOPEN = 2,
};

enum LogicManagerType : int32_t {
  LMY_RANKPVP = 1,
  LMY_PVC = 2,
  LMY_INFINTETOWER = 3,
  LMY_SECRETAREA = 4,
};

enum ClientAction : int32_t {
  CA_ViewHeroCombine = 0,
  CA_EnterWakeupSceneUI = 1,
  CA_EnterCombineUI = 2,
  CA_Share = 3,
};

enum OddevenOpen : int32_t {
  ODDEVENOPEN_NONE = 0,
  ODDEVENOPEN_ODD = 1,
  ODDEVENOPEN_EVEN = 2,
};

enum PortraitType : int32_t {
  PT_NONE = 0,
  PT_PVP = 1,
};

}  // namespace vextor
