// A guardian beast: it stands behind a team and strikes when enough energy has gathered.
#pragma once

#include "game/beast/BeastRecords.h"
#include "game/unit/HeroBase.h"

namespace vextor {

struct GodbeastTableData;

class GodBeast : public HeroWith<GodBeastInfo> {
 public:
  explicit GodBeast(const GodBeastInfo& record);

  HeroTypeEnum GetType() const override { return HERO_TYPE_GODBEAST; }

  /// Its skills have no levels: all are of level 1.
  std::vector<int> GetSkillIdList() const override;

  const GodbeastTableData* godBeastMain;  ///< null when the tables do not know it
};

}  // namespace vextor
