/*
 * Puts a figure or a picture at a mark of the stage and plays how it comes in. Enter places the
 * character first, because the entrance, the fade and the animations work on shown_ and figure_ as
 * CreateCharacter left them. Shaking, vanishing and giving way run as routines under
 * whileOnStage_, which Leave ends before it hides the parts. The Figure outlives Leave and is
 * loaded anew for the next speaker, until Release drops it.
 */
#include "game/story/ui/DialogSpeaker.h"

#include <numbers>

#include "engine/Text.h"
#include "engine/scene/Figure.h"
#include "framework/resources/AssetPath.h"
#include "framework/windows/UIManager.h"
#include "game/story/StoryTables.h"

namespace vextor {
namespace {

// These are values of characterAniIn in the table, and the number also makes the name of the stage
// animation, so they can't be renumbered.
enum SpeakerEntrance { outOfFire = 1, byAni2 = 2, shaking = 3, byAni4 = 4, shocked = 5, vanishing = 7, givingWay = 8 };

/// Puts the node back, also when the shaking is broken off.
struct RestingPlace {
  ~RestingPlace() { node.Position(position); }

  Node node;
  // This reads node, so node must stay declared above it: members are initialized in order of
  // declaration.
  Vec2 position = node.Position();
};

}  // namespace

DialogSpeaker::DialogSpeaker(const Node& stage, bool inCostume)
    : ui_(stage),
      figureHolder_(stage["herospine/heroSpine"]),
      picture_(stage["charpic/charpic"]),
      inCostume_(inCostume) {}

void DialogSpeaker::Enter(const StoryCharacter& character, const StoryData& line) {
  CreateCharacter(character, {line.align, line.x, line.y});
  MakeEntrance(line);
  if (line.characterAniIn == vanishing) whileOnStage_.Run(Vanish());
  if (line.characterAniIn == givingWay) whileOnStage_.Run(GiveWay(&line));
  PlayAnimations(line.spineAni);
}

void DialogSpeaker::EnterPlainly(const StoryCharacter& character, const StoryData& line) {
  CreateCharacter(character, {line.align, line.x, line.y});
  MakeEntrance(line);
  const int entrance = line.characterAniIn;
  const bool isChain = line.spineAni.find(',') != std::string::npos;
  if (isChain && (entrance == byAni2 || entrance == byAni4 || entrance == shocked)) PlayAnimations(line.spineAni);
}

void DialogSpeaker::Leave() {
  whileOnStage_.End();
  for (const Node& part : {figureHolder_, picture_, ui_["fire"], ui_["shock"]}) part.Hide();
  shown_ = {};
}

void DialogSpeaker::Release() {
  figureHolder_.Clear();
  figure_.reset();
  picture_.Icon("");
  Windows().textureManager.UnloadPath(UITextureManager::HeroPath);
}

void DialogSpeaker::CreateCharacter(const StoryCharacter& character, const DialogTarget& place) {
  if (!character.spine.empty()) {
    const std::string path = AssetPath::HeroUISpine(character.spine, inCostume_ ? character.fashionid : 0);
    if (!figure_) figureHolder_.Host(figure_ = std::make_shared<Figure>(path));
    figure_->Load(path);
    // An earlier entrance or vanishing may have left the reused figure transparent.
    figure_->SetTint({});
    if (figure_->Animation().empty()) figure_->Play("a");
    shown_ = figureHolder_;
  } else if (!character.pic.empty()) {
    UITextureManager& pictures = Windows().textureManager;
    const auto localized = pictures.GetLocalizationTexture(UITextureManager::HeroPath, character.pic);
    shown_ = picture_.Icon(localized ? localized : pictures.GetTexture(UITextureManager::HeroPath, character.pic));
  } else {
    return;
  }
  const Node mark = Mark(place.align);
  // The parent is placed and not the holder itself, whose own position Shake moves and restores.
  shown_.Parent().Position(mark.Position() + Vec2{static_cast<float>(place.x), static_cast<float>(place.y)});
  // A faceLeft of -1 mirrors the width alone: a mark of scale 1 and a character of 0.8 give (-0.8,
  // 0.8).
  shown_.Show().Scale(mark.Scale() * Vec2{static_cast<float>(character.faceLeft), 1} * character.scale);
}

void DialogSpeaker::MakeEntrance(const StoryData& line) {
  constexpr float appearingSeconds = 1.75f;
  switch (line.characterAniIn) {
    case outOfFire:
      ui_["fire"].Show().Position(Mark(line.align).Position()).Play("t0");
      // FadeFigure starts from the present tint, so the figure must be transparent before the
      // call.
      if (shown_ == figureHolder_) figure_->SetTint({.a = 0});
      FadeFigure(1, appearingSeconds);
      break;
    case shaking: whileOnStage_.Run(Shake()); return;
    case shocked: ui_["shock"].Show(); break;
    case byAni2:
    case byAni4: break;
    default: return;
  }
  ui_.Play(Format("ani{0}", line.characterAniIn));
}

/// Each once, and the last for ever.
void DialogSpeaker::PlayAnimations(std::string_view list) const {
  if (shown_ != figureHolder_ || list.empty() || figure_->Animation() == list) return;
  const auto names = Split(list, ',');
  for (size_t i = 0; i < names.size(); ++i) {
    const Playback playback = i + 1 == names.size() ? Playback::Loop : Playback::Once;
    if (i == 0) {
      figure_->Play(names[i], playback);
    } else {
      figure_->Queue(names[i], playback);
    }
  }
}

void DialogSpeaker::FadeFigure(float alpha, float seconds) {
  constexpr float delay = 0.67f;
  if (shown_ != figureHolder_) return;
  Animate(figure_->Tint(), Color{.a = alpha}, seconds, [figure = figure_](Color tint) { figure->SetTint(tint); })
      .Delay(delay)
      .While(whileOnStage_.Token());
}

Node DialogSpeaker::Mark(int align) const {
  constexpr int MAX_POS = 3;
  // Values outside 0 to 2 fall to the nearest mark: 0 gives heroSpine1, 5 gives heroSpine3.
  return ui_[Format("heroSpine{0}", std::clamp(align, 0, MAX_POS - 1) + 1)];
}

Routine DialogSpeaker::Shake() {
  struct Tremor {
    float seconds, strength, swings;
  };
  static constexpr Tremor tremors[] = {{0.64f, 6, 16}, {0.24f, 4, 6}, {0.16f, 2, 4}};
  const RestingPlace rest{shown_};
  for (const Tremor& tremor : tremors) {
    const auto swing = [&](float angle) {
      rest.node.Position(rest.position + Vec2{tremor.strength * std::sin(angle), 0});
    };
    // The angle ends on a multiple of pi, where the sine is 0, so each tremor ends at rest; 16
    // half-swings in 0.64 s take 0.04 s each.
    const Tween motion = Animate(0.f, tremor.swings * std::numbers::pi_v<float>, tremor.seconds, swing, Ease::Linear)
                             .While(whileOnStage_.Token());
    while (motion.Running()) co_await NextFrame();
  }
}

Routine DialogSpeaker::Vanish() {
  constexpr float fadingSeconds = 2;
  whileOnStage_.Run(Shake());
  // The tremors last 1.04 s and the fade has a delay of 0.67 s, so the figure begins to fade at
  // about 1.67 s, after it has come to rest, and is gone at about 3.67 s.
  co_await Seconds(1);
  FadeFigure(0, fadingSeconds);
}

/// To the first whom the line addresses.
Routine DialogSpeaker::GiveWay(const StoryData* line) {
  // The line is read after this wait, so Enter must be given a row that lasts, not a temporary.
  co_await Seconds(1);
  const DialogTarget* target = RowAt(line->dialogTargets, 0);
  const StoryCharacter* other = target ? Table<StoryDataSet>().GetStoryCharacter(target->character) : nullptr;
  if (other) CreateCharacter(*other, *target);
}

}  // namespace vextor
