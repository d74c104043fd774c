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
  /// Whether an opponent whose team has been asked for is to be fought.
  bool IsForFight() const { return toFight_.has_value(); }

 private:
  enum class MatchState { Running, BoxesLeft, Spent };

  void OnInit() override;
  void OnShown() override;
  void Refresh() override;

  void SetMatchState(MatchState state);
  void RefreshMatchMsg();
  void RefreshEnemy();
  void DrawEnemy(const PVCEnemy& enemy, const Node& row);
  void RefeshHeadBox() const;
  Routine CountDownToFreeChange() const;

  void AskToChangeEnemies();
  void Look(const PVCEnemy& enemy);
  void Fight(const PVCEnemy& enemy);
  void OnShowEnemyDetial(const GameMessage_GCPVCGetEnemyDetailRET& reply);
  void RefreshEnemyTeam(const PVCDefense& enemy) const;
  void CloseDetails();

  MatchState state_ = MatchState::Running;
  std::optional<int64_t> toFight_;  // as soon as that opponent's team is known
  RoutineHandle countDown_;
};

}  // namespace vextor
