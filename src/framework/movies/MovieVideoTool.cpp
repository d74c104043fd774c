#include "framework/movies/MovieVideoTool.h"

#include "framework/resources/ResourceLoader.h"

namespace vextor {

std::shared_ptr<Movie> MovieVideoTool::PrepareVideo(const std::string& videoName, Action end, MovieRelease release) {
  ReleaseMovieCtrl();
  const std::string file = Format("video/{0}.usm", ResourceLoader::ReplaceSpineName(videoName));
  movieCtrl_ = Movie::OfSource(file, ResourceLoader::GetVideo(file));
  endAct_ = std::move(end);
  release_ = release;
  whileCurrent_.Keep(movieCtrl_->ended.Connect([this] { Finish(); }));
  Prepare();
  return movieCtrl_;
}

std::shared_ptr<Movie> MovieVideoTool::PlayVideo(const std::string& videoName, Action end, MovieRelease release) {
  PrepareVideo(videoName, std::move(end), release)->Play();
  return movieCtrl_;
}

void MovieVideoTool::Prepare() {
  if (movieCtrl_) movieCtrl_->Prepare();
}

void MovieVideoTool::Play() {
  if (movieCtrl_) movieCtrl_->Play();
}

void MovieVideoTool::Pause() {
  if (movieCtrl_) movieCtrl_->Pause(true);
}

void MovieVideoTool::ContinuePlay() {
  if (movieCtrl_) movieCtrl_->Pause(false);
}

void MovieVideoTool::Stop() {
  constexpr double releaseDelay = 2;
  if (!movieCtrl_) return;
  movieCtrl_->Stop();
  if (release_ == MovieRelease::Never) return;
  endAct_ = nullptr;
  if (release_ == MovieRelease::AtOnce) return ReleaseMovieCtrl();
  whileCurrent_.After(releaseDelay, [this] { ReleaseMovieCtrl(); });
}

void MovieVideoTool::End() {
  if (release_ == MovieRelease::Delayed) release_ = MovieRelease::AtOnce;
  Finish();
}

void MovieVideoTool::Finish() {
  const Action end = endAct_;
  Stop();  // first, for the callback may open the next movie
  if (end) end();
}

void MovieVideoTool::ReleaseMovieCtrl() {
  whileCurrent_.End();
  endAct_ = nullptr;
  if (const auto movie = std::exchange(movieCtrl_, nullptr)) movie->Release();
}

}  // namespace vextor
