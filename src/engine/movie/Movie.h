// A movie with its sound. It is decoded beside the main thread and runs in real time, whatever the game's time scale.
//
//   const auto movie = Movie::OfFile(path);
//   movie->ShowIn(ui["screen"]);
//   movie->Play();
#pragma once

#include <deque>

#include "engine/draw/Drawable.h"
#include "engine/files/Files.h"
#include "engine/movie/MovieDecoder.h"
#include "engine/sound/Sound.h"
#include "engine/ui/Node.h"

namespace vextor {

class Movie : public Drawable, public std::enable_shared_from_this<Movie> {
 public:
  static std::shared_ptr<Movie> OfFile(const Path& file);
  /// `name` is for the log. The source is opened beside the main thread, more than once.
  static std::shared_ptr<Movie> OfSource(std::string name, MovieSource source);
  static std::shared_ptr<Movie> OfBytes(std::string name, std::string bytes);

  /// As large as fits into the node, in its middle.
  void ShowIn(const Node& holder);

  /// Reads the beginning and shows the first picture, so that Play starts without delay.
  void Prepare();
  /// From the beginning, unless it is playing.
  void Play();
  void Pause(bool paused);
  /// The picture stays, and `ended` is not told.
  void Stop();
  /// Stops and lets go of the picture too.
  void Release();

  /// From Play to the end or to Stop, also while it is paused.
  bool Playing() const { return playing_; }
  /// Seconds; 0 unless it is playing.
  double Progress() const { return elapsed_; }
  double Length() const { return playing_ && std::isfinite(length_) ? length_ : 0; }
  /// The pictures that came too late to be shown, since it was made.
  int DroppedFrames() const { return dropped_; }

  void Draw(const Canvas& canvas) const override;
  Rect Bounds() const override;

  /// Once for each Play that reaches the end, and never inside that call. A missing or broken movie ends too.
  Signal<> ended;
  AudioSource loudspeaker;

 private:
  Movie(std::string name, MovieSource source) : name_(std::move(name)), source_(std::move(source)) {}

  Routine Decode();
  void Update();
  void ShowDueFrame();

  std::string name_;
  MovieSource source_;
  Node holder_;
  std::shared_ptr<const Bitmap> picture_;
  std::deque<MovieFrame> frames_;  // decoded, and not yet due
  SharedClip sound_;
  double elapsed_ = 0, length_ = 0;
  int dropped_ = 0;
  bool opened_ = false, prepared_ = false, playing_ = false, begun_ = false, paused_ = false;
  Lifetime whileOpened_;
};

}  // namespace vextor
