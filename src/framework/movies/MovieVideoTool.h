// Plays the movies of the story, the draws and the battles, one at a time: the files "video/<name>.usm".
//
//   MovieVideoTool::Instance().PlayVideo("opening", life.Guard([this] { GoOn(); }))->ShowIn(ui["screen"]);
#pragma once

#include "engine/movie/Movie.h"

namespace vextor {

/// What becomes of a movie that has ended or was stopped.
enum class MovieRelease {
  AtOnce,
  Delayed,  ///< its last picture stays for two seconds of game time
  Never,    ///< it stays, with its end callback, to be played again
};

class MovieVideoTool : public Single<MovieVideoTool> {
 public:
  MovieVideoTool() = default;
  ~MovieVideoTool() { ReleaseMovieCtrl(); }

  /// In place of the current movie; never null. `end` runs when it has ended or is skipped, also for a movie that is
  /// missing, and may open the next.
  std::shared_ptr<Movie> PrepareVideo(const std::string& videoName, Action end,
                                      MovieRelease release = MovieRelease::AtOnce);
  std::shared_ptr<Movie> PlayVideo(const std::string& videoName, Action end,
                                   MovieRelease release = MovieRelease::AtOnce);

  // Without a current movie these do nothing.
  void Prepare();
  void Play();
  void Pause();
  void ContinuePlay();
  /// Without the end callback.
  void Stop();
  /// Skips to the end callback; a delayed release happens at once.
  void End();
  void ReleaseMovieCtrl();

  /// Seconds played; 0 unless a movie is playing.
  double progress() const { return movieCtrl_ ? movieCtrl_->Progress() : 0; }

 private:
  void Finish();

  std::shared_ptr<Movie> movieCtrl_;
  Action endAct_;
  MovieRelease release_ = MovieRelease::AtOnce;
  Lifetime whileCurrent_;
};

}  // namespace vextor
