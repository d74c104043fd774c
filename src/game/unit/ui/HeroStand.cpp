/*
 * Keeps one animated figure on a holder node and answers taps with a voice line and a gesture.
 * Bind comes first, as Show hosts the figure on the node it stored. Show also remembers the hero
 * and skin for Speak, and Gesture blocks further taps until its animation ends.
 */
#include "game/unit/ui/HeroStand.h"

#include "engine/Random.h"
#include "engine/scene/Figure.h"
#include "framework/audio/AudioManager.h"
#include "framework/tables/ConstantDataTool.h"
#include "game/common/ui/UITool.h"
#include "game/hero/HeroFashionTables.h"
#include "game/hero/HeroTables.h"
#include "game/hero/Skins.h"

namespace vextor {

void HeroStand::Bind(const Node& holder, const Node& button) {
  holder_ = holder;
  // The handler captures this object, so the stand has to live as long as the button can be
  // tapped.
  button_ = button.Click([this] {
    Speak();
    Gesture();
  });
}

void HeroStand::Show(const HeroMainTableData& hero, int fashionId) {
  Clear();
  // Without a row for the skin, the figure is made with sort 0.
  const auto* skin = Table<HeroFashionDataSet>().GetHeroFashionMainData(fashionId);
  heroId_ = hero.id;
  fashionId_ = fashionId;
  figure_ = UITool::CreateSpine(hero.animID, skin ? skin->spineSort : 0);
  holder_.Host(figure_);
}

void HeroStand::Clear() {
  if (figure_) figure_->Stop();
  figure_.reset();
  holder_.Host(nullptr);
  // Gives taps back, in case the figure was taken away in the middle of a gesture.
  Hold(false);
}

void HeroStand::Speak() const {
  if (figure_ && !silent) PlayHeroVoice(heroId_, fashionId_);
}

void HeroStand::Gesture() {
  if (!figure_) return;
  Hold(true);
  // The callback holds its own copies of the nodes and not this object, so it does not depend on
  // the stand still being there when the animation ends.
  figure_->Play("b", Playback::Once, [button = button_, other = alsoHeld] {
    button.Touchable(true);
    other.Touchable(true);
  });
  // Follows "b" with "a", so the figure does not stop on the last frame of the gesture.
  figure_->Queue("a");
}

void HeroStand::Hold(bool held) const {
  button_.Touchable(!held);
  alsoHeld.Touchable(!held);
}

std::shared_ptr<Figure> ShowBattleFigure(const Node& holder, const HeroMainTableData& hero, int variant,
                                         float seconds) {
  const float scale = ConstantDataTool::GetFloatVal("hero_spine_select_scale");
  auto figure = UITool::CreateBattleHeroSpine(hero.animID, variant);
  // Starts from nothing, so that the zoom shows the figure growing to its scale.
  holder.Host(figure).Scale({0, 0}).Zoom({scale, scale}, seconds);
  return figure;
}

void PlayHeroVoice(int heroId, int fashionId) {
  const auto* hero = Table<HeroDataSet>().GetHeroData(heroId);
  if (!hero) return;
  const auto* skin = fashionId == 0 ? nullptr : Table<HeroFashionDataSet>().GetHeroFashionMainData(fashionId);
  const auto voices = VoicesOf(*hero, skin);
  // A hero without lines stays quiet; there would be nothing to pick from.
  if (!voices.empty()) AudioManager::Instance().PlayChatVoice(Random::Pick(voices));
}

}  // namespace vextor
