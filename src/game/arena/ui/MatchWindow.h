// One match of the arena: the opponents on offer, and the rewards along the way.
#pragma once

#include "framework/windows/PageWindow.h"
#include "game/arena/ArenaMessages.h"

namespace vextor {

class MatchWindow : public PageWindow {
 public:
  void InitData(const EventArgs& args) override;
  void Close() override;

  // The heads of the opponent's preview, which scripts may fill and empty too.
  void UpdateEnemyInfo(const PVCDefense& robot) const;
  void ClearEnemyTeam() const;
  void ClearEnemyPlayerTeam() const;
  /// Whether the opponent whose team has last been asked for is to be fought.
  bool IsForFight() const { return errand_ == Errand::Fight; }

 private:
  enum class MatchState { Running, BoxesLeft, Spent };
  /// Why an opponent's team has been asked for.
  enum class Errand { Look, Fight };

  void OnInit() override;
  void OnShown() override;

  void AskForDetails();
  void AskAgain();
  void SetMatchState(MatchState state);
  void RefreshMatchMsg();
  void RefreshEnemy();
  void DrawEnemy(const PVCEnemy& enemy, const Node& row);
  void RefeshHeadBox() const;
  Routine CountDownToFreeChange() const;

  void AskToChangeEnemies();
  void GetMsgInfo(const PVCEnemy& enemy, Errand errand);
  void OnShowEnemyDetial(const GameMessage_GCPVCGetEnemyDetailRET& reply);
  void RefreshEnemyTeam(const PVCDefense& enemy) const;
  void CloseDetails();

  MatchState state_ = MatchState::Running;
  Errand errand_ = Errand::Look;
  bool closed_ = false;         // its rewards have been given out
  bool awaitsDetails_ = false;  // and shows nothing, or what was before a fight
  RoutineHandle countDown_;
};

}  // namespace vextor
