// Sounds that belong to an object of a scene or a page. They are plain records, read from the object's file; the object
// hands them a lifetime that lasts while it is shown.
#pragma once

#include "framework/audio/AudioManager.h"

namespace vextor {

/// One of several sounds, a while after the object appears.
struct AudioEffectController {
  void OnShown(Lifetime& shown) const;
  void PlayRandomly() const;

  std::vector<std::string> soundList;
  float delay = 0;  ///< seconds
  bool autoPlay = true;
  int defNum = 100;  ///< the draw is from 1 up to this, counted round the list
};

/// One of several sounds by chance, once or again and again.
struct AutoPlaySound {
  void PlayAll(Lifetime& shown) const;

  bool isEnable = true;
  bool isLoop = false;
  std::vector<std::string> musicNameList;
  std::vector<int> random;  ///< per cent, added up: 30, 70, 100. Without any, all are equally likely
  float volumeFactor = 1;
  AudioType audioType = AudioType::HitSound;
};

/// The music of a scene.
struct PlayBGM {
  void OnShown() const;

  bool isDefaultPlay = true;
  std::string BGM;
};

/// For the events of a figure's animations.
void PlayCharacterVoice(const std::string& name);

}  // namespace vextor
