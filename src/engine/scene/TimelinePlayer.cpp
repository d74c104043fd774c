#include "engine/scene/TimelinePlayer.h"

#include <map>
#include <utility>

#include "engine/scene/SceneAssets.h"
#include "engine/time/Loop.h"

namespace vextor {

struct TimelinePlayer::Run {
  struct Entry {
    double End() const { return clip.start + clip.length; }

    TimelineClip clip;
    bool due = true;  // to be started when its time has come
    bool running = false;
  };

  void Tell(Entry& entry, ClipEvent event) {
    entry.clip.Tell(event, {object, std::clamp(time - entry.clip.start, 0.0, entry.clip.length), entry.clip.length});
  }

  void StopClip(Entry& entry) {
    if (std::exchange(entry.running, false)) Tell(entry, ClipEvent::Stopped);
  }

  SceneObject& object;
  Playback playback;
  double length;
  std::vector<Entry> entries;  // by their starts
  double time = 0;
  int jumps = 0;
  std::map<std::string, Action> atEnd;
};

void TimelinePlayer::Play(const Timeline& timeline, Playback playback) {
  const auto run = std::make_shared<Run>(object, playback, timeline.Length());
  for (const TimelineClip& clip : timeline.clips) run->entries.push_back({clip});
  std::ranges::stable_sort(run->entries, {}, [](const Run::Entry& entry) { return entry.clip.start; });
  Stop();
  run_ = run;
  for (auto entry = run->entries.rbegin(); entry != run->entries.rend(); ++entry) {
    if (run_ == run) run->Tell(*entry, ClipEvent::Built);
  }
}

void TimelinePlayer::Stop() {
  const auto run = std::exchange(run_, nullptr);
  if (!run) return;
  for (Run::Entry& entry : run->entries) run->StopClip(entry);
  for (const auto& [what, back] : run->atEnd) {
    if (back) back();
  }
}

void TimelinePlayer::AtEnd(std::string what, Action back) {
  if (run_) {
    run_->atEnd[std::move(what)] = std::move(back);
  } else if (back) {
    back();
  }
}

bool TimelinePlayer::HasAtEnd(const std::string& what) const { return run_ && run_->atEnd[what]; }

double TimelinePlayer::Time() const { return run_ ? run_->time : 0; }

void TimelinePlayer::SetTime(double seconds) {
  if (!run_) return;
  run_->time = std::clamp(seconds, 0.0, run_->length);
  ++run_->jumps;
  for (Run::Entry& entry : run_->entries) entry.due = entry.End() > run_->time || entry.clip.start >= run_->time;
}

void TimelinePlayer::Update() {
  const auto run = run_;
  if (!run) return;
  const double until = run->time + vextor::Time::Delta();
  if (!Pass(run, std::min(until, run->length)) || until < run->length) return;
  if (run->playback == Playback::Once) return Stop();
  SetTime(0);
  if (run->length > 0) Pass(run, std::fmod(until, run->length));
}

/// False when a clip has turned the player elsewhere.
bool TimelinePlayer::Pass(const std::shared_ptr<Run>& run, double until) {
  const auto onCourse = [&, jumps = run->jumps] { return run_ == run && run->jumps == jumps; };
  run->time = until;
  for (Run::Entry& entry : run->entries) {
    if (entry.clip.start > until) break;
    if (std::exchange(entry.due, false) && !entry.running) {
      for (Run::Entry& earlier : std::span(run->entries.data(), &entry)) {
        if (onCourse() && earlier.End() <= entry.clip.start) run->StopClip(earlier);
      }
      if (!onCourse()) return false;
      entry.running = true;
      run->Tell(entry, ClipEvent::Started);
    }
    if (onCourse() && entry.running) run->Tell(entry, ClipEvent::Frame);
    if (!onCourse()) return false;
  }
  for (Run::Entry& entry : run->entries) {
    if (onCourse() && (entry.End() <= until || entry.clip.start > until)) run->StopClip(entry);
  }
  return onCourse();
}

Director::Director(SceneObject& object, const DirectorSetup& setup)
    : TimelinePlayer(object),
      timeline_(SceneAssets::Instance().timelines.Load(setup.timeline)),
      playback_(setup.playback) {
  Director::Restart();
}

void Director::Restart() {
  if (timeline_) Play(*timeline_, playback_);
}

}  // namespace vextor
