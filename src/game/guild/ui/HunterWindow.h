// The guild's secret duty: four missions uncover the clues to a wanted poster. Each of its reveals plays once for a
// player and a duty.
#pragma once

#include "framework/windows/PageWindow.h"
#include "game/guild/GuildDutyData.h"

namespace vextor {

class BtnGuildMission;
class ChatCityComponent;

class HunterWindow : public PageWindow {
  /// The device's marks, after those of the four papers.
  enum class Mark { PosterUnlocked = 5, PosterFinished = 6 };

  void OnInit() override;
  void OnShown() override;
  void OnHide() override;
  void Refresh() override;

  void RefreshUI(std::shared_ptr<GuildDutyData> duty);
  void RefreshDutyState();
  void RefreshPlan();

  bool Marked(Mark mark) const;
  void SetMark(Mark mark) const;
  Routine RevealKeyWord(int slot);
  Routine RecoverSecret();
  Routine StampFinished();

  void OnClickMission(const BtnGuildMission& cell) const;
  void OnClickDutyBox() const;
  void OnClickLastReward() const;
  void OnClickRefresh() const;

  std::vector<BtnGuildMission*> Cells() const;
  ChatCityComponent& Chat() const;

  std::shared_ptr<GuildDutyData> duty_ = std::make_shared<GuildDutyData>();  // never null
  bool isplaying_ = false;
  RoutineHandle toNextPlan_;  // while no new duty can be ordered
};

}  // namespace vextor
