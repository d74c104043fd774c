#include "game/battle/clips/Clips.h"

#include "engine/scene/SceneAssets.h"
#include "engine/scene/TimelinePlayer.h"
#include "framework/Client.h"
#include "game/battle/field/BattleHost.h"

namespace vextor {

TimelinePlayer* SkillOf(const ClipContext& clip) {
  Avatar* avatar = FighterOf(clip);  // a duel and an effect have timelines of their own, within the fighter's
  return avatar && avatar->playableDirector.Playing() ? &avatar->playableDirector : clip.object.Get<TimelinePlayer>();
}

void AtSkillEnd(const ClipContext& clip, std::string what, Action back) {
  if (TimelinePlayer* skill = SkillOf(clip)) skill->AtEnd(std::move(what), std::move(back));
}

void HideOthers(const ClipContext& clip) {
  BattleHost* host = BattleRoom::Find<BattleHost>();
  if (!host) return;
  host->HideOtherAvatar();
  AtSkillEnd(clip, "HideOthers", [] {
    if (BattleHost* now = BattleRoom::Find<BattleHost>()) now->ShowOtherAvatar();
  });
}

void ShowOthers(const ClipContext& clip) {
  if (BattleHost* host = BattleRoom::Find<BattleHost>()) host->ShowOtherAvatar();
  AtSkillEnd(clip, "HideOthers");
}

void AddBattleClips(Client& client) {
  client.Step(Phase::PreInit, [] {
    for (const auto add : {AddCameraClips, AddMediaClips, AddMoveClips, AddStageClips, AddStrikeClips})
      add(SceneAssets::Instance().clipKinds);
  });
}

}  // namespace vextor
