// Clips and the sources that play them. Lengths and playing states follow the loop's real time, so that the game
// behaves the same with and without a loudspeaker.
#pragma once

#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/Result.h"
#include "engine/Single.h"

namespace vextor {

/// An Ogg Vorbis, WAV or MP3 file, ready to play.
class AudioClip {
 public:
  /// For short sounds, of which any number play together.
  static Result<AudioClip> Decode(std::string_view bytes);

  /// For music: it stays packed in memory, and only one such clip is heard at a time.
  static Result<AudioClip> Stream(std::string_view bytes);

  /// Of stereo samples of 16 bits, `sampleRate` pairs a second.
  static Result<AudioClip> OfSamples(std::string pairs);
  static constexpr int sampleRate = 44100;

  AudioClip(AudioClip&&);
  ~AudioClip();

  /// In seconds.
  float Length() const { return length_; }

 private:
  friend class AudioSource;
  struct Samples;

  AudioClip(std::unique_ptr<Samples> samples, float length);

  std::unique_ptr<Samples> samples_;
  float length_;
};

using SharedClip = std::shared_ptr<const AudioClip>;

/// Plays one clip at a time, and falls silent when it is destroyed.
class AudioSource {
 public:
  AudioSource() = default;
  AudioSource(const AudioSource&) = delete;
  AudioSource& operator=(const AudioSource&) = delete;
  ~AudioSource() { Stop(); }

  /// From the beginning, in place of what was playing. No clip is silence.
  void Play(SharedClip clip) { Start(std::move(clip), 0); }
  void PlayLoop(SharedClip clip) { Start(std::move(clip), endless); }

  /// The clip stays.
  void Stop();
  void Clear() { Play(nullptr); }
  bool Playing() const;

  /// A paused clip still counts as playing.
  void Pause(bool paused);

  const SharedClip& Clip() const { return clip_; }

  /// From 0 to 1.
  float Volume() const { return volume_; }
  void Volume(float volume);

 private:
  static constexpr int endless = -1;

  void Start(SharedClip clip, int repeats);

  SharedClip clip_;
  float volume_ = 1;
  double endsAt_ = 0;
  std::optional<double> pausedAt_;
};

enum class Loudspeaker { Absent, Present };

/// The sound device. It is opened when the first clip is loaded; where that fails the game goes on in silence.
class Mixer : public Single<Mixer> {
 public:
  explicit Mixer(Loudspeaker loudspeaker) : loudspeaker_(loudspeaker) {}
  ~Mixer();

 private:
  friend class AudioClip;
  friend class AudioSource;

  Result<> Open();
  std::optional<int> ChannelOf(const AudioSource* source) const;
  int TakeChannel(const AudioSource* source);

  Loudspeaker loudspeaker_;
  bool open_ = false;
  std::vector<const AudioSource*> channels_;  // who plays on each; null when it is free
  const AudioSource* streaming_ = nullptr;
};

}  // namespace vextor
