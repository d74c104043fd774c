// The panels beside the beast: its attributes with the panel that feeds it, and its parts.
#pragma once

#include "engine/ui/Widget.h"

namespace vextor {

class GodBeast;
struct BeastSlot;

class BeastInfoPanel : public Widget {
 public:
  enum class Look { Plain, Feeding, TakenUp };  ///< TakenUp: small, to leave room for an open part

  void Show(const GodBeast& beast, Look look);
  void OnTap(const Action& toggleFeeding) const;

  /// The two buttons that carry the body's red dot.
  std::array<Node, 2> BodyButtons() const { return {Info()["upgradeButton"], Feeding()["UpgradeButton"]}; }

 private:
  Node Info() const { return ui["PropertiesInfo"]; }
  Node Feeding() const { return ui["SpiritAnimalUpgrade"]; }
  void ShowAttributes(const GodBeast& beast) const;
  void ShowFeeding(const GodBeast& beast) const;
};

/// At most one part is open; the others make room for its panel.
class BeastPartList : public Widget {
 public:
  /// `openSlot` is 0 while none is open. With one, the list moves up to `listPoint`.
  void Show(const GodBeast& beast, int openSlot, const Node& listPoint);

  /// The button that carries the red dot of that part.
  Node DotButton(int slot) const { return List()[slot - 1]["PartsInfo/dropdownButton"]; }

  std::function<void(int slot)> tapped;

 private:
  void OnInit() override { restPosition_ = List().Order(10).Position(); }
  Node List() const { return ui["PartsList/FixList"]; }
  void DrawPart(const Node& row, const BeastSlot& part, bool open) const;
  /// The rows below slide away as it grows.
  void Unfold(const Node& row);

  Vec2 restPosition_;
  int openSlot_ = 0;
  Lifetime unfolding_;
};

}  // namespace vextor
