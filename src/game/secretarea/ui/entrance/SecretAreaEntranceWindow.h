// The page from which a run starts, alone or with a team: its levels and races, their boss and curses, and the relics
// that the player wears.
#pragma once

#include "framework/tables/Table.h"
#include "framework/windows/PageWindow.h"

namespace vextor {

struct TeamRoomTableData;

class SecretAreaEntranceWindow : public PageWindow {
 public:
  // The page has no button for these; a script may give it some.
  void OnAddOpenTime() const;
  void OnClickLuckyStore() const;

 private:
  /// The pages of "type".
  enum Tab { levelsTab, racesTab };

  void OnInit() override;
  void OnShown() override;
  void OnHide() override;
  void InitData(const EventArgs&) override { Enter(); }
  void RecoverBackup(FightEndParam) override { Enter(); }
  void Refresh() override;

  void Enter();
  void ShowRelics() const;
  void ShowChoice() const;
  void MoveToCenter(Scrolling how) const;
  void ShowMapInfo() const;

  void OnSelectType() const;
  void OnSelectLevel(int index);
  void OnSelectChallenge(int index);
  void OnSingleStart();
  void ShowTeam() const;
  void OnTeamStart() const;
  void OnAdjust() const;

  bool Racing() const { return ui.Page("type") == racesTab; }
  /// On the tab that shows; null if it lists nothing.
  const TeamRoomTableData* Chosen() const;
  int LevelCost() const;  ///< stamina

  RowSpan<TeamRoomTableData> levels_, races_;
  int curSelectLevel_ = 0, curSelectSpeed_ = 0;  // rows of these
};

}  // namespace vextor
