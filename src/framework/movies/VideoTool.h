// Plays the clips that travel in bundles, "Video/<name>.mp4", one at a time and with a volume of their own.
#pragma once

#include "engine/movie/Movie.h"

namespace vextor {

class VideoTool : public Single<VideoTool> {
 public:
  VideoTool() = default;
  ~VideoTool() { Stop(); }

  /// Null, and no change, if there is no such clip. `end` runs when it has ended or is skipped, and may open the next.
  std::shared_ptr<Movie> PrepareVideo(std::string_view videoName, Action end);
  std::shared_ptr<Movie> PlayVideo(std::string_view videoName, Action end);
  /// Plays the current clip, whatever its name; only without one, this one.
  std::shared_ptr<Movie> PlayPreparedVideo(std::string_view videoName, Action end);
  /// The file "<name>.mp4" of the package folder, in silence.
  std::shared_ptr<Movie> PlayVideoAtPath(std::string_view videoName, Action end);

  void Play();
  void Pause();
  /// Both release the clip; End then runs the end callback.
  void Stop();
  void End();

  void EnableSound(bool on);
  void SetSoundVolume(float volume);

  /// Seconds; 0 unless a clip is playing.
  double progress() const { return clip_ ? clip_->Progress() : 0; }
  double length() const { return clip_ ? clip_->Length() : 0; }

 private:
  enum class Sound { Heard, Silenced };

  void Open(std::shared_ptr<Movie> clip, Action end, Sound sound);
  void ApplyVolume() const;

  std::shared_ptr<Movie> clip_;
  Action endAct_;
  Sound clipSound_ = Sound::Heard;
  bool soundOn_ = true;
  float volume_ = 1;
  Subscription ending_;
};

}  // namespace vextor
