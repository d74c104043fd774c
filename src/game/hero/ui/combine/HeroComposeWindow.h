// The page that shows all that a top recipe takes, down to the materials of its materials.
#pragma once

#include "framework/windows/PageWindow.h"

namespace vextor {

struct HeroCombineTableData;

class HeroComposeWindow : public PageWindow {
  void OnInit() override;
  void InitData(const EventArgs& args) override;

  void OnSelectHero(const HeroCombineTableData& recipe);
};

}  // namespace vextor
