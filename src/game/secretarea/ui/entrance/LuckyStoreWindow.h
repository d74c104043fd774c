// The lucky turntable. The client spins the disc and shows what was won. The prices, the request and the sectors are a
// script's, which overrides the four functions for them and posts OnSecretAreaLuckDrawRET with the result.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/secretarea/LuckyDisc.h"
#include "game/secretarea/RelicWindowArgs.h"

namespace vextor {

enum class EDrawID { Low = 1, Mid, High };

struct LuckStoreTableData {
  EDrawID tableID = EDrawID::Low;
};

/// Where a result lies on the disc.
struct LuckySector {
  std::vector<int> angles;  ///< from and to, in degrees
  int pos = -1;             ///< the page of the disc's controller "slight" that lights it up
};

class LuckyStoreWindow : public EnforceWindow, public std::enable_shared_from_this<LuckyStoreWindow> {
 public:
  // A script's.
  void RefreshShop();  ///< at each opening, and after each draw
  void OnClickStartDraw();
  bool CanDraw();
  LuckySector GetAngByTypeNum(int type, int num);

  void BanControl(bool iscan) const;  ///< whether a table can be chosen
  void ResetRotar();
  void StartTurn() { ChangeState(ETableState::Acceing); }
  void ChangeState(ETableState state) { disc.ChangeState(state); }

  /// Not before the results of a draw have been shown.
  void Close() override;

  LuckStoreTableData mSelected;
  std::optional<LuckDrawRETAgs> mDrawResult;
  LuckyDisc disc{LuckyDisc::Tuning::Read(), [this] { return Aim(); }};

 private:
  void OnInit() override;
  void SetData(const EventArgs&) override;
  void Update() override;

  void RefreshSelect(EDrawID table);
  void OnDrawn(const EventArgs& args);
  std::vector<int> Aim();
  void ProcessResult(const LuckDrawRETAgs& result);
  void ProcessHalidom(const LuckDrawRETAgs& result);

  std::vector<Node> tableButtons_;
};

}  // namespace vextor
