#include "framework/movies/VideoTool.h"

#include "framework/resources/ResourceLoader.h"

namespace vextor {

std::shared_ptr<Movie> VideoTool::PrepareVideo(std::string_view videoName, Action end) {
  auto bytes = ResourceLoader::GetMovie(videoName);
  if (!bytes) return nullptr;
  Open(Movie::OfBytes(std::string(videoName), std::move(*bytes)), std::move(end), Sound::Heard);
  return clip_;
}

std::shared_ptr<Movie> VideoTool::PlayVideo(std::string_view videoName, Action end) {
  auto clip = PrepareVideo(videoName, std::move(end));
  if (clip) clip->Play();
  return clip;
}

std::shared_ptr<Movie> VideoTool::PlayPreparedVideo(std::string_view videoName, Action end) {
  if (!clip_) return PlayVideo(videoName, std::move(end));
  Play();
  return clip_;
}

std::shared_ptr<Movie> VideoTool::PlayVideoAtPath(std::string_view videoName, Action end) {
  const std::string file = Format("{0}.mp4", videoName);
  Open(Movie::OfFile(StaysInside(file) ? Files::Package() / file : Path()), std::move(end), Sound::Silenced);
  Play();
  return clip_;
}

void VideoTool::Open(std::shared_ptr<Movie> clip, Action end, Sound sound) {
  Stop();
  clip_ = std::move(clip);
  endAct_ = std::move(end);
  clipSound_ = sound;
  ending_ = clip_->ended.Connect([this] { End(); });
  ApplyVolume();
  clip_->Prepare();
}

void VideoTool::Play() {
  if (!clip_) return;
  clip_->Pause(false);
  clip_->Play();
}

void VideoTool::Pause() {
  if (clip_ && clip_->Playing()) clip_->Pause(true);
}

void VideoTool::Stop() {
  ending_.End();
  endAct_ = nullptr;
  if (const auto clip = std::exchange(clip_, nullptr)) clip->Release();
}

void VideoTool::End() {
  const Action end = endAct_;
  Stop();
  if (end) end();
}

void VideoTool::EnableSound(bool on) {
  soundOn_ = on;
  ApplyVolume();
}

void VideoTool::SetSoundVolume(float volume) {
  volume_ = volume;
  ApplyVolume();
}

void VideoTool::ApplyVolume() const {
  if (clip_) clip_->loudspeaker.Volume(soundOn_ && clipSound_ == Sound::Heard ? volume_ : 0);
}

}  // namespace vextor
