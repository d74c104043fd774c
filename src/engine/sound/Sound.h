// Clips and the sources that play them. Lengths and playing states follow the loop's real time, so that the game
// behaves the same with and without a loudspeaker.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/Result.h"
#include "engine/Single.h"

namespace vextor {

enum class Decoding {
  AtOnce,    ///< for short sounds, of which any number play together
  Streamed,  ///< for music: stays packed in memory, and only one plays at a time
};

/// An Ogg Vorbis, WAV or MP3 file, ready to play.
class AudioClip {
 public:
  static Result<std::shared_ptr<const AudioClip>> Load(std::string bytes, Decoding decoding);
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

enum class Playback { Once, Loop };

/// Plays one clip at a time, and falls silent when it is destroyed.
class AudioSource {
 public:
  AudioSource() = default;
  AudioSource(const AudioSource&) = delete;
  AudioSource& operator=(const AudioSource&) = delete;
  ~AudioSource() { Stop(); }

  /// From the beginning, in place of what was playing. No clip is silence.
  void Play(std::shared_ptr<const AudioClip> clip, Playback playback = Playback::Once);

  /// The clip stays.
  void Stop();
  void Clear() { Play(nullptr); }
  bool Playing() const;

  const std::shared_ptr<const AudioClip>& Clip() const { return clip_; }

  /// From 0 to 1.
  float Volume() const { return volume_; }
  void Volume(float volume);

 private:
  std::shared_ptr<const AudioClip> clip_;
  float volume_ = 1;
  double endsAt_ = 0;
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

  Loudspeaker loudspeaker_;
  bool open_ = false;
  std::vector<const AudioSource*> channels_;  // who plays on each; null when it is free
  const AudioSource* streaming_ = nullptr;
};

}  // namespace vextor
