// The tip of a hero: attributes, skills, equipment and suits.
#pragma once

#include "game/unit/NormalHero.h"
#include "game/unit/ui/UnitTip.h"

namespace vextor {

class HeroInfoUI : public OnePanel<HeroInfoUI, UnitTip> {
 public:
  static constexpr std::string_view item = "ui://CommonTools/HerorInfo";

  /// The simple form is for another player's hero, of whose equipment only its record tells.
  void Init(const std::shared_ptr<NormalHero>& hero, bool isSimple = false);

  void Close() override;
  BackKeyTurn Turn() const override { return BackKeyTurn::HeroTip; }

 private:
  void InitEquip(const NormalHero& hero);
  void InitSuits(const NormalHero& hero, bool isSimple) const;

  std::vector<Node> equipItemList_;
};

}  // namespace vextor
