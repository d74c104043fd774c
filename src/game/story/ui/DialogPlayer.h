// Speaks the lines of a dialog on a stage: the speaker and their entrance, the frame or an aside, the text and its
// voice. It knows no window. The stage's nodes are those of the item StoryDialogWindow/DialogStage.
#pragma once

#include "game/story/StoryTables.h"
#include "game/story/ui/DialogSpeaker.h"

namespace vextor {

/// What differs between those who play dialogs. The defaults are the story's.
struct DialogManner {
  static constexpr DialogManner Biography() { return {.letterSeconds = 0.1f, .inCostume = true}; }
  static constexpr DialogManner Guide() { return {.byHand = true}; }

  float letterSeconds = 0.05f;  ///< of typing; automatic play waits twice as long for each letter
  bool inCostume = false;       ///< figures wear their character's `fashionid`
  bool byHand = false;          ///< no clock and fewer effects, but a line may fade away
};

class DialogPlayer {
 public:
  explicit DialogPlayer(const Node& stage, DialogManner manner = {});

  /// `end` runs once, when the player has gone past the last line; for a dialog without lines, in the next frame.
  void Play(RowSpan<StoryData> lines, Action end);
  /// Shows one line whole, and no tap leads on from it.
  void Hold(const StoryData& line);
  /// Leaves the line on the stage, whole and silent, and forgets the dialog.
  void Stop();
  /// The same, and the stage is empty.
  void Clear();
  /// The same, and lets go of the speaker's figure and picture.
  void Release();

  /// The button that switches automatic play, which is a setting of the device.
  void BindAutoPlay(const Node& button);

  /// Null before the first line and after the last.
  const StoryData* Line() const { return next_ > 0 && next_ <= lines_.size() ? lines_[next_ - 1] : nullptr; }

  bool paused = false;  ///< while the scene changes: the clock waits, and nothing leads on
  /// Whether the player listens. Meanwhile the clock waits too.
  std::function<bool()> heard = [] { return true; };
  std::function<void(const StoryData&, float voiceSeconds)> lineShown;

 private:
  void OnTap();
  void OnNextDialog();
  void ShowNext();
  float ShowDialog(const StoryData& line);
  float Reveal(const StoryData& line, float voiceSeconds);
  bool SkipTextAni();
  void OnShowNextDialogTip() const;
  void CloseCurDialog();
  Node Aside();
  Routine WaitSay(float seconds);

  const Node ui_;
  const DialogManner manner_;
  DialogSpeaker speaker_;
  Node text_, aside_;
  RowSpan<StoryData> lines_;
  size_t next_ = 0;
  Action end_;
  bool autoPlay_ = false;
  Tween fade_;
  RoutineHandle typing_, waiting_;
  Lifetime whileSpoken_;
};

}  // namespace vextor
