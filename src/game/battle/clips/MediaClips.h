// The clips that bring animations, effects, sounds and movies into a skill.
#pragma once

#include "framework/audio/AudioManager.h"
#include "game/battle/clips/Clips.h"

namespace vextor {

struct PlaySound {
  void Start(const ClipContext& clip) const;

  std::vector<std::string> musicNameList;
  std::vector<int> random;  ///< their weights
  bool isLoop = false;
  float volumeFactor = 1;
  AudioType audioType = AudioType::SkillSound;
  bool deleteOnJumpMovie = false;
};

/// A spoken line at a moment of an animation. The battle's speed does not hurry it.
struct PlayVoice {
  void Start(const ClipContext& clip) const;

  std::string name;
};

struct CreateObjPlayableAsset {
  std::string objPrefeb;  ///< a skill effect
};

/// Shows an effect on the fighter while it lasts.
struct CreateObjPlayable : CreateObjPlayableAsset {
  void Start(const ClipContext& clip);
  void Stop(const ClipContext&) const { copy.Destroy(); }

  ObjectRef copy;
};

/// Has the battle screen show the hero's large figure while it lasts.
struct BattleUISpine {
  void Start(const ClipContext& clip) const;
  void Stop(const ClipContext& clip) const;

  bool isHideOtherAvater = true;  ///< the skill's targets are hidden meanwhile
};

}  // namespace vextor
