// Heads with a bar for the health that carries over from fight to fight, in the expedition and in the secret area.
#pragma once

#include "game/beast/ui/GodbeastHead.h"
#include "game/leader/ui/LeaderHead.h"
#include "game/unit/ui/HeroHead.h"
#include "game/unit/ui/MonsterHead.h"

namespace vextor {

class HeadWithHealth : public UnitHead {
 public:
  bool HeroIsDead() const { return dead_; }

 protected:
  void ShowHealth(CarriedHealth health);

 private:
  bool dead_ = false;
};

class HeroHead_Expedition : public HeadWithHealth {
 public:
  static constexpr std::string_view item = "ui://ExpeditionWindow/HeroHead_Expedition";

  /// A hero whose health is not known is logged, and leaves the bar as it was.
  void Init(const std::shared_ptr<NormalHero>& hero, HealthIn mode);

  HeroHead& Head() const { return ui["heroHead"].As<HeroHead>(); }
  void ShowTip(const Node& host = {}) override { Head().ShowTip(host); }
};

/// Of a leader or a guardian beast.
template <class Plain>
class PortraitWithHealth : public HeadWithHealth {
 public:
  using Inner = Plain;

  void Init(const decltype(Plain::unit)& unit, HealthIn mode) {
    Head().Init(unit);
    if (unit) ShowHealth(CarriedHealth::Of(*unit->info.attr, mode));
  }

  virtual Plain& Head() const = 0;
  void ShowTip(const Node& host = {}) override { Head().ShowTip(host); }
};

class LeaderHead_Expedition : public PortraitWithHealth<LeaderHead> {
 public:
  static constexpr std::string_view item = "ui://ExpeditionWindow/LeaderHead_Expedition";

  LeaderHead& Head() const override { return ui["leaderHead"].As<LeaderHead>(); }
};

class GodbeastHead_Expedition : public PortraitWithHealth<GodbeastHead> {
 public:
  static constexpr std::string_view item = "ui://ExpeditionWindow/GodbeastHead_Expedition";

  GodbeastHead& Head() const override { return ui["godbeastHead"].As<GodbeastHead>(); }
};

class MonsterHead_Expedition : public HeadWithHealth {
 public:
  static constexpr std::string_view item = "ui://ExpeditionWindow/MonsterHead_Expedition";

  /// `curHp` is as the server keeps it; `stars` and `lv` are as for the plain head.
  void Init(const HeroMainTableData* row, const EnemyPropertyData* property, int64_t curHp, int stars = -1,
            int lv = -1);

  MonsterHead& Head() const { return ui["monsterHead"].As<MonsterHead>(); }
  void ShowTip(const Node& host = {}) override;
};

}  // namespace vextor
