// Reads the pictures and the sound of a movie file. It may work on any thread, but on one at a time.
#pragma once

#include <functional>
#include <iosfwd>
#include <memory>

#include "engine/draw/Bitmap.h"

namespace vextor {

/// Opens the movie's bytes afresh at each call.
using MovieSource = std::function<std::unique_ptr<std::istream>()>;

struct MovieFrame {
  double from = 0, until = 0;  ///< seconds
  std::shared_ptr<const Bitmap> picture;
};

class MovieDecoder {
 public:
  /// The bytes tell their kind themselves: MP4, Matroska, WebM, Ogg, AVI or an MPEG stream.
  static Result<std::shared_ptr<MovieDecoder>> Open(const MovieSource& source);
  ~MovieDecoder();

  /// Seconds, as the file claims; infinite if it does not say.
  double Length() const;

  /// Fewer than `count` at the end, and where the file is cut off.
  std::vector<MovieFrame> NextFrames(size_t count);

  std::string sound;  ///< the whole first track, for AudioClip::OfSamples; empty if there is none

 private:
  struct Pictures;

  MovieDecoder();

  std::unique_ptr<Pictures> pictures_;
};

}  // namespace vextor
