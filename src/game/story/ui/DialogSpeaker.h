// Whoever speaks a line: one figure or picture at one of the stage's three marks, and the ways of entering.
#pragma once

#include "engine/ui/Node.h"

namespace vextor {

class Figure;
struct DialogTarget;
struct StoryCharacter;
struct StoryData;

class DialogSpeaker {
 public:
  DialogSpeaker(const Node& stage, bool inCostume);

  void Enter(const StoryCharacter& character, const StoryData& line);
  /// As in a tutorial: nobody vanishes or gives way, and only a chain of animations replaces the idle one.
  void EnterPlainly(const StoryCharacter& character, const StoryData& line);
  void Leave();
  void Release();

 private:
  void CreateCharacter(const StoryCharacter& character, const DialogTarget& place);
  void MakeEntrance(const StoryData& line);
  void PlayAnimations(std::string_view names) const;
  void FadeFigure(float alpha, float seconds);
  Node Mark(int align) const;
  Routine Shake();
  Routine Vanish();
  Routine GiveWay(const StoryData* line);

  const Node ui_, figureHolder_, picture_;
  const bool inCostume_;
  std::shared_ptr<Figure> figure_;
  Node shown_;  // one of the two holders
  Lifetime whileOnStage_;
};

}  // namespace vextor
