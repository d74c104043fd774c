// The page of draws: the open pools, what a draw costs, and the way from the tap through the movie to the result.
#pragma once

#include "framework/windows/PageWindow.h"
#include "game/gacha/DrawRules.h"
#include "game/gacha/GachaEvents.h"

namespace vextor {

struct DrawPrice;

class GachaMainWindow : public PageWindow {
 public:
  /// The page's mark for a new hero. No red dot drives it; a script may.
  void NoticeActHero(bool visible) const { ui["new"].Show(visible); }

 private:
  void OnInit() override;
  void OnShown() override;
  void OnHide() override;
  void InitData(const EventArgs& given) override;
  void Refresh() override;
  bool OnReconnectFinish() override;

  // The pools.
  void ShowPool(const GachaMainWindowArgs& wanted);
  void ShowPoolAgain();
  void FollowPools();
  void RegGachaNotice();
  void RefreshCard();
  void ShowPrices();
  bool ShowPrice(const Node& button, const DrawPrice& price) const;
  void ShowCounters();
  void OnExplain();
  void OnGachaDescriptionRet(const GachaDescriptionArgs& told);

  // A draw.
  void Draw(GachaOpt option);
  void OnGachaRet(const GachaRetArgs& reply);
  void PrepareMovie();
  void OnVideoEnd();
  void LeaveMovie();
  void OnCloseResult();

  PoolList listPool_;
  const GachaPoolManager* curGacha_ = nullptr;  // null while no pool is open
  std::map<int, std::string> explainList_;      // by pool, as the server has told

  double lastClick_ = -1;                           // on a draw button, in real time
  std::optional<GachaResultWindowArg> afterMovie_;  // the result that waits for the movie's end
  RoutineHandle videoErrorRepair_, openPools_, day_;
};

}  // namespace vextor
