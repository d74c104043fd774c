#include "game/battle/clips/Clips.h"

#include "engine/scene/SceneAssets.h"
#include "engine/scene/TimelinePlayer.h"
#include "framework/Client.h"

namespace vextor {

void AtSkillEnd(const ClipContext& clip, std::string what, Action back) {
  Avatar* avatar = FighterOf(clip);  // a duel and an effect have timelines of their own, within the fighter's
  TimelinePlayer* skill =
      avatar && avatar->playableDirector.Playing() ? &avatar->playableDirector : clip.object.Get<TimelinePlayer>();
  if (skill) skill->AtEnd(std::move(what), std::move(back));
}

void AddBattleClips(Client& client) {
  client.Step(Phase::PreInit, [] {
    for (const auto add : {AddCameraClips, AddMediaClips, AddMoveClips, AddStageClips, AddStrikeClips})
      add(SceneAssets::Instance().clipKinds);
  });
}

}  // namespace vextor
