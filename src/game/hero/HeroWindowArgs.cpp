#include "game/hero/HeroWindowArgs.h"

#include "engine/LogSystem.h"
#include "framework/windows/UIManager.h"

namespace vextor {

void GetHeroComment(int id, std::shared_ptr<HeroBase> heroBase, std::string fromWindow) {
  if (id < 1) return LogSystem::Error("Hero ID is null: {0}", id);
  Windows().OpenEnforceWindow(EnforceWindowPage::HeroCommentWindow,
                              HeroStrategyArgs{id, std::move(heroBase), std::move(fromWindow)});
}

}  // namespace vextor
