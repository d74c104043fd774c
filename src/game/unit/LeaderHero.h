// The character who leads a team and stands for the player.
#pragma once

#include "game/leader/LeaderRecords.h"
#include "game/unit/HeroBase.h"

namespace vextor {

class LeaderHero : public HeroWith<LeaderInfo> {
 public:
  explicit LeaderHero(const LeaderInfo& record) { Init(record); }

  /// Takes a newer record.
  void Init(const LeaderInfo& record);

  HeroTypeEnum GetType() const override { return HERO_TYPE_LEADER; }
  int64_t GetExp() const override { return info.exp; }
  void SetExpAndLv(int level, int64_t exp) override;
  std::vector<int> GetSkillIdList() const override { return info.skills; }
  int GetSkillIdByIndex(int slot) const override {
    return slot >= 0 && slot < std::ssize(info.skills) ? info.skills[slot] : 0;
  }

  std::vector<int> changSkillList;  ///< skills gained that the player has not looked at
};

}  // namespace vextor
