#include "framework/audio/SoundCues.h"

#include "engine/Random.h"
#include "engine/scene/ComponentKinds.h"

namespace vextor {
namespace {

using ToldSound = Sounding<AutoPlaySound, &AutoPlaySound::PlayAll, CueStart::WhenTold>;

Routine PlayAgainAndAgain(std::string name, EffectOptions options) {
  while (const float length = AudioManager::Instance().PlayEffect(name, options)) co_await Seconds(length);
}

}  // namespace

void AudioEffectController::OnShown(Lifetime& shown) const {
  if (autoPlay) shown.After(delay, [cue = *this] { cue.PlayRandomly(); });
}

void AudioEffectController::PlayRandomly() const {
  if (!soundList.empty()) AudioManager::Instance().PlayEffect(soundList[Random::Range(1, defNum) % soundList.size()]);
}

void AutoPlaySound::PlayAll(Lifetime& shown) const {
  if (!isEnable) return;
  const int draw = Random::Range(0, random.empty() ? static_cast<int>(musicNameList.size()) : 100);
  const auto threshold = std::ranges::find_if(random, [draw](int percent) { return percent >= draw; });
  if (!random.empty() && threshold == random.end()) return;
  const size_t chosen = random.empty() ? draw : threshold - random.begin();
  if (chosen >= musicNameList.size()) return;

  const EffectOptions options{.volumeFactor = volumeFactor, .audioType = audioType};
  if (isLoop) {
    shown.Run(PlayAgainAndAgain(musicNameList[chosen], options));
  } else {
    AudioManager::Instance().PlayEffect(musicNameList[chosen], options);
  }
}

void PlayBGM::OnShown(Lifetime&) const {
  if (isDefaultPlay) AudioManager::Instance().PlayMusic(BGM);
}

void AddSoundComponents() {
  ComponentKinds& kinds = ComponentKinds::Instance();
  kinds.Add<Sounding<AudioEffectController, &AudioEffectController::OnShown>, AudioEffectController>(
      "AudioEffectController");
  kinds.Add<ToldSound, AutoPlaySound>("AutoPlaySound");
  kinds.Add<Sounding<AutoPlaySound, &AutoPlaySound::PlayAll>, AutoPlaySound>("AutoPlaySoundEffect");
  kinds.Add<Sounding<PlayBGM, &PlayBGM::OnShown>, PlayBGM>("PlayBGM");
}

void PlayAllSounds(SceneObject& object) {
  for (const auto& component : object.Components()) {
    if (auto* sound = dynamic_cast<ToldSound*>(component.get())) sound->Play();
  }
  for (const auto& child : object.Children()) PlayAllSounds(*child);
}

void PlayCharacterVoice(const std::string& name) {
  AudioManager::Instance().PlayEffect(name, {.audioType = AudioType::CharacterVoice});
}

}  // namespace vextor
