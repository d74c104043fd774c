// Plays one timeline at a time for its object, in game time.
#pragma once

#include "engine/scene/Playback.h"
#include "engine/scene/SceneObject.h"

namespace vextor {

struct Timeline;

/// However long a frame is, each clip that it passes is started, gets a frame and is stopped, in the order of time.
/// Clips may call the player.
class TimelinePlayer : public SceneComponent {
 public:
  using SceneComponent::SceneComponent;

  /// Stops what plays and builds the clips, the earliest last, so that what it prepares stands. The first of them start
  /// with the next update.
  void Play(const Timeline& timeline, Playback playback = Playback::Once);

  /// Stops the running clips, and calls what AtEnd has kept.
  void Stop();

  /// For a clip that switches something for longer than it lasts: `back` is called when the play ends, however it ends,
  /// and at once by a clip that ends with it.
  /// It replaces what was kept under that name, so a later clip that switches back by itself leaves an empty one.
  void AtEnd(std::string what, Action back);
  /// Whether one is kept under that name. While clips are built, only the later ones can have done so.
  bool HasAtEnd(const std::string& what) const;

  bool Playing() const { return run_ != nullptr; }

  /// Seconds into the timeline; 0 when none plays.
  double Time() const;

  /// Jumps. The clips that lie wholly between are left out; the others start or stop with the next update.
  void SetTime(double seconds);

  void Update() override;
  void End() override { Stop(); }

 private:
  struct Run;

  bool Pass(const std::shared_ptr<Run>& run, double until);

  std::shared_ptr<Run> run_;
};

/// The fields of the component "Director" in a template.
struct DirectorSetup {
  std::string timeline;  ///< an asset path
  Playback playback = Playback::Once;
};

/// Plays its object's own timeline when the object is made, and whenever it is restarted.
class Director : public TimelinePlayer {
 public:
  Director(SceneObject& object, const DirectorSetup& setup);

  void Restart() override;

 private:
  const std::shared_ptr<const Timeline> timeline_;
  const Playback playback_;
};

}  // namespace vextor
