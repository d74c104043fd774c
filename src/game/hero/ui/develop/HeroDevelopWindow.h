// The page on which the player browses the heroes and makes them grow. It is the frame around its panels: it knows
// which view is up, the way back from it, and which panel a reply concerns.
#pragma once

#include "framework/windows/PageWindow.h"
#include "game/battle/TestStagegMsg.h"
#include "game/hero/HeroWindowArgs.h"
#include "game/hero/ui/develop/BenchPanel.h"
#include "game/hero/ui/develop/DetailPanel.h"
#include "game/hero/ui/develop/GrowthResults.h"
#include "game/hero/ui/develop/HeroInfoPanel.h"
#include "game/hero/ui/develop/HeroListPanel.h"
#include "game/hero/ui/develop/PiecesPanel.h"

namespace vextor {

class Client;

class HeroDevelopWindow : public PageWindow {
 public:
  void InitData(const EventArgs& args) override;
  void Refresh() override;
  void Close() override;
  void DisposeData() override { openAnim_ = true; }
  void OnReconnect() override { Dispose(); }

  /// What no button of the page leads to, for scripts.
  static void Export(Client& client);

 private:
  void OnInit() override;
  void OnShown() override;
  void OnHide() override;
  void OnInitEvent();
  void ListenToReplies();
  void ListenToPopups();

  // The way in
  void Enter();
  Routine Entrance();
  Routine Load();
  void OpenWindowTran() const;
  void TransferPage();

  // Views, and the way back
  void SetView(DevelopView view);
  void OnView(DevelopView view);
  void DrawFrame() const;
  void OnClickSwitchButton();
  void SetQuickPanel(bool open);
  void OnBackKey();
  void OnExitUI();
  void ResetPage();

  // The current hero
  void OnTapHero(const HeroPtr& hero);
  void Step(int by);
  void ShowCurrentHero();
  void RedrawMarks() const;

  // Replies
  void OnFed(Growth growth, int64_t guid, int equipment);
  Routine ShowLevelResult(HeroPtr hero);
  void OnAwakened(int64_t guid);
  void OnMadeOfPieces(int64_t guid);
  void OnEquipped(const EventArgs& args);
  void RefreshEquip();
  void QuickRefresh();

  HeroDevelopDataMange data_;
  std::optional<HeroListPanel> list_;
  std::optional<HeroInfoPanel> info_;
  std::optional<PiecesPanel> pieces_;
  std::optional<DetailPanel> detail_;
  std::optional<BenchPanel> bench_;
  std::optional<GrowthResults> results_;

  std::optional<HeroDevelopWindowArgs> args_;  // until they are acted on
  std::optional<TestStagegMsg> curTestMsg_;
  RoutineHandle entrance_;
  bool entering_ = false;  // an entry has begun, and its way in has not come to its end
  bool loaded_ = false, openAnim_ = true, quickOpen_ = false;
};

}  // namespace vextor
