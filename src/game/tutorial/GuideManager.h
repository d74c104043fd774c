// The hard tutorial: guides that lead the player step by step, each once, when their conditions hold.
#pragma once

#include "game/common/GuideState.h"
#include "game/tutorial/GuideSteps.h"
#include "game/tutorial/TutorialTables.h"

namespace vextor {

/// What a touch does that leads out of a battle, to that page.
Action LeavingBattleFor(WindowPage page);

class GuideManager : public GuideState {
 public:
  GuideManager();
  static GuideManager& Instance() { return static_cast<GuideManager&>(GuideState::Instance()); }

  /// Something of that kind has happened. Tells whether it has started a guide.
  bool CheckGuide(GuideConditionEnum kind, std::optional<int> value = {});
  /// Whatever its conditions say, and in place of the one that runs.
  void ForceStartGuide(int guideId);
  /// It is not recorded, and begins at its first step when it is next due.
  void ClearGuide();

  bool isCur(int guideId) const override { return isGuideState && curGuide_ == guideId; }
  void DoContent() override;
  /// The city's entrance is over.
  void DoGoMainCity() const { cityShown_.Emit(); }

 private:
  void Start(const GuideData& guide);
  Routine EndWithCity();
  void Do(const GuideContentData& step);
  void ForceGo(const GuideContentData& step);

  int curGuide_ = 0;
  Signal<> cityShown_;
  GuideSteps steps_;
  Lifetime whileGuiding_, life_;
};

}  // namespace vextor
