// A hero or a leader who stands on a page: idle in a skin, with a gesture and a spoken line when touched.
// A window keeps it as a member, and scales and moves the holder itself.
//
//   stand_.Bind(ui["spine"], ui["btnTouchVoice"]);
//   stand_.Show(*hero->heroMain, hero->GetFashionId());
//   stand_.Speak();
#pragma once

#include "engine/ui/Node.h"

namespace vextor {

class Figure;
struct HeroMainTableData;

class HeroStand {
 public:
  HeroStand() = default;
  HeroStand(const HeroStand&) = delete;

  /// A tap on `button` makes the hero Speak and Gesture.
  void Bind(const Node& holder, const Node& button = {});

  /// In place of whoever stood there. A skin without a row is the plain look.
  void Show(const HeroMainTableData& hero, int fashionId = 0);
  void Clear();

  /// One of the lines of the hero in that skin.
  void Speak() const;
  /// Plays "b" once. Meanwhile the button and `alsoHeld` take no taps.
  void Gesture();

  const Node& Holder() const { return holder_; }
  /// Null while nobody stands there.
  const std::shared_ptr<Figure>& Shown() const { return figure_; }

  bool silent = false;
  Node alsoHeld;

 private:
  void Hold(bool held) const;

  Node holder_, button_;
  std::shared_ptr<Figure> figure_;
  int heroId_ = 0, fashionId_ = 0;
};

/// The small figure of the battlefield, in that variant. It grows to the size that the constants give such figures.
std::shared_ptr<Figure> ShowBattleFigure(const Node& holder, const HeroMainTableData& hero, int variant,
                                         float seconds = 0.02f);

/// One of the hero's lines in that skin, at random.
void PlayHeroVoice(int heroId, int fashionId = 0);

}  // namespace vextor
