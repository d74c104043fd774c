/*
 * Plays one roll on the board as a chain of routines. ProcessTouchCells walks the thrown points,
 * then takes the touches in order; a touch may move the piece on through its gate or event, so the
 * next one begins where this one ended. Words and reward popups hold the walk until they are
 * closed. The routines refer to roll_ and to the view, so the BoardWalk and its BoardView must
 * both live until the walk ends.
 */
#include "game/boardgame/ui/BoardWalk.h"

#include "engine/LogSystem.h"
#include "framework/audio/AudioManager.h"
#include "framework/windows/UIManager.h"
#include "game/boardgame/ui/BoardView.h"
#include "game/rewards/RewardPopups.h"

namespace vextor {
namespace {

constexpr int words_forward = 4902000, words_back = 4902001, words_trans = 4902002, words_lightmark = 4902003;

/// However its popup is closed, and also if it opens none.
Wait RewardSeen(const rewardsdata& reward) {
  ShowRewardWarning(reward);
  return Until([] { return !Windows().IsEnforceWindowOpen(EnforceWindowPage::RewardWarningWindow); });
}

std::string_view StayingEventName(MonopolyEventType type) {
  switch (type) {
    case MET_GetWoodDice: return "MET_GetWoodDice";
    case MET_GetJadeDice: return "MET_GetJadeDice";
    case MET_GetMaterial: return "MET_GetMaterial";
    case MET_Transfr: return "MET_Transfr";
    default: return "MET_LightRandomLandMark";
  }
}

}  // namespace

BoardWalk::BoardWalk(BoardView& board, Node page, MonopolyStepArgs roll)
    : board_(board), page_(std::move(page)), roll_(std::move(roll)) {
  // The positions index the view's blocks and cells unchecked later on, so strays go now.
  std::erase_if(roll_.touchCells, [&](const MTouchCell& touch) { return touch.idx < 0 || touch.idx >= board.Count(); });
}

Routine BoardWalk::ProcessTouchCells() {
  co_await StepByStep(roll_.dicepoint, Heading::Forward);
  const std::vector<MTouchCell>& touches = roll_.touchCells;
  for (size_t i = 0; i < touches.size(); ++i) {
    const MTouchCell* next = i + 1 < touches.size() ? &touches[i + 1] : nullptr;
    co_await Touch(touches[i], next);
  }
  // If the played moves lead elsewhere, the server's position wins.
  if (board_.Position() == roll_.currentIndex) co_return;
  LogSystem::Error("Wrong move >>>>>>>>>>>> frontCurrentIndex:{0},finalindex {1}", board_.Position(),
                   roll_.currentIndex);
  board_.StandOn(board_.Wrap(roll_.currentIndex));
}

Routine BoardWalk::Touch(const MTouchCell& touch, const MTouchCell* next) {
  const int position = touch.idx;
  const bool isGate = board_.RowAt(position).eventType == CellType::Transfer, rewards = touch.reward.Has();
  // A gate leads to the cell of the following touch; without one the piece stays where it is.
  if (isGate && next) {
    co_await ShowMyWords(touch);
    co_await board_.Transfer(*next->idx, BoardView::Gate::BlackHole);
  }
  if (touch.event.Has()) {
    // With rewards the words wait for the reward branch, or they would appear twice.
    if (!rewards) co_await ShowMyWords(touch);
    co_await FollowEvent(*touch.event, next);
  }
  // PassStart has shown this reward already; the touch still counts below.
  const bool seenOnTheWay = position == 0 && startPassed_;
  if (rewards && !seenOnTheWay) {
    co_await ShowMyWords(touch);
    co_await RewardSeen(*touch.reward);
  }

  // Comes first because RefreshCell and LightLandmark read the counter.
  board_.CountTouch(position);
  const bool lights = board_.IsUnlitLandmark(position);
  if (lights) co_await ShowMyWords(touch);
  board_.RefreshCell(position);
  if (lights) co_await board_.LightLandmark(position);
  board_.RefreshBox();

  // No face for a gate that was passed through, nor for a start dealt with on the way.
  if (isGate ? next != nullptr : seenOnTheWay) co_return;
  const bool gained = rewards || (!isGate && (lights || touch.event->type == MET_LightRandomLandMark));
  board_.ShowExpression(gained ? BoardView::Mood::Gained : BoardView::Mood::EmptyHanded);
}

Routine BoardWalk::FollowEvent(const MEvent& event, const MTouchCell* next) {
  const MonopolyEventType type{*event.type};
  if (type == MET_Forward || type == MET_Back) {
    // Without params there are no steps, and StepByStep only settles the piece.
    const int steps = event.params.empty() ? 0 : event.params.front();
    const Heading heading = type == MET_Forward ? Heading::Forward : Heading::Back;
    co_await StepByStep(steps, heading);
  } else if (type == MET_Transfr && next) {
    co_await board_.Transfer(*next->idx, BoardView::Gate::Event);
  } else {
    LogSystem::Debug(">> type is:{0}", StayingEventName(type));
  }
}

/// Whole rounds of the board are left out.
Routine BoardWalk::StepByStep(int steps, Heading heading) {
  // With 30 blocks, 32 steps become 2 hops and 30 become none.
  for (int left = board_.Wrap(steps); left > 0; --left) {
    co_await board_.Hop(board_.Wrap(board_.Position() + static_cast<int>(heading)));
    // left > 1 means that the piece goes on past the start. From 28 of 30 blocks, 4 steps reach 0
    // with left at 3 and show its rewards now; 2 steps reach it with left at 1, and Touch shows
    // them.
    if (board_.Position() == 0 && left > 1 && !startPassed_) co_await PassStart();
  }
  board_.Settle();
  co_await Seconds(0.3);
}

Routine BoardWalk::PassStart() {
  // Holds for the rest of the walk, so a second pass shows nothing and Touch leaves these rewards
  // out.
  startPassed_ = true;
  for (const MTouchCell& touch : roll_.touchCells) {
    if (touch.idx != 0 || !touch.reward.Has()) continue;
    board_.Settle();
    co_await ShowMyWords(touch);
    co_await Seconds(0.5);
    co_await RewardSeen(*touch.reward);
    board_.ShowExpression(BoardView::Mood::Gained);
  }
}

Routine BoardWalk::ShowMyWords(const MTouchCell& touch) {
  const Node mask = page_["touch"].Show();
  AudioManager::Instance().PlayUIEffectVoic("UIMonopolyDialog");
  page_.Page("event", "open")["cmptEvent/text"].Text(WordsOf(touch));
  while (mask.Shown()) co_await NextFrame();
  page_.Page("event", "close");
}

std::string BoardWalk::WordsOf(const MTouchCell& touch) const {
  // These four events speak before the cell does; for the others the row's des is used, and 0
  // there gives an empty bubble.
  switch (*touch.event->type) {
    case MET_Forward: return LocalizedDataTool::GetString(words_forward);
    case MET_Back: return LocalizedDataTool::GetString(words_back);
    case MET_Transfr: return LocalizedDataTool::GetString(words_trans);
    case MET_LightRandomLandMark: return LocalizedDataTool::GetString(words_lightmark);
    default: break;
  }
  if (const TextId words = board_.RowAt(touch.idx).des) return LocalizedDataTool::GetString(words);
  LogSystem::Debug("No des");
  return "";
}

}  // namespace vextor
