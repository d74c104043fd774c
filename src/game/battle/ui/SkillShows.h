// What a great skill lays over the screen: its movie, or its hero sweeping in.
#pragma once

#include "game/battle/ui/ScreenPart.h"

namespace vextor {

class Movie;
struct PlayBattleUISpineArg;
struct PlayMovieArg;

class SkillShows : public ScreenPart {
 public:
  SkillShows(Node ui, ModBattle& mode);

  void PlayMovie(const PlayMovieArg& movie);
  void PlaySpineAnim(const PlayBattleUISpineArg& cutIn);

 private:
  void PlayMovieEnd();
  void BeginCutIn(const PlayBattleUISpineArg& cutIn);
  void EndCutIn();

  const Node pass_ = ui["PassButton"];
  std::shared_ptr<Movie> prepared_;
  Node movieObj_, cutIn_;   // while they show
  bool rightSide_ = false;  // of the cut-in
};

}  // namespace vextor
