// An enemy's head and its tip.
#pragma once

#include "game/unit/ui/UnitHead.h"
#include "game/unit/ui/UnitTip.h"

namespace vextor {

class MonsterHead : public UnitHead {
 public:
  static constexpr std::string_view item = "ui://CommonTools/MonsterHead";

  /// `stars` and `lv` take the place of the enemy's own, unless they are below 0. A missing row changes nothing.
  MonsterHead& Init(const HeroMainTableData* row, const EnemyPropertyData* enemy, int stars = -1, int lv = -1);

  bool MultSelect() const { return ui["multSelect"].Shown(); }
  void MultSelect(bool marked) { ui["multSelect"].Show(marked); }

  void ShowTip(const Node& host = {}) override;

  const HeroMainTableData* heroMain = nullptr;
  const EnemyPropertyData* property = nullptr;
};

class MonsterInfoUI : public OnePanel<MonsterInfoUI, UnitTip> {
 public:
  static constexpr std::string_view item = "ui://CommonTools/MonsterInfo";

  void Init(const HeroMainTableData& row, const EnemyPropertyData& enemy);
  BackKeyTurn Turn() const override { return BackKeyTurn::MonsterTip; }
};

}  // namespace vextor
