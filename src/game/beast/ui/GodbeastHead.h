// A guardian beast's head and icon.
#pragma once

#include "game/unit/GodBeast.h"
#include "game/unit/ui/UnitHead.h"

namespace vextor {

class GodbeastHead : public PortraitHeadOf<GodBeast> {
 public:
  static constexpr std::string_view item = "ui://CommonTools/GodbeastHead";

  void ShowTip(const Node& host = {}) override;
};

class GodbeastIconUI : public PortraitIcon {
 public:
  static constexpr std::string_view item = "ui://CommonTools/GodbeastIcon";

  GodbeastIconUI& Init(std::shared_ptr<GodBeast> beast) {
    godBeast = std::move(beast);
    ShowPortrait(godBeast.get());
    return *this;
  }
  void ShowTip(const Node& host = {}) override;

  std::shared_ptr<GodBeast> godBeast;
};

}  // namespace vextor
