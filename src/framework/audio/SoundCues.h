// Sounds that belong to an object of a scene or a page. They are plain records, read from the object's template
// ("components"); a `Sounding` hands them a lifetime that lasts while the object is shown.
#pragma once

#include "engine/scene/SceneObject.h"
#include "engine/time/Loop.h"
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
  void OnShown(Lifetime& shown) const;

  bool isDefaultPlay = true;
  std::string BGM;
};

/// When a cue is played.
enum class CueStart { WhenShown, WhenTold };

/// The component that holds a cue.
template <class Cue, auto play, CueStart start = CueStart::WhenShown>
class Sounding : public SceneComponent {
 public:
  Sounding(SceneObject& object, Cue cue)
      : SceneComponent(object),
        cue(std::move(cue)),
        watching_(Loop::Instance().On(FrameStep::Late, [this] { Watch(); })) {}

  void Play() {
    if (object.ActiveInScene()) (cue.*play)(whileShown_);
  }

  Cue cue;

 private:
  void Watch() {
    const bool shown = object.ActiveInScene(), before = std::exchange(shown_, shown);
    if (!shown) whileShown_.End();
    if (!before && start == CueStart::WhenShown) Play();
  }

  bool shown_ = false;
  Lifetime whileShown_;
  Subscription watching_;
};

/// Lets templates name "AudioEffectController", "AutoPlaySound", "AutoPlaySoundEffect" and "PlayBGM".
void AddSoundComponents();

/// Plays the "AutoPlaySound" of the object and of all below it: an effect of a battle has started.
void PlayAllSounds(SceneObject& object);

/// What the clip "PlayVoice" of a timeline does.
void PlayCharacterVoice(const std::string& name);

}  // namespace vextor
