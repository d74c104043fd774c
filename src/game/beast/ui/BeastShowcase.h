// The beast in the middle of its page, and how it is framed while a part or the cores are looked at.
#pragma once

#include "game/unit/ui/HeroStand.h"

namespace vextor {

class GodBeast;

class BeastShowcase {
 public:
  void Bind(const Node& holder);

  /// It enters, and speaks.
  void Show(const GodBeast& beast);
  void Clear() { stand_.Clear(); }

  // A framing is the object template "Prefab/<figure>_Equip1" ... or "_Core". Without one the beast stays as it is.
  void FramePart(int slot) const { Frame(Preset("Equip" + std::to_string(slot)), Motion::MoveAndZoom); }
  void FrameCores() const { Frame(Preset("Core"), Motion::MoveAndZoom); }
  void FrameBody() const { Frame(Preset("Core"), Motion::ZoomOnly); }
  void Rest() const;

 private:
  enum class Motion { MoveAndZoom, ZoomOnly };

  std::string Preset(const std::string& framing) const { return "Prefab/" + figure_ + "_" + framing + ".json"; }
  void Frame(const std::string& preset, Motion motion) const;

  HeroStand stand_;
  std::string figure_;
  Vec2 laidOutAt_, restPosition_, restScale_{1, 1};
  float facing_ = 1;  // -1: mirrored
};

}  // namespace vextor
