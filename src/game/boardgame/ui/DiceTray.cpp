/*
 * Shows the two dice and plays their throws. PickUp takes a die from its button; for the wooden
 * one LuckyDrop does so itself, then starts Roll and swings the luck bar until a click. Roll keeps
 * the die turning on its own until Land brings the face. Land ends in Reset, which puts both dice
 * back and can also cut a throw short.
 */
#include "game/boardgame/ui/DiceTray.h"

#include "engine/Random.h"
#include "engine/scene/Figure.h"
#include "framework/audio/AudioManager.h"
#include "framework/resources/AssetPath.h"
#include "framework/tables/ConstantDataTool.h"
#include "game/bag/ServerBagData.h"
#include "game/player/ServerDataManager.h"

namespace vextor {
namespace {

struct DieLook {
  DiceId id;
  std::string_view button, figure, leaving;
};
constexpr DieLook dieLooks[] = {{WoodDiceId, "diceNormal", "UINormalDice", "diceUp"},
                                {JadeDiceId, "diceSenior", "UIControlDice", "xiaoshi"}};

// die must be one of the two ids in dieLooks, because the result of find is dereferenced as it is.
const DieLook& LookOfDie(DiceId die) { return *std::ranges::find(dieLooks, die, &DieLook::id); }

/// A new die in the holder, which plays that animation once.
std::shared_ptr<Figure> HostDie(const Node& holder, DiceId die, std::string_view animation) {
  const auto figure = std::make_shared<Figure>(AssetPath::UISpine(LookOfDie(die).figure));
  figure->Play(animation, Playback::Once);
  holder.Host(figure).Show();
  return figure;
}

void StopRollingSound() { AudioManager::Instance().StopLoopSound("UiVoice/UIMonopolyTurn"); }

}  // namespace

void DiceTray::Bind(const Node& page) {
  page_ = page;
  page["luckWindow/touch"].Click([this] { swinging_ = false; });
}

void DiceTray::Reset() {
  // Ended before the holder is cleared, so that Roll doesn't go on with a die that is gone.
  rolling_.End();
  StopRollingSound();
  page_.Page("luck", "close")["dicePoint"].Clear();
  for (const DieLook& die : dieLooks) HostDie(page_[die.button].Page("dice", "back")["point"], die.id, "a");
}

void DiceTray::RefreshDice() const {
  for (const DieLook& die : dieLooks) page_[die.button]["num"].Text(Mirror<ServerBagData>().GetItemCount(die.id));
}

void DiceTray::PickUp(DiceId die) const {
  const DieLook& look = LookOfDie(die);
  HostDie(page_[look.button].Page("dice", "out")["point"], die, look.leaving);
}

Routine DiceTray::LuckyDrop() {
  PickUp(WoodDiceId);
  AudioManager::Instance().PlayUIEffectVoic("UIMonopolyThrow");
  co_await Seconds(1);

  page_.Page("luck", "open");
  // Roll waits for a face; one left from the last throw would stop the die too early.
  face_.reset();
  rolling_.Run(Roll());
  AudioManager::Instance().PlayUIEffectVoic("UIMonopolyTurn", {.loop = true});
  co_await SwingLuckBar();
}

Routine DiceTray::Roll() {
  const std::shared_ptr<Figure> die = HostDie(page_["dicePoint"], WoodDiceId, "diceDown");
  co_await Seconds(0.5);
  die->Play("diceRotate");
  while (!face_) co_await NextFrame();
  die->Play(Format("result_{0}", *face_), Playback::Once);
  co_await Seconds(1);
  // HostDie shows the holder again for the next die.
  page_["dicePoint"].Hide();
}

/// Up to somewhere in its upper part, down to somewhere in its lower, each time at another speed.
Routine DiceTray::SwingLuckBar() {
  // A lucky_speed of 50 gives a pace of 1: the first rise runs at 3 a second, later swings at 2 to
  // 4.
  const float pace = ConstantDataTool::GetFloatVal("lucky_speed") * 0.02f;
  float fill = 0, target = 1, speed = 3 * pace;
  bool rising = true;
  for (swinging_ = true; swinging_;) {
    if (rising ? fill < target : fill > target) {
      fill += (rising ? speed : -speed) * Time::Delta();
    } else {
      rising = !rising;
      // The two ranges don't meet, so after each turn there is a way to go, at least from about
      // 0.6 to 0.4.
      target = rising ? Random::Range(0.6f, 1.f) : Random::Range(0.f, 0.4f);
      speed = Random::Range(2 * pace, 4 * pace);
    }
    page_["luckWindow/barLuck"].Value(fill);
    co_await NextFrame();
  }
}

Routine DiceTray::Land(DiceId die, int face) {
  StopRollingSound();
  AudioManager::Instance().PlayUIEffectVoic("UIMonopolyResult");
  if (die == WoodDiceId) {
    face_ = face;
    // A turning Roll sees the face in its next frame and shows it for 1 second; the wait outlasts
    // that, as Reset ends Roll.
    co_await Seconds(1.1);
  } else {
    const std::shared_ptr<Figure> figure = HostDie(page_["dicePoint"], die, Format("controlResult_{0}", face));
    co_await Seconds(1.3);
    figure->Play(Format("controLeave_{0}", face), Playback::Once);
    co_await Seconds(1);
  }
  Reset();
}

}  // namespace vextor
