// The player's relics ("halidoms"), each with its table row.
#pragma once

#include <optional>

#include "game/secretarea/SecretAreaRecords.h"

namespace vextor {

struct SecretareaHalidomAndCurseTableData;

/// A relic of the player's. The mirror holds none that the table lacks.
struct ServerHalidomData {
  /// None if the table lacks it.
  static std::optional<ServerHalidomData> Of(const HalidomData& record);

  int id() const { return halidomData.id; }
  bool WearsOut() const;  ///< then `times` counts its uses

  const SecretareaHalidomAndCurseTableData* rawData = nullptr;
  HalidomData halidomData;
};

/// What a purchase has done to a relic. Here its `times` is read as experience.
struct HalidomProcessRes {
  int id = 0;
  bool isUp = false;  ///< its level has risen
  bool isNew = false;
  int moneyAdd = 0, expAdd = 0;  ///< no reply tells these
  int startLevel = 0, startExp = 0;
  int endLevel = 0, endExp = 0;
  ServerHalidomData data;  ///< as it is now
};

}  // namespace vextor
