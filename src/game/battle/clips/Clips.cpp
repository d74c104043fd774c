#include "game/battle/clips/Clips.h"

#include "engine/scene/SceneAssets.h"
#include "framework/Client.h"

namespace vextor {

void AddBattleClips(Client& client) {
  client.Step(Phase::PreInit, [] {
    for (const auto add : {AddCameraClips, AddMediaClips, AddMoveClips, AddStageClips, AddStrikeClips})
      add(SceneAssets::Instance().clipKinds);
  });
}

}  // namespace vextor
