// What the heroes' windows are opened with.
#pragma once

#include <memory>
#include <string>

namespace vextor {

class HeroBase;

enum class HeroDevelopStepTwoType { LevelUp = 1, StarUp = 2, SkillUp = 3, Null = 4 };
enum class HeroDeveloperWindowJumpType { Null = 0, ClearEquip = 1 };

struct HeroDevelopWindowArgs {
  static constexpr int develop = 1, detail = 2, equip = 3;

  int functionId = 0;
  int heroGroupId = 0;
  HeroDevelopStepTwoType heroDevelopStepTwo = HeroDevelopStepTwoType::Null;
  HeroDeveloperWindowJumpType jumpType = HeroDeveloperWindowJumpType::Null;
};

/// Of the comments on a hero.
struct HeroStrategyArgs {
  int heroID = 0;
  std::shared_ptr<HeroBase> heroBase;  ///< null unless it is the player's own
  std::string from;                    ///< the name of the window that opens them
};

void GetHeroComment(int id, std::shared_ptr<HeroBase> heroBase, std::string fromWindow);

}  // namespace vextor
