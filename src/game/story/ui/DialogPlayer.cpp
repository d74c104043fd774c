/*
 * Steps through rows of dialog one at a time, with next_ counting the rows begun, so that the
 * current one is lines_[next_ - 1]. ShowNext clears the stage, lets ShowDialog set speaker, text
 * and voice, has Reveal bring the text in, and starts the clock of WaitSay unless the manner is by
 * hand. A tap, or that clock under automatic play, comes back through OnNextDialog. What runs for
 * a line hangs on whileSpoken_, which is ended before the next line begins.
 */
#include "game/story/ui/DialogPlayer.h"

#include "engine/Utf8.h"
#include "framework/GameEngine.h"
#include "framework/audio/AudioManager.h"
#include "framework/tables/ConstantDataTool.h"
#include "game/common/ui/SmallWidgets.h"

namespace vextor {
namespace {

enum TextMotion { textAtOnce = 0, textFades = 1, textIsTyped = 2 };
constexpr float textFadeSeconds = 0.5f;

// The table holds milliseconds; the cast before dividing keeps 1500 as 1.5 instead of 1.
float ConstantSeconds(std::string_view name) { return static_cast<float>(ConstantDataTool::GetIntVal(name)) / 1000; }

}  // namespace

DialogPlayer::DialogPlayer(const Node& stage, DialogManner manner)
    : ui_(stage), manner_(manner), speaker_(stage, manner.inCostume) {
  ui_["tap"].Click([this] { OnTap(); });
  CloseCurDialog();
}

void DialogPlayer::Play(RowSpan<StoryData> lines, Action end) {
  Clear();
  lines_ = lines;
  end_ = std::move(end);
  if (!lines.empty()) return ShowNext();
  LogSystem::Error("a dialog has no lines: {0}", ui_.Path());
  whileSpoken_.Run([this]() -> Routine {
    co_await NextFrame();
    while (paused) co_await NextFrame();
    ShowNext();
  });
}

void DialogPlayer::Hold(const StoryData& line) {
  Clear();
  ShowDialog(line);
}

void DialogPlayer::Stop() {
  // This comes first, for it needs the current line to finish a half-shown text, and the resets
  // below take that line away.
  SkipTextAni();
  // The audio manager is shared, so a player with no text on stage leaves its voice alone.
  if (text_) AudioManager::Instance().StopVoice();
  whileSpoken_.End();
  lines_ = {};
  next_ = 0;
  end_ = nullptr;
}

void DialogPlayer::Clear() {
  Stop();
  CloseCurDialog();
}

void DialogPlayer::Release() {
  Clear();
  speaker_.Release();
}

void DialogPlayer::BindAutoPlay(const Node& button) {
  autoPlay_ = GameEngine::Instance().clientData.autoPlayStory;
  button.Toggles().Select(autoPlay_).Click([this, button] {
    autoPlay_ = button.Selected();
    GameEngine::Instance().clientData.UpdateAutoPlayStory(autoPlay_);
    // If the wait is already over, nothing else would lead on; if it still runs, WaitSay reads the
    // new setting at its end.
    if (autoPlay_ && !waiting_.Running()) OnNextDialog();
  });
}

void DialogPlayer::OnTap() {
  // The first tap on a text still coming completes it, and it takes another to go on.
  if (!Line() || SkipTextAni()) return;
  if (!manner_.byHand || Line()->textAniOut != textFades) return OnNextDialog();
  ui_["tap"].Touchable(false);
  text_.Fade(0, textFadeSeconds).While(whileSpoken_.Token()).Then([this] { OnNextDialog(); });
}

void DialogPlayer::OnNextDialog() {
  if (paused || !Line()) return;
  SkipTextAni();
  AudioManager::Instance().StopVoice();
  whileSpoken_.End();
  ShowNext();
}

void DialogPlayer::ShowNext() {
  ++next_;
  const StoryData* line = Line();
  if (!line) {
    // end_ is emptied before the call, so it runs once and may itself start another dialog with
    // Play.
    if (const Action end = std::exchange(end_, nullptr)) end();
    return;
  }
  CloseCurDialog();
  const float voiceSeconds = ShowDialog(*line);
  const float seconds = Reveal(*line, voiceSeconds);
  if (!manner_.byHand) waiting_.Restart(whileSpoken_, WaitSay(seconds + ConstantSeconds("story_time_interval")));
  if (lineShown) lineShown(*line, voiceSeconds);
}

/// Answers the length of its voice.
float DialogPlayer::ShowDialog(const StoryData& line) {
  ui_.Page("align", line.align);
  if (line.character == 0) {
    text_ = Aside().Position({static_cast<float>(line.x), static_cast<float>(line.y)});
  } else {
    const StoryCharacter* character = Table<StoryDataSet>().GetStoryCharacter(line.character);
    if (character && manner_.byHand) {
      speaker_.EnterPlainly(*character, line);
    } else if (character) {
      speaker_.Enter(*character, line);
    }
    ui_["dialogBack"].Show().Icon(line.frame);
    ui_["frame"].Show();
    ui_["heroName"].Text(character ? character->name : "");
    text_ = ui_["dialog"];
  }
  // The node is reused, and a fade may have left it transparent.
  text_.Text(line.text).Alpha(1);
  AudioManager::Instance().PlayChatVoice(line.voice);
  return line.voice.empty() ? 0 : AudioManager::Instance().CurVoiceLength();
}

/// Answers how long the line takes to hear and to read.
float DialogPlayer::Reveal(const StoryData& line, float voiceSeconds) {
  const Action revealed = [this] { OnShowNextDialogTip(); };
  switch (line.textAniIn) {
    case textIsTyped:
      typing_.Restart(whileSpoken_, TypeOut(text_, manner_.letterSeconds, revealed));
      // At 0.05 s a letter, 40 letters and a voice of 3 s give max(3, 4) = 4 s. Code points are
      // counted, since one letter may take several bytes.
      return std::max(voiceSeconds, 2 * manner_.letterSeconds * static_cast<float>(ToCodePoints(line.text).size()));
    case textFades:
      fade_ = text_.Alpha(0).Fade(1, textFadeSeconds).While(whileSpoken_.Token()).Then(revealed);
      return std::max(voiceSeconds, textFadeSeconds);
    case textAtOnce: revealed(); return voiceSeconds > 0 ? voiceSeconds : ConstantSeconds("story_default_wait");
    default: return voiceSeconds;
  }
}

/// Tells whether the text was still coming.
bool DialogPlayer::SkipTextAni() {
  if (!Line() || !(fade_.Running() || typing_.Running())) return false;
  fade_.Kill();
  typing_.Stop();
  text_.Alpha(1).Reveal(std::numeric_limits<int>::max());
  OnShowNextDialogTip();
  return true;
}

void DialogPlayer::OnShowNextDialogTip() const { ui_["nextDialogTip"].Show(Line() && Line()->character != 0); }

void DialogPlayer::CloseCurDialog() {
  speaker_.Leave();
  // An empty text_ is how Stop knows that no line is on the stage.
  std::exchange(text_, {}).Text("");
  for (const char* part : {"dialogBack", "frame", "nextDialogTip"}) ui_[part].Hide();
  ui_["heroName"].Text("");
  ui_["tap"].Touchable(true);
}

Node DialogPlayer::Aside() {
  constexpr int childrenAbove = 2;
  if (!aside_) {
    // With seven children the aside goes in at 5, leaving the last two above it.
    const int place = std::max<int>(0, std::ssize(ui_.Children()) - childrenAbove);
    aside_ = ui_.Put(Node::Create(), place).Rename("aside").Size({500, 250}).Touchable(false);
    aside_.FontSize(30).Stroke({0, 0, 0}, 2);
  }
  return aside_;
}

Routine DialogPlayer::WaitSay(float seconds) {
  while (paused) co_await NextFrame();
  for (double left = seconds; left > 0; left -= heard() ? Time::Delta() : 0) co_await NextFrame();
  if (autoPlay_) OnNextDialog();
}

}  // namespace vextor
