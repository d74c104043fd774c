/*
 * Plays a movie through a short queue of decoded frames, which a coroutine fills and the main loop
 * empties by the clock. Prepare starts both sides: Decode, which opens and decodes in background
 * jobs, and Update, which runs at each Update step of the loop. They meet in `frames_`, `length_`
 * and `prepared_`, so the clock waits for the first batch or for a failed opening. Stop ends both
 * and resets that state, so that a later Play starts afresh.
 */
#include "engine/movie/Movie.h"

#include <fstream>
#include <sstream>

#include "engine/LogSystem.h"
#include "engine/draw/Canvas.h"
#include "engine/time/BackgroundJob.h"

namespace vextor {

std::shared_ptr<Movie> Movie::OfFile(const Path& file) {
  return OfSource(file.filename().string(), [file] { return std::make_unique<std::ifstream>(file, std::ios::binary); });
}

std::shared_ptr<Movie> Movie::OfSource(std::string name, MovieSource source) {
  return std::shared_ptr<Movie>(new Movie(std::move(name), std::move(source)));
}

std::shared_ptr<Movie> Movie::OfBytes(std::string name, std::string bytes) {
  return OfSource(std::move(name), [kept = std::make_shared<const std::string>(std::move(bytes))] {
    return std::make_unique<std::istringstream>(*kept);
  });
}

void Movie::ShowIn(const Node& holder) {
  holder_ = holder;
  holder.Pivot({0.5f, 0.5f}).Host(shared_from_this());
}

void Movie::Prepare() {
  if (std::exchange(opened_, true)) return;
  whileOpened_.Run(Decode());
  whileOpened_.Keep(Loop::Instance().On(FrameStep::Update, [this] { Update(); }));
}

void Movie::Play() {
  Prepare();
  playing_ = true;
}

void Movie::Pause(bool paused) {
  paused_ = paused;
  loudspeaker.Pause(paused);
}

void Movie::Stop() {
  whileOpened_.End();
  loudspeaker.Clear();
  sound_.reset();
  frames_.clear();
  elapsed_ = length_ = 0;
  opened_ = prepared_ = playing_ = begun_ = paused_ = false;
}

void Movie::Release() {
  Stop();
  picture_.reset();
  changed.Emit();
}

Routine Movie::Decode() {
  static constexpr size_t framesAtOnce = 3, framesAhead = 6;

  const auto open = [source = source_] { return MovieDecoder::Open(source); };
  const BackgroundJob opening(open);
  co_await opening.Finished();
  if (!opening.Outcome()) {
    LogSystem::Warn("The movie {0}: {1}", name_, opening.Outcome().error().reason);
    // Lets Update go on with a length of 0, so that a Play ends in its first step and `ended` is
    // told.
    prepared_ = true;
    co_return;
  }
  const std::shared_ptr<MovieDecoder> decoder = *opening.Outcome();
  length_ = decoder->Length();
  if (!decoder->sound.empty()) {
    if (auto clip = AudioClip::OfSamples(std::move(decoder->sound)))
      sound_ = std::make_shared<AudioClip>(*std::move(clip));
  }

  const auto next = [decoder] { return decoder->NextFrames(framesAtOnce); };
  double reached = 0;
  for (bool more = true; more;) {
    // At most five waiting frames call for three more, so the queue never holds more than eight.
    co_await Until([this] { return frames_.size() < framesAhead; });
    const BackgroundJob decoding(next);
    co_await decoding.Finished();
    for (const MovieFrame& frame : decoding.Outcome()) reached = frames_.emplace_back(frame).until;
    more = decoding.Outcome().size() == framesAtOnce;
    prepared_ = true;
  }
  length_ = std::max<double>(reached, sound_ ? sound_->Length() : 0);  // a file that is cut off claims more
}

void Movie::Update() {
  if (!prepared_) return;
  const bool running = playing_ && !paused_;
  // The step that starts the sound adds no time yet, so pictures and sound both begin at 0.
  if (running && begun_) elapsed_ += Time::Delta(TimeBase::Real);
  if (running && !std::exchange(begun_, true)) loudspeaker.Play(sound_);
  ShowDueFrame();
  if (!running || elapsed_ < length_) return;
  const auto self = shared_from_this();  // a listener may drop it
  Stop();
  ended.Emit();
}

void Movie::ShowDueFrame() {
  int due = 0;
  // With frames from 0, 0.04 and 0.08 and 0.09 seconds gone, all three leave the queue: the last
  // is shown and two count as dropped.
  for (; !frames_.empty() && frames_.front().from <= elapsed_; frames_.pop_front()) {
    picture_ = frames_.front().picture;
    ++due;
  }
  if (due == 0) return;
  dropped_ += due - 1;
  changed.Emit();
}

void Movie::Draw(const Canvas& canvas) const {
  if (picture_) canvas.Draw(*picture_, Bounds());
}

Rect Movie::Bounds() const {
  if (!picture_) return {};
  const Vec2 natural = picture_->Size(), room = holder_.Size();
  // A picture of 400 by 400 in a room of 200 by 100 is scaled by 0.25 to 100 by 100. A node
  // without a size leaves the natural size.
  const Vec2 size = room.x > 0 && room.y > 0 ? natural * std::min(room.x / natural.x, room.y / natural.y) : natural;
  return {-size.x / 2, -size.y / 2, size.x, size.y};
}

}  // namespace vextor
