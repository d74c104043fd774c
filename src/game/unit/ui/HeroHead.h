// A hero's head with its stars, level and quality, and the two forms of it that the development pages list.
#pragma once

#include "game/unit/NormalHero.h"
#include "game/unit/ui/UnitHead.h"

namespace vextor {

class HeroHead : public UnitHead {
 public:
  static constexpr std::string_view item = "ui://CommonTools/HeroHead";

  /// Null gives an empty frame. With `usefashion`, a hero who wears a skin shows its full picture.
  HeroHead& Init(std::shared_ptr<NormalHero> owned, bool usefashion = false);
  /// A hero that nobody owns, and that has no tip.
  void Init(const HeroMainTableData* row, int level, int star, int fashionId = 0);
  /// The same without a level.
  void Init(std::string_view heroIcon, int star, int quality, bool isAwake);

  /// Shows the health bar; `hp` is as the server keeps it (CarriedHealth).
  void SetHp(double max, double hp);

  bool MultSelect() const { return ui["multSelect"].Shown(); }
  void MultSelect(bool marked) { ui["multSelect"].Show(marked); }
  bool SelectImg() const { return ui["Selected2"].Shown(); }
  void SelectImg(bool marked) { ui["Selected2"].Show(marked); }
  void OpenSelection() { ui.Page("selection", 1); }

  void ShowTip(const Node& host = {}) override { ShowHeroTip(host, /*isSimple=*/false); }
  /// The simple form is for another player's hero.
  void ShowHeroTip(const Node& host, bool isSimple);

  std::shared_ptr<NormalHero> hero;

 private:
  void Show(const std::optional<UnitLook>& look);
  void ShowLevel(bool shown);
};

/// A wearer in the equipment bag. It shows no skin.
class HeroIcon : public Widget {
 public:
  static constexpr std::string_view item = "ui://EquipmentWindow/HeroIcon";

  void Init(std::shared_ptr<NormalHero> owned);

  std::shared_ptr<NormalHero> hero;
};

/// A head with the marks of the lists from which heroes are picked.
class HeroDevelopHead : public UnitHead {
 public:
  static constexpr std::string_view item = "ui://HeroDevelopWindow/HeroDevelopHead";

  HeroDevelopHead& Init(std::shared_ptr<NormalHero> owned, bool isNew = false);

  HeroHead& Head() const { return ui["heroHead"].As<HeroHead>(); }
  const std::shared_ptr<NormalHero>& Hero() const { return Head().hero; }
  bool IsAssistHero() const { return Hero() && Hero()->IsAssistHero(); }

  bool IsNew() const { return ui["new"].Shown(); }
  void IsNew(bool isNew);
  void SetHeadSelec(bool selected);

  void ShowTip(const Node& host = {}) override { Head().ShowTip(host); }
};

}  // namespace vextor
