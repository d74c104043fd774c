#include "framework/audio/SoundCues.h"

#include "engine/Random.h"

namespace vextor {
namespace {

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

void PlayBGM::OnShown() const {
  if (isDefaultPlay) AudioManager::Instance().PlayMusic(BGM);
}

void PlayCharacterVoice(const std::string& name) {
  AudioManager::Instance().PlayEffect(name, {.audioType = AudioType::CharacterVoice});
}

}  // namespace vextor
