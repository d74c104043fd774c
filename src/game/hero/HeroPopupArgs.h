// What the popups of skins, of awakening and of its materials are opened with.
#pragma once

#include <memory>
#include <string>

#include "game/hero/HeroEnums.h"

namespace vextor {

class HeroBase;

enum class FormSysEnum { HeroDevelop = 0, LeaderDevelop = 1, GodBeastDevelop = 2, Shop = 3 };

/// Of HeroFashionWindow. Over a development page it draws no hero: the page does, at the event On_Change_HeroFashion.
/// It ends with On_Exit_HeroFashionWin, which has an argument if the player is on the way to the shop.
struct HeroFashionArgs {
  HeroTypeEnum heroType = HERO_TYPE_NONE;
  FormSysEnum from = FormSysEnum::HeroDevelop;
  std::shared_ptr<HeroBase> heroBase;  ///< from a development page
  int fasionId = 0;                    ///< the skin to select first
  int heroGroup = 0;                   ///< from the shop
  bool hasPrevious = true;             ///< the hero page has another hero to step to: On_Change_HeroInFashionWin
  bool hasNext = true;
};

/// Of SynthesisWindow, which also opens without.
struct SynthesisArgs {
  int itemId = 0;
  int64_t missing = 0;
};

// These two post Refresh_Hero_Awake_End once, however the player closes them.
struct AwakeShowArgs {
  int heroId = 0;  ///< the awakened form
  int star = 0;
};
struct AwakePromptArgs {
  std::string title, value;
  int heroId = 0;
  int colorQuality = 0;
  int step = 0;
};

struct AwakeFashionArgs {
  int heroId = 0;  ///< either form
};

}  // namespace vextor
